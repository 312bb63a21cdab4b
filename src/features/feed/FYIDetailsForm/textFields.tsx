import { useNavigation } from '@react-navigation/native';
import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';

import { BaseButton, FormTextInput, Text } from '../../../components';
import { RouteConstants } from '../../../constants';
import type { ScreenNavigation } from '../../../routing';
import type { ChangedFyiFields } from '../../../store/model';
import { fieldStyles, Remark } from './fieldParts';
import type { FyiForm, FyiValues } from './formValues';

const Input = (props: ComponentProps<typeof FormTextInput<FyiValues>>) => (
  <FormTextInput autoCapitalize="sentences" spellCheck={false} returnKeyType="done" {...props} />
);

export const TitleField = ({ form, change }: { form: FyiForm; change: ChangedFyiFields['title'] }) => (
  <View>
    <Input
      control={form.control}
      name="title"
      placeholder="Title"
      borderStyle={change && fieldStyles.changed}
    />
    {change && <Remark text={`Original Title: ${change.original ?? ''}`} />}
  </View>
);

export const LocationField = ({ form }: { form: FyiForm }) => (
  <Input control={form.control} name="location" placeholder="Location (optional)" />
);

const ComparisonLink = ({ fyiId }: { fyiId: number }) => {
  const navigation = useNavigation<ScreenNavigation>();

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

type DescriptionProps = { form: FyiForm; change: ChangedFyiFields['descriptionV2']; draftId?: number };

export const DescriptionField = ({ form, change, draftId }: DescriptionProps) => (
  <View>
    <Input
      control={form.control}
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
