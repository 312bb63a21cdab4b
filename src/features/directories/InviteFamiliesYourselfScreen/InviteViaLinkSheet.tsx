import { useNavigation } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';

import {
  copyText,
  HalfSheet,
  SwitchRow,
  Text,
  TextLine,
  useCloseOnBack,
  type HalfSheetHandle,
} from '../../../components';
import { DeviceConstants, type EActionSheetIds } from '../../../constants';
import { handleError } from '../../../errors';
import { shareSheet } from '../../../platform/shareSheet';
import { useAppDispatch } from '../../../store';
import { getInviteTextContent } from '../../../store/model';
import { Theme } from '../../../theme';
import { DeviceEvents, TextUtil } from '../../../utils';
import { useCommunityWithRoot } from '../invitations/useCommunityWithRoot';
import { useInvitationFlow } from '../invitations/useInvitationFlow';
import { WideButton } from '../invitations/WideButton';
import type { LinkRequest, LinkSheetEvent } from './InviteViaLinkSheetManager';

export const InviteViaLinkSheet = ({ id }: { id: EActionSheetIds }) => {
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const { leave } = useInvitationFlow();
  const sheet = useRef<HalfSheetHandle>(null);
  const [request, setRequest] = useState<LinkRequest>();
  const [includesText, setIncludesText] = useState(true);
  const { community, root } = useCommunityWithRoot(request?.dirId);

  useEffect(() => {
    const subscription = DeviceEvents.addListener<LinkSheetEvent>(id, event => {
      if ('hide' in event) return sheet.current?.hide();
      setRequest(event);
      sheet.current?.show();
    });

    return subscription.remove;
  }, [id]);

  // Outside a modal the library hears the way back only on Android, and adds a listener at every layout.
  useCloseOnBack(() => {
    if (!sheet.current?.isOpen() || !navigation.isFocused()) return false;
    sheet.current.hide();
    return true;
  });

  const savesImages = !!request?.shouldSaveAppScreenshots;
  const text =
    (includesText
      ? community && getInviteTextContent(community, root, savesImages).body
      : community?.directoryInviteLink) ?? '';

  const saveAndLeave = async () => {
    if (savesImages) await request?.saveScreenshots();
    leave();
  };

  const copy = async () => {
    await saveAndLeave();
    await dispatch(copyText(text));
  };

  const share = async () => {
    const { action } = await shareSheet.share({ message: text });
    if (action === 'sharedAction') await saveAndLeave();
  };

  const report = (error: Error) => dispatch(handleError(error, error.message));
  const name = TextUtil.escapeMarkup(community?.name ?? '');

  return (
    <HalfSheet.Regular
      ref={sheet}
      isModal={false}
      closeOnPressBack={false}
      maxHeight={(2 / 3) * DeviceConstants.SCREEN_HEIGHT}
      gap={Theme.spacing(1.5)}
    >
      <Text variant="header2" accessibilityRole="header" style={styles.centered}>
        Invite via link
      </Text>
      <TextLine.Html
        text={`This link provides access to your private ${name} community.\n\n<b>Don’t share it with anyone except the families who are supposed to be part of your private community.</b>`}
        baseStyle={styles.warning}
        containerTextStyle={styles.centered}
      />
      <WideButton label="Copy link only" onPress={() => copy().catch(report)} />
      <WideButton label="Share link" onPress={() => share().catch(report)} />
      <SwitchRow label="Include invite text with link" value={includesText} onChange={setIncludesText} />
    </HalfSheet.Regular>
  );
};

const styles = StyleSheet.create({
  centered: { textAlign: 'center' },
  warning: { fontSize: 16, lineHeight: 20 },
});
