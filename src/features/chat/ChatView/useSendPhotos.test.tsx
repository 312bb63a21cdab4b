import { renderHook } from '@testing-library/react-native';
import { Provider } from 'react-redux';

import { EPostType } from '../../../constants';
import { GroupChatAction } from '../../../store/actions';
import { makeStore } from '../../../store/testing/store';
import { CommonUtil, Toast } from '../../../utils';
import { useSendPhotos } from './useSendPhotos';

jest.mock('../../../store/store', () => ({}));

it('offers photos again that found no chat, as the phone keeps no other copy', async () => {
  jest.spyOn(console, 'warn').mockReturnValue();
  const showToast = jest.spyOn(Toast, 'show').mockReturnValue();
  const sendPhotos = jest.spyOn(GroupChatAction, 'sendPhotos').mockReturnValue(async () => {});
  const createChat = jest
    .fn()
    .mockRejectedValueOnce(new Error('Network Error'))
    .mockResolvedValue({ id: 7, s3FilesSubpath: 'chat-7' });
  const { result } = renderHook(() => useSendPhotos(undefined, createChat), {
    wrapper: ({ children }) => <Provider store={makeStore()}>{children}</Provider>,
  });
  const media = [{ path: 'shot', width: 4, height: 3, type: EPostType.PHOTO as const }];

  await result.current(media);
  expect(sendPhotos).not.toHaveBeenCalled();
  showToast.mock.calls[0]?.[0].props.onPress?.();
  await CommonUtil.sleep(0);

  expect(sendPhotos).toHaveBeenCalledWith(7, 'chat-7', media);
});
