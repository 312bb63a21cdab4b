import { Platform } from 'react-native';

import { nativePhone } from '../nativePhone';
import type { SmsCode } from './contract';

export const smsCode: SmsCode = {
  subscribe: listener =>
    Platform.OS === 'android' && nativePhone
      ? nativePhone.addListener('onSmsMessage', ({ message }) => {
          const [code] = /\d{6}/.exec(message) ?? [];

          if (code) {
            listener(code);
          }
        })
      : { remove: () => {} },
};
