import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { BaseButton, Text } from '../../../components';
import { EDirectoryType, RouteConstants } from '../../../constants';
import { useAppSelector } from '../../../store';
import { isAdminInRoot, isSchoolDirectory } from '../../../store/model';
import { select } from '../../../store/selectors';
import { Theme } from '../../../theme';
import { getStagger } from '../HexagonGrid/gridGeometry';
import { CommunityInfoCellMask } from './CommunityInfoCellMask';
import { tileSize } from './tileLook';

type Props = { width: number; directoryId?: number; cellStyle?: StyleProp<ViewStyle> };

/** Leads to the profile of the school or club: the lower part of a hexagon, above the first right tile. */
export const CommunityInfoCell = ({ width, directoryId, cellStyle }: Props) => {
  const navigation = useNavigation();
  const root = useAppSelector(state => select.selfUser.rootForDirectoryId(state, directoryId ?? 0));
  const { directories, familyMembers } = useAppSelector(select.selfUser.data);

  const isClub = root?.directoryType === EDirectoryType.TEAM;
  if (!directoryId || !root?.directoryProfileEnabled || !root.isMacroDir) return null;
  if (!isClub && !isSchoolDirectory(root)) return null;

  const verb = isAdminInRoot(directories, familyMembers, root.id) ? 'View/Edit\n' : 'View';
  const size = tileSize(width);
  const cutOff = getStagger(width);
  const raisedBy = width / 2 - 4;

  return (
    <BaseButton.TouchableOpacity
      onPress={() => navigation.navigate(RouteConstants.private.DIRECTORY_PROFILE, { directoryId })}
      style={[styles.window, { width, top: cutOff - raisedBy, height: size.height - cutOff }]}
    >
      <View aria-hidden style={[styles.hexagon, size]}>
        <CommunityInfoCellMask width={width} style={cellStyle} />
      </View>
      <Text variant="smallBold" color="cream" numberOfLines={1} style={styles.line}>
        {root.name}
      </Text>
      <Text variant="smallEmphasized" color="white" style={styles.line}>
        {`${verb} ${isClub ? 'Club' : 'School'} Profile`}
      </Text>
    </BaseButton.TouchableOpacity>
  );
};

const styles = StyleSheet.create({
  window: {
    position: 'absolute',
    right: 0,
    alignItems: 'center',
    justifyContent: 'center',
    gap: Theme.spacing(0.25),
    paddingBottom: Theme.spacing(1),
    overflow: 'hidden',
  },
  hexagon: { position: 'absolute', bottom: 0, alignItems: 'center', justifyContent: 'center' },
  line: { width: '70%', textAlign: 'center' },
});
