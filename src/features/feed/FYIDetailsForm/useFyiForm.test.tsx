import { fireEvent, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { useFormState } from 'react-hook-form';
import { Text } from 'react-native';

import { renderOnScreen } from '../../../components/testing/renderOnScreen';
import { asChange } from '../../../hooks';
import { denormalizeFyi } from '../../../store/model';
import { makeCommunityFyi, makeDirectory } from '../../../store/testing/factories';
import type { CommunityFyi } from '../../../types';
import { getFormMode } from './formMode';
import { useFyiForm } from './useFyiForm';

jest.mock('../../../store/store', () => ({}));

type Field = 'title' | 'startTime' | 'endDate' | 'location';

type Props = { stored: Partial<CommunityFyi>; change?: [Field, string] };

const Form = ({ stored, change }: Props) => {
  const [fyi] = useState(() => denormalizeFyi(makeCommunityFyi(stored), {}, { 1: makeDirectory({ id: 1 }) }));
  const { control, setValue } = useFyiForm(fyi, { mode: getFormMode(fyi) });
  const { errors, isValid } = useFormState({ control });

  return (
    <>
      <Text onPress={() => change && setValue(...change, asChange)}>Change</Text>
      <Text>{isValid && 'can be saved'}</Text>
      <Text>{errors.title?.message}</Text>
      <Text>{errors.location?.message}</Text>
      <Text>{errors.endTime?.message}</Text>
    </>
  );
};

it('says at the opening what keeps a draft from being published', async () => {
  jest.useFakeTimers();
  renderOnScreen(<Form stored={{ isDraft: true, isPublished: false, location: 'B2' }} />);

  expect(await screen.findByText('At least 3 characters required')).toBeTruthy();
});

const order = 'End time should be after start time';
const noEnd = "Can't set start time without an end time";
const noLength = { startTime: '12:30:00', endTime: '12:30:00' };
const severalDays = { endDate: '2026-03-11', startTime: '09:00:00' };

it.each<[Partial<CommunityFyi>, Field, string, string]>([
  [noLength, 'title', 'Lunch', 'can be saved'],
  [noLength, 'startTime', '14:00', order],
  [severalDays, 'title', 'Camp', 'can be saved'],
  [severalDays, 'startTime', '10:00', noEnd],
  [severalDays, 'endDate', '2026-03-12', noEnd],
  [{ title: '' }, 'location', 'Gym hall', 'Title is a required field'],
])(
  'forgives what is wrong in %j unless it changes or misses a title, here with the %s %s',
  async (stored, field, value, text) => {
    jest.useFakeTimers();
    renderOnScreen(<Form stored={stored} change={[field, value]} />);
    fireEvent.press(screen.getByText('Change'));

    expect(await screen.findByText(text)).toBeTruthy();
  },
);
