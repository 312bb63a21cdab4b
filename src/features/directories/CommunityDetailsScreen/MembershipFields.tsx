import { useController, type Control } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';

import { SwitchRow, Text } from '../../../components';
import { useAppSelector } from '../../../store';
import { select } from '../../../store/selectors';
import { Theme } from '../../../theme';
import { MemberRadioForGroup } from '../../profile';
import type { DetailsValues } from './DetailsForm';

const label = 'We are part of this community';

export const MembershipFields = ({ control }: { control: Control<DetailsValues> }) => {
  const children = useAppSelector(select.selfUser.children);
  const { field: isPartOf } = useController({ control, name: 'isPartOfDirectory' });
  const { field: chosen } = useController({ control, name: 'childrenPartOfDirectory' });

  const choose = (id: number, isIn: boolean) => {
    const others = chosen.value.filter(other => other !== id);
    chosen.onChange(isIn ? [...others, id].sort((one, other) => one - other) : others);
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
          .map(({ id, name, photoUrl }) => (
            <MemberRadioForGroup
              key={id}
              member={{ name, photo: photoUrl, isChildInTheDirectory: chosen.value.includes(id) }}
              onChange={isIn => choose(id, isIn)}
            />
          ))}
    </View>
  );
};

const styles = StyleSheet.create({
  block: { gap: Theme.spacing(1) },
  hint: { marginTop: Theme.spacing(0.5) },
});
