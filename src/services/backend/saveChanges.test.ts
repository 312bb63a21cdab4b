import { AxiosError, type AxiosResponse } from 'axios';

import { Sketch } from '../../utils';
import { saveChanges } from './saveChanges';

type Values = { name: string; start: string; end: string };

const stored: Values = { name: 'Picnic', start: '15:00', end: '16:00' };
const bodyOf = ({ name, ...times }: Values) => ({ title: name.trim(), ...times });
const lost = new Error('Network Error');
const refused = new AxiosError('No', '400', undefined, undefined, { status: 400 } as AxiosResponse);

let sketch: Sketch<Partial<Values>>;
beforeEach(() => (sketch = new Sketch()));

/** Gives what went out. */
const save = async (
  values: Partial<Values>,
  { answer, known = stored }: { answer?: Error; known?: Values },
) => {
  const send = jest.fn(async () => {
    if (answer) throw answer;
  });
  await saveChanges(
    sketch,
    { ...known, ...values },
    { stored: known, bodyOf, together: [['start', 'end']], send },
  ).catch(() => undefined);

  return send.mock.calls.flat();
};

it('sends what was changed, with what belongs to it', async () => {
  expect(await save({ name: ' Picnic ' }, {})).toEqual([]);
  expect(await save({ name: ' Party ' }, {})).toEqual([{ title: 'Party' }]);
  expect(await save({ start: '14:00' }, {})).toEqual([{ start: '14:00', end: '16:00' }]);
});

it('takes back what went out without an answer, until one comes', async () => {
  await save({ name: 'Party' }, { answer: lost });
  await save({ start: '14:00' }, { answer: lost });
  expect(sketch.isUnanswered()).toBe(true);
  expect(await save({}, { answer: refused })).toEqual([{ title: 'Picnic', start: '15:00', end: '16:00' }]);

  expect(await save({}, {})).toEqual([{ title: 'Picnic', start: '15:00', end: '16:00' }]);
  expect(sketch.isUnanswered()).toBe(false);
  expect(await save({}, {})).toEqual([]);
});

it('takes nothing back that was refused, or that has changed on another phone since', async () => {
  await save({ name: 'Party' }, { answer: refused });
  expect(sketch.isUnanswered()).toBe(false);

  await save({ name: 'Party', start: '14:00' }, { answer: lost });
  expect(await save({}, { known: { ...stored, name: 'Class picnic' } })).toEqual([
    { start: '15:00', end: '16:00' },
  ]);
});
