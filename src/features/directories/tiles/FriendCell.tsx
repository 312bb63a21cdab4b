import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import { FriendCellMask } from '../../../components';
import { pushFriendProfile } from '../../../routing';
import { useAppSelector, useParameterizedSelector } from '../../../store';
import { getFamilyDirectoryRoles, getTileName } from '../../../store/model';
import { select } from '../../../store/selectors';
import { Theme } from '../../../theme';
import { EUserDataSource, type KnownUser } from '../../../types';
import { FamilyTile } from './FamilyTile';
import { FriendCellAction } from './FriendCellAction';

type Props = { userId: number; width: number; directoryId?: number };

/** How a family that has not signed up came here. */
const useInvitedLine = (family: KnownUser | undefined) =>
  useAppSelector(state => {
    if (!family || family.isActive) return undefined;
    if (!family.createdBy)
      return family.dataSource === EUserDataSource.INVITE ? 'Invited via email ' : undefined;
    if (family.createdBy === select.selfUser.id(state)) return 'Invited by you';

    return `Invited by ${select.users.byId(state, family.createdBy)?.familyName || 'another family'}`;
  });

/** The tile of another family. */
export const FriendCell = memo(function FriendCell({ userId, width, directoryId }: Props) {
  const family = useParameterizedSelector(select.users.byId, userId);
  const map = useAppSelector(select.selfUser.directoryMap);
  const invitedLine = useInvitedLine(family);

  if (!family) return null;

  const name = getTileName(family);
  const known = Object.values(map).filter(directory => !!directory);
  const roles = getFamilyDirectoryRoles(map[directoryId ?? 0], family.familyMembers, known, map);

  return (
    <View>
      <FamilyTile
        family={family}
        name={name}
        roles={roles}
        note={invitedLine}
        width={width}
        textWidth={(4 / 7) * width}
        directoryId={directoryId}
        onPress={family.isActive ? () => pushFriendProfile(userId) : undefined}
      >
        <FriendCellMask user={family} photoUrl={family.profilePhotoUrl} width={width} />
      </FamilyTile>
      <View style={styles.action}>
        <FriendCellAction family={family} name={name} directoryId={directoryId} />
      </View>
    </View>
  );
});

const styles = StyleSheet.create({
  action: { position: 'absolute', bottom: Theme.spacing(1.25), alignSelf: 'center' },
});
