import { StyleSheet } from 'react-native';
import { useStore } from 'react-redux';

import { BaseButton, Button, Icons, Text } from '../../../components';
import { EActionSheetIds } from '../../../constants';
import { chatScreen, openChat, SheetRegistry } from '../../../routing';
import { useAppDispatch, type RootState } from '../../../store';
import { reportQuietly } from '../../../store/actions';
import { canMessage, getPendingInviteSignature } from '../../../store/model';
import { select } from '../../../store/selectors';
import { Theme } from '../../../theme';
import { ChatType, type KnownUser } from '../../../types';

const { lightOrange, bgOverlay95 } = Theme.palette.color;

type Props = { family: KnownUser; name: string; directoryId?: number };

const EmailButton = ({ family, name }: Props) => {
  const dispatch = useAppDispatch();
  const store = useStore<RootState>();

  const write = () => {
    const state = store.getState();
    const body = getPendingInviteSignature(
      select.selfUser.data(state),
      family.directories ?? [],
      select.selfUser.directoryMap(state),
    );
    const to = family.familyMembers?.[0]?.profileEmail?.email;
    SheetRegistry.show(EActionSheetIds.MAIL_PICKER, { to, body }).catch(reportQuietly(dispatch));
  };

  return (
    <BaseButton.TouchableOpacity accessibilityLabel={`Email ${name}`} onPress={write} style={styles.button}>
      <Icons.EmailAction stroke={lightOrange} />
      <Text variant="defaultEmphasized" color="lightOrange" style={styles.label}>
        Email
      </Text>
    </BaseButton.TouchableOpacity>
  );
};

/** The way to reach a family from its tile. */
export const FriendCellAction = ({ family, name, directoryId }: Props) => {
  if (family.isDraftAccount) return <EmailButton family={family} name={name} />;

  if (!family.isActive) {
    return (
      <Button.NudgeButton
        accessibilityLabel={`Text ${name}`}
        userId={family.id}
        directoryId={directoryId}
        style={styles.button}
      />
    );
  }

  const writeTo = () => openChat(chatScreen[ChatType.GCDM](family.id));

  return (
    canMessage(family) && (
      <Button.DmButton accessibilityLabel={`DM ${name}`} onPress={writeTo} style={styles.button} />
    )
  );
};

const styles = StyleSheet.create({
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 36,
    paddingHorizontal: Theme.spacing(1.5),
    borderRadius: 18,
    backgroundColor: bgOverlay95,
  },
  label: { marginLeft: Theme.spacing(1) },
});
