import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { copyText, DetailSheet, SwitchRow, Text, TextLine } from '../../../components';
import type { EActionSheetIds } from '../../../constants';
import { handleError } from '../../../errors';
import { shareSheet } from '../../../platform/shareSheet';
import { useDetailSheet } from '../../../routing';
import { useAppDispatch } from '../../../store';
import { getInviteTextContent } from '../../../store/model';
import { TextUtil } from '../../../utils';
import { useCommunityWithRoot } from '../invitations/useCommunityWithRoot';
import { useInvitationFlow } from '../invitations/useInvitationFlow';
import { WideButton } from '../invitations/WideButton';
import type { LinkRequest } from './InviteViaLinkSheetManager';

export const InviteViaLinkSheet = ({ id }: { id: EActionSheetIds }) => {
  const dispatch = useAppDispatch();
  const { leave } = useInvitationFlow();
  const opening = useDetailSheet<LinkRequest>(id);
  const [includesText, setIncludesText] = useState(true);
  const { community, root, name } = useCommunityWithRoot(opening?.payload.dirId);

  if (!opening) return null;

  const { shouldSaveAppScreenshots: savesImages, saveScreenshots } = opening.payload;
  const getText = (hasImages: boolean) =>
    (includesText
      ? community && getInviteTextContent(community, root, hasImages).body
      : community?.directoryInviteLink) ?? '';

  const saveAndLeave = async () => {
    const hasImages = savesImages && (await saveScreenshots());
    leave();

    return hasImages;
  };

  const copy = async () => {
    const hasImages = await saveAndLeave();
    await dispatch(copyText(getText(hasImages)));
  };

  const share = async () => {
    const { action } = await shareSheet.share({ message: getText(savesImages) });
    if (action === 'sharedAction') await saveAndLeave();
  };

  const report = (error: Error) => dispatch(handleError(error, error.message));

  return (
    <DetailSheet.Panel opening={opening} label="Invite via link">
      <Text variant="header2" accessibilityRole="header" style={styles.centered}>
        Invite via link
      </Text>
      <TextLine.Html
        text={`This link provides access to your private ${TextUtil.escapeMarkup(name)} community.\n\n<b>Don’t share it with anyone except the families who are supposed to be part of your private community.</b>`}
        baseStyle={styles.warning}
        containerTextStyle={styles.centered}
      />
      <WideButton label="Copy link only" onPress={() => copy().catch(report)} />
      <WideButton label="Share link" onPress={() => share().catch(report)} />
      <SwitchRow label="Include invite text with link" value={includesText} onChange={setIncludesText} />
    </DetailSheet.Panel>
  );
};

const styles = StyleSheet.create({
  centered: { textAlign: 'center' },
  warning: { fontSize: 16, lineHeight: 20 },
});
