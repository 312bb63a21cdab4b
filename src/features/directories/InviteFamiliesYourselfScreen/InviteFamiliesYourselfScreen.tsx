import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { FormSheet, IRLHeader, Separator, Text } from '../../../components';
import { EActionSheetIds, RouteConstants } from '../../../constants';
import { SheetRegistry, useRouteParams } from '../../../routing';
import { useSaving } from '../../../store';
import { getInviteTextContent } from '../../../store/model';
import { Theme } from '../../../theme';
import { useCommunityWithRoot } from '../invitations/useCommunityWithRoot';
import { useInvitationFlow } from '../invitations/useInvitationFlow';
import { WideButton } from '../invitations/WideButton';
import { ScreenShot } from '../ScreenShot';
import { AppImages } from './AppImages';
import { InviteViaLinkSheet } from './InviteViaLinkSheet';
import { InviteViaLinkSheetManager } from './InviteViaLinkSheetManager';
import { useAppImages } from './useAppImages';

const { INVITE_CONTACT_SLIDE_FROM_RIGHT, INVITE_FAMILIES_YOURSELF } = RouteConstants.private;

/** The three ways to invite families into one community. */
export const InviteFamiliesYourselfScreen = () => {
  const navigation = useNavigation();
  const { directoryId, showBackButton } = useRouteParams(INVITE_FAMILIES_YOURSELF);
  const flow = useInvitationFlow();
  const { save } = useSaving();
  const { community, root, name } = useCommunityWithRoot(directoryId);
  const { gridShot, feedShot, previews, saveScreenshots } = useAppImages();
  const [savesImages, setSavesImages] = useState(true);

  const inviteByEmail = async () => {
    if (!community) return;
    const hasImages = savesImages && (await saveScreenshots());

    const picking = SheetRegistry.show(
      EActionSheetIds.MAIL_PICKER,
      getInviteTextContent(community, root, hasImages),
    );
    flow.leave();
    await picking;
  };

  const inviteByPhone = async () => {
    const hasAppScreenshots = savesImages && (await saveScreenshots());

    navigation.navigate(INVITE_CONTACT_SLIDE_FROM_RIGHT, {
      ...flow.params,
      directoryId,
      hasAppScreenshots,
    });
  };

  const inviteViaLink = () => {
    if (!community) return;

    InviteViaLinkSheetManager.show(EActionSheetIds.INVITE_VIA_LINK, {
      dirId: directoryId,
      shouldSaveAppScreenshots: savesImages,
      saveScreenshots,
    });
  };

  return (
    <>
      <FormSheet
        header={
          <IRLHeader
            title="Invite families"
            subtitle={name}
            hideBackButton={!showBackButton}
            rightOnPress={showBackButton ? flow.leave : () => navigation.goBack()}
          />
        }
      >
        <View style={styles.ways}>
          <WideButton label="Invite by email" onPress={() => save(inviteByEmail)} />
          <WideButton label="Invite by phone number" onPress={() => save(inviteByPhone)} />
          <Separator style={styles.divider} />
          <Text variant="smallMedium" color="lightBrown" style={styles.remark}>
            Requires reminders from you
          </Text>
          <WideButton label="Invite via link" onPress={inviteViaLink} />
        </View>
        <AppImages previews={previews} shouldSave={savesImages} onShouldSaveChange={setSavesImages} />
      </FormSheet>
      {community && (
        <>
          <ScreenShot.Gatherings ref={gridShot} directoryId={directoryId} useDefaultOrdering />
          <ScreenShot.Feed ref={feedShot} directoryId={directoryId} />
        </>
      )}
      <InviteViaLinkSheet id={EActionSheetIds.INVITE_VIA_LINK} />
    </>
  );
};

const styles = StyleSheet.create({
  ways: {
    gap: Theme.spacing(1.5),
    marginBottom: Theme.spacing(1.5),
    padding: Theme.spacing(2.5),
    borderRadius: 16,
    backgroundColor: Theme.palette.color.white,
  },
  divider: { marginVertical: Theme.spacing(0.5) },
  remark: { textAlign: 'center' },
});
