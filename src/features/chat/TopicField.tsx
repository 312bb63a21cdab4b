import { StyleSheet, View } from 'react-native';

import { TextInput, type TextInputProps } from '../../components';
import { Theme } from '../../theme';
import { getTopicError, MAX_TOPIC_LENGTH } from './topicRule';

type Props = Pick<TextInputProps, 'autoFocus' | 'shouldShowErrorAfterDelay'> & {
  topic: string;
  onChange: (topic: string) => void;
};

export const TopicField = ({ topic, onChange, ...behaviour }: Props) => (
  <View style={styles.field}>
    <TextInput
      {...behaviour}
      placeholder="Chat topic"
      value={topic}
      handleChange={onChange}
      handleClear={() => onChange('')}
      maxLength={MAX_TOPIC_LENGTH}
      returnKeyType="done"
      error={getTopicError(topic)}
      borderStyle={styles.box}
    />
  </View>
);

const styles = StyleSheet.create({
  field: { paddingHorizontal: Theme.spacing(2.5), paddingTop: Theme.spacing(1) },
  box: { backgroundColor: Theme.palette.color.lightBuff },
});
