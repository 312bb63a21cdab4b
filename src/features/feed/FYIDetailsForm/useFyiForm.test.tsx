import { screen } from '@testing-library/react-native';
import { useFormState } from 'react-hook-form';
import { Text } from 'react-native';

import { renderOnScreen } from '../../../components/testing/renderOnScreen';
import { denormalizeFyi } from '../../../store/model';
import { makeCommunityFyi } from '../../../store/testing/factories';
import { getFormMode } from './formMode';
import { useFyiForm } from './useFyiForm';

jest.mock('../../../store/store', () => ({}));

const draft = denormalizeFyi(makeCommunityFyi({ isDraft: true, location: 'B2' }), {}, {});

const LocationError = () => {
  const { control } = useFyiForm(draft, { mode: getFormMode(draft) });

  return <Text>{useFormState({ control }).errors.location?.message}</Text>;
};

it('says at the opening what keeps a draft from being published', async () => {
  jest.useFakeTimers();
  renderOnScreen(<LocationError />);

  expect(await screen.findByText('At least 3 characters required')).toBeTruthy();
});
