import { screen } from '@testing-library/react-native';
import { useFormState } from 'react-hook-form';
import { Text } from 'react-native';

import { renderOnScreen } from '../../../components/testing/renderOnScreen';
import { denormalizeFyi } from '../../../store/model';
import { makeCommunityFyi } from '../../../store/testing/factories';
import { useFyiForm } from './useFyiForm';

jest.mock('../../../store/store', () => ({}));

const imported = denormalizeFyi(makeCommunityFyi({ location: 'B2' }), {}, {});

const LocationError = () => {
  const { control } = useFyiForm(imported, {});

  return <Text>{useFormState({ control }).errors.location?.message}</Text>;
};

it('says at the opening what keeps a stored FYI from being saved', async () => {
  renderOnScreen(<LocationError />);

  expect(await screen.findByText('At least 3 characters required')).toBeTruthy();
});
