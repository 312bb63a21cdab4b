import { Controller, useController, type Control } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';

import { SwitchRow, Text } from '../../../components';
import { useAppSelector } from '../../../store';
import { select } from '../../../store/selectors';
import { Theme } from '../../../theme';
import type { FamilyMember } from '../../../types';
import { MemberRadioForGroup } from '../../profile';
import type { DetailsValues } from './DetailsForm';

const label = 'We are part of this community';

export const childField = ({ id }: FamilyMember) => `child${id}` as const;

export const MembershipFields = ({ control }: { control: Control<DetailsValues> }) => {
  const children = useAppSelector(select.selfUser.children);
  const { field: isPartOf } = useController({ control, name: 'isPartOfDirectory' });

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
            <Controller
              key={child.id}
              control={control}
              name={childField(child)}
              render={({ field }) => (
                <MemberRadioForGroup
                  member={{ name: child.name, photo: child.photoUrl, isChildInTheDirectory: field.value }}
                  onChange={field.onChange}
                />
              )}
            />
          ))}
    </View>
  );
};

const styles = StyleSheet.create({
  block: { gap: Theme.spacing(1) },
  hint: { marginTop: Theme.spacing(0.5) },
});
