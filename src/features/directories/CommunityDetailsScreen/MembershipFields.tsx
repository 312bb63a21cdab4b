import { useController, type Control } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';

import { SwitchRow, Text } from '../../../components';
import { useAppSelector } from '../../../store';
import { select } from '../../../store/selectors';
import { Theme } from '../../../theme';
import type { FamilyMember } from '../../../types';
import { isInCommunity, MemberRadioForGroup } from '../../profile';
import type { DetailsValues } from './DetailsForm';

const label = 'We are part of this community';

type Props = {
  control: Control<DetailsValues>;
  /** Absent while the community is added. */
  directoryId?: number;
};

export const MembershipFields = ({ control, directoryId = 0 }: Props) => {
  const children = useAppSelector(select.selfUser.children);
  const { field: isPartOf } = useController({ control, name: 'isPartOfDirectory' });
  const { field: chosen } = useController({ control, name: 'childrenPartOfDirectory' });

  const choose = (child: FamilyMember, isIn: boolean) => {
    const { [child.id]: _, ...others } = chosen.value;
    chosen.onChange(isIn === isInCommunity(child, directoryId) ? others : { ...others, [child.id]: isIn });
  };

  return (
    <View style={styles.block}>
      <SwitchRow label={label} value={isPartOf.value} onChange={isPartOf.onChange}>
        <Text variant="defaultBold">{label}</Text>
        {isPartOf.value && (
          <Text variant="smallMedium" color="cinereous" style={styles.hint}>
            Select which kids are associated with it
          </Text>
        )}
      </SwitchRow>
      {isPartOf.value &&
        // The store moves a changed child to the front of its list.
        [...children]
          .sort((one, other) => one.id - other.id)
          .map(child => (
            <MemberRadioForGroup
              key={child.id}
              member={{
                name: child.name,
                photo: child.photoUrl,
                isChildInTheDirectory: chosen.value[child.id] ?? isInCommunity(child, directoryId),
              }}
              onChange={isIn => choose(child, isIn)}
            />
          ))}
    </View>
  );
};

const styles = StyleSheet.create({
  block: { gap: Theme.spacing(1) },
  hint: { marginTop: Theme.spacing(0.5) },
});
