import { StyleSheet, View } from 'react-native';

import { AvatarGroup, Text } from '../../../components';
import { useAppSelector, useParameterizedSelector } from '../../../store';
import { getMemberSummary, getPhotosAndInitials } from '../../../store/model';
import { select } from '../../../store/selectors';
import { Theme } from '../../../theme';
import type { Directory } from '../../../types';
import { TextUtil } from '../../../utils';

const FIRST_ROW = 3;
const SECOND_ROW = 2;

export const MemberSummary = ({ root }: { root: Directory }) => {
  const self = useAppSelector(select.selfUser.data);
  const friends = useParameterizedSelector(select.friends.byDirectory, [root.id]);
  const childrenByParent = useAppSelector(select.selfUser.directoriesByParentMap(true, true));
  const households = [self, ...friends];
  const faces = getPhotosAndInitials(households);
  const look = {
    width: 60,
    gap: -6,
    borderVisible: faces.length > 1,
    borderColor: Theme.palette.color.lightBuff,
  };

  return (
    <View style={styles.summary}>
      <View aria-hidden>
        <AvatarGroup {...look} photoOrInitials={faces.slice(0, FIRST_ROW)} maxShownAvatars={FIRST_ROW} />
        {faces.length > FIRST_ROW && (
          <AvatarGroup
            {...look}
            photoOrInitials={faces.slice(FIRST_ROW)}
            maxShownAvatars={SECOND_ROW}
            style={styles.secondRow}
          />
        )}
      </View>
      <Text variant="header2" style={styles.name}>
        {TextUtil.upperFirst(root.name)}
      </Text>
      <Text variant="smallMedium" color="lightBrown">
        {getMemberSummary(households, childrenByParent[root.id] ?? [])}
      </Text>
    </View>
  );
};

const styles = StyleSheet.create({
  summary: { alignItems: 'center', gap: Theme.spacing(0.5) },
  secondRow: { marginTop: -Theme.spacing(1.25) },
  name: { marginTop: Theme.spacing(0.5), textAlign: 'center' },
});
