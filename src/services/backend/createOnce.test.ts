import { AxiosError, type AxiosResponse } from 'axios';

import { Sketch } from '../../utils';
import { createOnce, type Creation } from './createOnce';

type Child = { name: string };

const newChild = new Sketch();

const lost = new AxiosError('Network Error');
const refused = new AxiosError('Refused', undefined, undefined, undefined, { status: 400 } as AxiosResponse);

/** A backend that answers a known key as it did at first. `answers` says what becomes of each request in turn. */
const makeBackend = (...answers: ('lost on the way' | 'answer lost' | 'answered')[]) => {
  const made: Child[] = [];
  const byKey = new Map<string, Child | AxiosError>();

  const create = jest.fn(async (values: Child, key: string) => {
    const fate = answers.shift();
    if (fate === 'lost on the way') throw lost;
    if (!byKey.has(key)) {
      const child = { ...values };
      if (values.name) made.push(child);
      byKey.set(key, values.name ? child : refused);
    }
    const answer = byKey.get(key)!;
    if (fate === 'answer lost') throw lost;
    if (answer instanceof AxiosError) throw answer;
    return answer;
  });
  const correct = jest.fn(async (child: Child, values: Child) => void Object.assign(child, values));

  return { made, create, correct };
};

const press = (backend: Creation<Child, Child>, name: string) =>
  createOnce(newChild, { name }, backend).catch((error: unknown) => error);

afterEach(() => Sketch.endAll());

it.each([
  ['unchanged', ['answer lost'], ['Mia', 'Mia'], ['Mia']],
  ['corrected', ['answer lost'], ['Mia', 'Mila'], ['Mila']],
  ['corrected and taken back', ['answer lost', 'lost on the way'], ['Mia', 'Mila', 'Mia'], ['Mia']],
  ['corrected before anything arrived', ['lost on the way'], ['Mia', 'Mila'], ['Mila']],
  ['corrected after a refusal whose answer was lost', ['answer lost'], ['', 'Mila'], ['Mila']],
  ['corrected after it was made, as a later step had failed', ['answered'], ['Mia', 'Mila'], ['Mila']],
] as const)('makes one child when pressed again %s', async (_how, answers, names, made) => {
  const backend = makeBackend(...answers);
  for (const name of names) await press(backend, name);

  expect(backend.made.map(({ name }) => name)).toEqual(made);
});

it('begins anew after a refusal and once the form has ended', async () => {
  const backend = makeBackend();

  expect(await press(backend, '')).toBe(refused);
  await press(backend, 'Mia');
  newChild.end();
  await press(backend, 'Mia');

  expect(backend.made).toHaveLength(2);
  expect(new Set(backend.create.mock.calls.map(([, key]) => key)).size).toBe(3);
});

it('goes on with the first child when its form is opened again, and takes another name for another child', async () => {
  const backend = makeBackend('answer lost', 'answer lost');
  for (const name of ['Mia', 'Mia', 'Leo']) {
    await press(backend, name);
    newChild.leave();
  }

  expect(backend.made.map(({ name }) => name)).toEqual(['Mia', 'Leo']);
});

it('corrects the first from a form that is opened again with values of the same thing', async () => {
  const backend = { ...makeBackend('answer lost'), isSame: () => true };
  await press(backend, 'Mia');
  newChild.leave();
  await press(backend, 'Mila');

  expect(backend.made).toEqual([{ name: 'Mila' }]);
});

it('takes other values for another thing where nothing can correct the first', async () => {
  const { made, create } = makeBackend('answer lost', 'answer lost');
  for (const name of ['Mia', 'Mia', 'Mila']) await press({ create }, name);

  expect(made.map(({ name }) => name)).toEqual(['Mia', 'Mila']);
});

it('makes anew what cannot be corrected, once the first is gone', async () => {
  const { made, create, correct } = makeBackend('answer lost', 'answered', 'answer lost');
  const withdraw = jest.fn(async (child: Child) => void made.splice(made.indexOf(child), 1));
  for (const name of ['Mia', 'Mila', 'Mila']) await press({ create, correct, withdraw }, name);

  expect(made).toEqual([{ name: 'Mila' }]);
  expect([withdraw, correct].map(({ mock }) => mock.calls.length)).toEqual([1, 0]);
});
