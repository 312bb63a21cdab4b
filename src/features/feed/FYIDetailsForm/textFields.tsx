import { useNavigation } from '@react-navigation/native';
import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';

import { BaseButton, FormTextInput, Text } from '../../../components';
import { RouteConstants } from '../../../constants';
import type { ChangedFyiFields } from '../../../store/model';
import { fieldStyles, Remark } from '../formParts';
import type { FyiForm, FyiValues } from './formValues';

type FieldProps = {
  form: FyiForm;
  /** A text that is written from nothing is too short at first, so its field is slow to complain. */
  isNew: boolean;
};

type InputProps = FieldProps & Omit<ComponentProps<typeof FormTextInput<FyiValues>>, 'control'>;

const Input = ({ form, isNew, ...input }: InputProps) => (
  <FormTextInput
    control={form.control}
    shouldShowErrorAfterDelay={isNew}
    autoCapitalize="sentences"
    spellCheck={false}
    returnKeyType="done"
    {...input}
  />
);

export const TitleField = ({ change, ...field }: FieldProps & { change: ChangedFyiFields['title'] }) => (
  <View>
    <Input {...field} name="title" placeholder="Title" borderStyle={change && fieldStyles.changed} />
    {change && <Remark text={`Original Title: ${change.original ?? ''}`} />}
  </View>
);

export const LocationField = ({
  change,
  ...field
}: FieldProps & { change: ChangedFyiFields['location'] }) => (
  <View>
    <Input
      {...field}
      name="location"
      placeholder="Location (optional)"
      borderStyle={change && fieldStyles.changed}
    />
    {change && (
      <Remark
        text={change.original ? `Original Location: ${change.original}` : 'Original location was empty'}
      />
    )}
  </View>
);

const ComparisonLink = ({ fyiId }: { fyiId: number }) => {
  const navigation = useNavigation();

  return (
    <BaseButton.TouchableOpacity
      hitSlop={{ bottom: 12 }}
      onPress={() => navigation.navigate(RouteConstants.private.COMMUNITY_FYI_DESCRIPTION_DIFF, { fyiId })}
      style={styles.link}
    >
      <Remark text="Original description" />
      <Text variant="smallBold" color="burntOrange" style={fieldStyles.remark} text="Tap here to view" />
    </BaseButton.TouchableOpacity>
  );
};

type DescriptionProps = FieldProps & { change: ChangedFyiFields['descriptionV2']; draftId?: number };

export const DescriptionField = ({ change, draftId, ...field }: DescriptionProps) => (
  <View>
    <Input
      {...field}
      name="descriptionV2"
      accessibilityLabel="Description (optional)"
      placeholder={
        'Description (optional)\nAdd any additional relevant information like what to bring, dress codes etc.'
      }
      multiline
      returnKeyType="default"
      handleClear={undefined}
      containerStyle={styles.description}
      inputStyle={styles.descriptionText}
      borderStyle={change && fieldStyles.changed}
    />
    {change &&
      (change.original && draftId ? (
        <ComparisonLink fyiId={draftId} />
      ) : (
        <Remark text="Original description was empty" />
      ))}
  </View>
);

const styles = StyleSheet.create({
  description: { height: 132 },
  descriptionText: { textAlignVertical: 'top' },
  link: { flexDirection: 'row', justifyContent: 'space-between', minHeight: 32, alignItems: 'center' },
});
