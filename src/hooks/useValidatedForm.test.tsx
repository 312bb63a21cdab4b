import { act, fireEvent, render, renderHook, screen } from '@testing-library/react-native';
import { useController, useFormState, useWatch, type Control } from 'react-hook-form';
import { Text, TextInput } from 'react-native';
import { object, string } from 'yup';

import { Sketch } from '../utils';
import { asChange, useCanSubmit, useValidatedForm } from './useValidatedForm';

type Values = { name: string; allergies: string };

const sketch = new Sketch<Partial<Values>>();

const schema = object({ name: string().required().max(5), allergies: string().max(10) });

const Field = ({ control, name }: { control: Control<Values>; name: keyof Values }) => {
  const { field } = useController({ control, name });

  return <TextInput accessibilityLabel={name} value={field.value} onChangeText={field.onChange} />;
};

const Form = ({ stored }: { stored: Values }) => {
  const { control } = useValidatedForm<Values>(schema, stored, { sketch });
  const name = useWatch({ control, name: 'name' });

  return (
    <>
      <Field control={control} name="name" />
      <Field control={control} name="allergies" />
      <Text>{`Called ${name}`}</Text>
      <Text>{useCanSubmit(control, sketch) ? 'can be saved' : 'cannot be saved'}</Text>
      <Text>Watched: {useWatch({ control, name: 'allergies' })}</Text>
    </>
  );
};

const fieldsNow = () => ['name', 'allergies'].map(name => screen.getByLabelText(name).props.value);
const type = async (name: string, text: string) => {
  fireEvent.changeText(screen.getByLabelText(name), text);
  await act(async () => {});
};

afterEach(() => Sketch.endAll());

it('keeps what was changed when the form is opened again, and shows the news in the other fields', async () => {
  const first = render(<Form stored={{ name: 'Mia', allergies: '' }} />);
  await type('allergies', 'Nuts');
  first.unmount();

  const second = render(<Form stored={{ name: 'Mila', allergies: 'Milk' }} />);
  await act(async () => {});
  expect(fieldsNow()).toEqual(['Mila', 'Nuts']);
  expect(screen.getByText('Watched: Nuts')).toBeOnTheScreen();
  expect(screen.getByText('can be saved')).toBeOnTheScreen();

  second.rerender(<Form stored={{ name: 'Milla', allergies: 'Milk, wheat' }} />);
  await act(async () => {});
  expect(fieldsNow()).toEqual(['Milla', 'Nuts']);
  expect(screen.getByText('can be saved')).toBeOnTheScreen();
  second.unmount();

  sketch.end();
  render(<Form stored={{ name: 'Milla', allergies: 'Milk' }} />);
  expect(fieldsNow()).toEqual(['Milla', 'Milk']);
});

it('keeps what was changed back after a save without an answer, also when news of that save come in', async () => {
  const stored = { name: 'Mia', allergies: '' };
  const { rerender } = render(<Form stored={stored} />);
  await type('allergies', 'Nuts');
  sketch.getAttempt().unanswered.push({ values: { ...stored, allergies: 'Nuts' }, stored });
  await type('allergies', '');
  expect(screen.getByText('can be saved')).toBeOnTheScreen();

  rerender(<Form stored={{ name: 'Mila', allergies: 'Nuts' }} />);
  await act(async () => {});
  expect(fieldsNow()).toEqual(['Mila', '']);
});

it('tells also the component that fills the form what was begun', async () => {
  sketch.write({ name: 'Kim' });
  render(<Form stored={{ name: 'Mia', allergies: '' }} />);
  await act(async () => {});

  expect(screen.getByText('Called Kim')).toBeOnTheScreen();
});

it('shows the same in two forms of one thing', async () => {
  render(
    <>
      <Form stored={{ name: 'Mia', allergies: '' }} />
      <Form stored={{ name: 'Mia', allergies: '' }} />
    </>,
  );
  fireEvent.changeText(screen.getAllByLabelText('allergies')[1]!, 'Nuts');
  await act(async () => {});

  expect(screen.getAllByLabelText('allergies').map(({ props }) => props.value)).toEqual(['Nuts', 'Nuts']);
});

it('forgives a stored fault that is left alone, but no missing value and no new fault', async () => {
  const { rerender } = render(<Form stored={{ name: 'Maximiliane', allergies: '' }} />);
  await type('allergies', 'Nuts');
  expect(screen.getByText('can be saved')).toBeOnTheScreen();

  await type('name', 'Maximilian');
  expect(screen.getByText('cannot be saved')).toBeOnTheScreen();

  rerender(<Form stored={{ name: '', allergies: '' }} />);
  await type('name', '');
  await type('allergies', 'Milk');
  expect(screen.getByText('cannot be saved')).toBeOnTheScreen();
});

it('is as valid as the last of several changes at once', async () => {
  const { result } = renderHook(() => {
    const { control, setValue } = useValidatedForm<Values>(schema, { name: 'Mia', allergies: '' });

    return { setValue, isValid: useFormState({ control }).isValid };
  });
  await act(async () => {
    for (const name of ['Mila', 'Maximiliane']) result.current.setValue('name', name, asChange);
  });

  expect(result.current.isValid).toBe(false);
});
