/*
 * Shows a bar that starts the invitation of a family. Two selectors and a hook decide whether it
 * is shown and whether it can be pressed. A press goes to the invitation screen directly when
 * there is one eligible community, and otherwise asks for the community first. Both ways end in
 * `inviteInto`, which passes on the key of the current route and the caller's callback.
 */
import { useNavigation, useRoute } from '@react-navigation/native';
import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';

import { RouteConstants } from '../../constants';
import { invitationQuestion, type InvitationParams } from '../../routing';
import {
  useAppSelector,
  useParameterizedSelector,
  useShouldShowInvitationButtonForADirectory,
} from '../../store';
import { select } from '../../store/selectors';
import { Theme } from '../../theme';
import type { Directory } from '../../types';
import { BaseButton } from '../BaseButton';
import { Icons } from '../Icons';
import { Text } from '../Text';

const { DIRECTORY_SELECTION, INVITE_FAMILIES_YOURSELF_SLIDE_FROM_RIGHT } = RouteConstants.private;
const { darkCream, lightOrange } = Theme.palette.color;

type Props = Pick<InvitationParams, 'onInviteCallback'> & {
  /**
   * Bears on whether the bar is shown and enabled. It does not preselect the community of the
   * invitation, which comes from the eligible ones.
   */
  directoryId?: number;
  style?: StyleProp<ViewStyle>;
};

/** Heads a list of participants; the invitation ends back on that list. */
export const InviteAFamily = ({ directoryId, onInviteCallback, style }: Props) => {
  const navigation = useNavigation();
  // Identifies this very screen in the navigation state, even if the same route is open more than
  // once.
  const { key: returnToKey } = useRoute();
  const directory = useParameterizedSelector(select.selfUser.directoryById, directoryId);
  const communities = useAppSelector(select.selfUser.eligibleTerminalsForInvitations);
  // The second value keeps the bar in place but dims and disables it.
  const [isShown, hasNoLinkYet] = useShouldShowInvitationButtonForADirectory(directory);

  // Must stay below the hooks, because React needs them to run in the same order on each render.
  if (!isShown) return null;

  // Takes the whole community because it also serves as the callback of the selection screen.
  const inviteInto = ({ id }: Directory) =>
    navigation.navigate(INVITE_FAMILIES_YOURSELF_SLIDE_FROM_RIGHT, {
      directoryId: id,
      isComingFromGroupChatCreation: true,
      returnToKey,
      onInviteCallback,
    });

  const start = () => {
    const [only] = communities;
    // One community leaves nothing to ask. With none or with several, the selection screen opens;
    // for an empty list `only` is undefined.
    if (only && communities.length === 1) return inviteInto(only);

    // The explicit options follow the spread, so they win over options of the same name in
    // `invitationQuestion`.
    navigation.navigate(DIRECTORY_SELECTION, {
      ...invitationQuestion,
      shouldGoBackOnRightPress: true,
      onActionCallBack: inviteInto,
    });
  };

  return (
    <BaseButton.TouchableOpacity
      disabled={hasNoLinkYet}
      onPress={start}
      style={[styles.bar, hasNoLinkYet && styles.disabled, style]}
    >
      <Text variant="defaultEmphasized" style={styles.label}>
        Invite a family to Tandrel
      </Text>
      <Icons.Caret width={24} height={24} stroke={lightOrange} strokeWidth={2} />
    </BaseButton.TouchableOpacity>
  );
};

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 54,
    paddingVertical: Theme.spacing(1),
    paddingHorizontal: Theme.spacing(2),
    borderRadius: 16,
    backgroundColor: darkCream,
  },
  label: { flexShrink: 1 },
  disabled: { opacity: 0.5 },
});
