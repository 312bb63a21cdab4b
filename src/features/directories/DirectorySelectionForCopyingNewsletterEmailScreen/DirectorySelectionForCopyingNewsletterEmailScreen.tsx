import { ScrollView, StyleSheet } from 'react-native';

import {
  BaseButton,
  BottomSheet,
  copyText,
  EIRLHeaderMode,
  EventTrackingBtn,
  IRLHeader,
  Text,
} from '../../../components';
import { AnalyticsEventKey, urls } from '../../../constants';
import { openAddress, useCloseScreens } from '../../../routing';
import { useAppDispatch, useAppSelector } from '../../../store';
import { getCommunityName } from '../../../store/model';
import { select } from '../../../store/selectors';
import { shadow, Theme } from '../../../theme';

const { lightBuff, white } = Theme.palette.color;

/** Hands a buddy the address to which a community's e-mails are forwarded. */
export const DirectorySelectionForCopyingNewsletterEmailScreen = () => {
  const dispatch = useAppDispatch();
  const close = useCloseScreens();
  const communities = useAppSelector(select.selfUser.terminalDirectories);
  const map = useAppSelector(select.selfUser.directoryMap);
  const asBuddy = useAppSelector(select.selfUser.aiBuddyTerminalDirectories);

  const copy = (address: string) => {
    close();
    return dispatch(copyText(address));
  };

  const openHelp = () => dispatch(openAddress(urls.LEARN_HOW_TO_FORWARD_EMAILS));

  return (
    <BottomSheet height="fullScreen" safeAreaEnabled style={styles.sheet}>
      <IRLHeader
        mode={EIRLHeaderMode.EDIT}
        title="Quillet email"
        rightOnPress={() => close()}
        style={styles.header}
      />
      <ScrollView contentContainerStyle={styles.list}>
        <Text variant="default" style={styles.centered}>
          Tap to copy Quillet’s unique email for each community:
        </Text>
        {communities.map(listed => {
          const { id } = listed;
          const address = asBuddy.find(community => community.id === id)?.newsletterEmailAlias;

          return (
            <EventTrackingBtn.TouchableOpacity
              key={id}
              eventKey={AnalyticsEventKey.COPY_AI_ASSISTANT_FORWARDING_EMAIL}
              eventData={{ directoryId: id }}
              disabled={!address}
              onPress={() => address && copy(address)}
              style={[styles.community, !address && styles.disabled]}
            >
              <Text variant="defaultEmphasized">{getCommunityName(listed, map)}</Text>
            </EventTrackingBtn.TouchableOpacity>
          );
        })}
        <BaseButton.TouchableOpacity accessibilityRole="link" onPress={openHelp}>
          <Text variant="smallEmphasized" color="lightOrange" style={[styles.centered, styles.help]}>
            {"Learn how Tandrel's community assistant works, and how to auto-forward your emails"}
          </Text>
        </BaseButton.TouchableOpacity>
      </ScrollView>
    </BottomSheet>
  );
};

const styles = StyleSheet.create({
  sheet: { backgroundColor: lightBuff },
  header: { minHeight: 54, paddingVertical: 0, backgroundColor: lightBuff, ...shadow(0, 4, 3, 0.06) },
  list: { gap: Theme.spacing(1.5), padding: Theme.spacing(2.5) },
  centered: { textAlign: 'center' },
  community: { alignItems: 'center', padding: Theme.spacing(2), borderRadius: 15, backgroundColor: white },
  disabled: { opacity: 0.5 },
  help: { marginTop: Theme.spacing(1), lineHeight: 20, textDecorationLine: 'underline' },
});
