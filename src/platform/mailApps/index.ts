import { composeAsync, getClients } from 'expo-mail-composer';
import { Linking, Platform } from 'react-native';

import { nativePhone } from '../nativePhone';
import type { Mail, MailApps } from './contract';

export type * from './contract';

/** The scheme by which iOS knows an app, and the address that opens its composer. */
const iosApps: Record<string, { id: string; composer?: string } | undefined> = {
  'message://': { id: 'apple-mail' },
  'googlegmail://': { id: 'gmail', composer: 'googlegmail:///co' },
  'ms-outlook://': { id: 'outlook', composer: 'ms-outlook://compose' },
};

const query = (mail: Mail) =>
  Object.entries(mail)
    .filter(([, value]) => value)
    .map(([name, value]) => `${name}=${encodeURIComponent(value)}`)
    .join('&');

const composeOnIOS = async (appId: string, mail: Mail) => {
  const composer = Object.values(iosApps).find(app => app?.id === appId)?.composer;

  if (composer) {
    await Linking.openURL(`${composer}?${query(mail)}`);
  } else {
    await composeAsync({
      recipients: mail.to ? [mail.to] : [],
      ccRecipients: mail.cc ? [mail.cc] : [],
      subject: mail.subject,
      body: mail.body,
    });
  }
};

const composeOnAndroid = async (appId: string, { to = '', ...rest }: Mail) => {
  const mailto = `mailto:${encodeURIComponent(to)}?${query(rest)}`;

  // Only native code can name the app; without it the system chooses one.
  await (nativePhone?.openMailApp?.(appId, mailto) ?? Linking.openURL(mailto));
};

export const mailApps: MailApps = {
  installed: async () =>
    getClients().flatMap(({ label, packageName, url = '' }) => {
      const id = packageName ?? iosApps[url]?.id;

      return id ? [{ id, title: label }] : [];
    }),
  compose: Platform.OS === 'ios' ? composeOnIOS : composeOnAndroid,
};
