import { useEffect, useState, type ReactNode, type Ref } from 'react';
import { Platform, StyleSheet, View } from 'react-native';

import { EActionSheetIds } from '../../constants';
import { handleError } from '../../errors';
import { mailApps, type Mail, type MailApp } from '../../platform/mailApps';
import { shareSheet } from '../../platform/shareSheet';
import { SheetRegistry } from '../../routing';
import { useAppDispatch } from '../../store';
import { Theme } from '../../theme';
import { CommonUtil } from '../../utils';
import { BaseButton } from '../BaseButton';
import { HalfSheet, type HalfSheetHandle } from '../HalfSheet';
import { Icons } from '../Icons';
import { copyText } from '../SelectableText';
import { Text } from '../Text';

/** An address offers to be copied and shared as well; so does the text where no app can send it. */
export type MailPickerPayload = Mail;

declare module 'react-native-actions-sheet' {
  interface Sheets {
    [EActionSheetIds.MAIL_PICKER]: { payload: MailPickerPayload; returnValue: undefined };
  }
}

const { buff, white } = Theme.palette.color;

const gmail = { icon: <Icons.Gmail width={34} height={34} />, hasTile: true };
const outlook = { icon: <Icons.Outlook width={24} height={24} />, hasTile: true };

type KnownApps = Record<string, { icon: ReactNode; hasTile: boolean } | undefined>;

/** Other installed apps are not offered. */
const knownApps: KnownApps =
  Platform.OS === 'android'
    ? { 'com.google.android.gm': gmail, 'com.microsoft.office.outlook': outlook }
    : { 'apple-mail': { icon: <Icons.IOSMail />, hasTile: false }, gmail, outlook };

type RowProps = {
  icon: ReactNode;
  hasTile?: boolean;
  label: string;
  tip?: string;
  hasCaret?: boolean;
  onPress: () => void;
};

const Row = ({ icon, hasTile = true, label, tip, hasCaret, onPress }: RowProps) => (
  <BaseButton.TouchableOpacity accessibilityLabel={label} onPress={onPress} style={styles.row}>
    <View style={[styles.icon, hasTile && styles.tile]}>{icon}</View>
    <View style={styles.texts}>
      <Text variant="defaultEmphasized">{label}</Text>
      {tip && (
        <Text variant="extraSmallMedium" color="lightBrown" style={styles.tip}>
          {tip}
        </Text>
      )}
    </View>
    {hasCaret && <Icons.Caret />}
  </BaseButton.TouchableOpacity>
);

const hide = () => SheetRegistry.hide(EActionSheetIds.MAIL_PICKER);

/** iOS drops a dialog that opens while the sheet is still going, and may keep the sheet's empty window over the app. */
const leaveForDialog = async () => {
  await hide();
  await CommonUtil.sleep(100);
};

/** Copies or shares an address, or writes to it in one of the installed mail apps. Mounted once, at the root. */
export const MailClientPicker = ({ ref }: { ref?: Ref<HalfSheetHandle> }) => {
  const dispatch = useAppDispatch();
  const [apps, setApps] = useState<MailApp[]>([]);
  const [mail, setMail] = useState<MailPickerPayload>();
  const offered = apps.flatMap(({ id, title }) => {
    const known = knownApps[id];

    return known ? [{ id, title, ...known }] : [];
  });
  const text = mail?.to ?? (offered.length === 0 ? mail?.body : undefined);
  const what = mail?.to ? 'email address' : 'text';

  useEffect(() => {
    mailApps
      .installed()
      .then(setApps)
      .catch(error => dispatch(handleError(error, undefined, {}, false)));
  }, [dispatch]);

  const attempt = (step: () => Promise<unknown>) => () => {
    step().catch(error => dispatch(handleError(error, (error as Error).message)));
  };

  const copy = async (text: string) => {
    await dispatch(copyText(text));
    await hide();
  };

  const share = async (message: string) => {
    await leaveForDialog();
    await shareSheet.share({ message });
  };

  const compose = async (appId: string) => {
    if (mail) {
      await leaveForDialog();
      await mailApps.compose(appId, mail);
    }
  };

  return (
    <HalfSheet.Regular
      ref={ref}
      id={EActionSheetIds.MAIL_PICKER}
      label="Write an email"
      gap={16}
      onBeforeShow={setMail}
    >
      {text && (
        <>
          <Row icon={<Icons.CopyIcon />} label={`Copy ${what}`} onPress={attempt(() => copy(text))} />
          <Row
            icon={<Icons.Share />}
            label={`Share ${what}`}
            tip={mail?.to && 'Tip: send it to yourself to use it from a computer'}
            onPress={attempt(() => share(text))}
          />
        </>
      )}
      {offered.map(({ id, title, ...look }) => (
        <Row key={id} {...look} label={title} hasCaret onPress={attempt(() => compose(id))} />
      ))}
    </HalfSheet.Regular>
  );
};

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Theme.spacing(1.5),
    padding: Theme.spacing(1.5),
    borderRadius: 16,
    backgroundColor: buff,
  },
  icon: { width: 34, height: 34, alignItems: 'center', justifyContent: 'center' },
  tile: { borderRadius: 8, backgroundColor: white },
  texts: { flex: 1 },
  tip: { marginTop: Theme.spacing(0.5), lineHeight: 14 },
});
