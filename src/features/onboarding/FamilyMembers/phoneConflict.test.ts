import { makeHttpError } from '../../../store/testing/makeHttpError';
import { Toast } from '../../../utils';
import { handlePhoneFailure } from './phoneConflict';

afterEach(() => jest.restoreAllMocks());

it.each([
  [makeHttpError(400, { userError: 'Taken.' }), 1, /punch\? This number is/, true],
  [makeHttpError(409), 2, /punch\? One or more of these numbers is/, true],
  [makeHttpError(500), 1, /We bumbled/, false],
  [new Error('Network Error'), 2, /lost your connection/, false],
])('tells %s after %i numbers as %s', async (error, numbersSent, text, staysUntilTapped) => {
  jest.spyOn(console, 'warn').mockImplementation();
  const show = jest.spyOn(Toast, 'show').mockImplementation();
  await handlePhoneFailure(error, numbersSent)();
  const { props, autoHide } = show.mock.calls[0]![0];

  expect(props.message).toMatch(text);
  expect(autoHide === false).toBe(staysUntilTapped);
});
