import { useState } from 'react';
import { StyleSheet } from 'react-native';

import {
  Button,
  DeleteMember,
  EPrimaryButtonType,
  EPrimaryButtonVariant,
  Icons,
  PromptIcon,
  SectionTitle,
  Separator,
} from '../../../components';
import { Theme } from '../../../theme';
import type { FamilyMember } from '../../../types';
import { PromptField, PromptFieldWithNone } from './fields';

const { lightRed } = Theme.palette.color;

export const FoodSection = () => (
  <>
    <SectionTitle text="Helpful info" />
    <PromptFieldWithNone
      name="foodAllergiesData.foodAllergies"
      noneName="foodAllergiesData.noFoodAllergies"
      icon={<PromptIcon.NutOff />}
      title="Food allergies and intolerances"
      placeholder="List foods and severity (e.g. life-threatening, moderate, mild)"
      noneOption="No allergies or intolerances"
    />
    <PromptField
      name="foodPreferences"
      icon={<PromptIcon.ForkKnife />}
      title="Food preferences and restrictions"
      placeholder="Help others know what to serve for meals or snacks"
    />
  </>
);

export const DeleteSection = ({ member, label }: { member: FamilyMember; label: string }) => {
  const [isAsking, setIsAsking] = useState(false);

  return (
    <>
      <Separator />
      <Button.Primary
        type={EPrimaryButtonType.FLAT}
        variant={EPrimaryButtonVariant.RED}
        icon={<Icons.Trash color={lightRed} />}
        label={label}
        labelStyle={styles.label}
        onPress={() => setIsAsking(true)}
      />
      <DeleteMember
        id={member.id}
        name={member.name}
        showDialog={isAsking}
        dismissDialog={() => setIsAsking(false)}
      />
    </>
  );
};

const styles = StyleSheet.create({
  label: { ...Theme.typography.defaultEmphasized, color: lightRed, marginLeft: Theme.spacing(1) },
});
