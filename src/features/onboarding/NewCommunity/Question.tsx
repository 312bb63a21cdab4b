import type { ComponentProps, ReactNode } from 'react';
import type { FieldValues } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';

import { FormTextInput, Radio, Text } from '../../../components';
import { Touchable } from '../../../constants';
import { Theme } from '../../../theme';

export const Question = ({ text, children }: { text: string; children: ReactNode }) => (
  <View style={styles.question}>
    <Text variant="defaultBold">{text}</Text>
    {children}
  </View>
);

type TextQuestionProps<Values extends FieldValues> = ComponentProps<typeof FormTextInput<Values>> & {
  text: string;
  /** Stands under the field. */
  note?: ReactNode;
};

export const TextQuestion = <Values extends FieldValues>({
  text,
  note,
  ...input
}: TextQuestionProps<Values>) => (
  <Question text={text}>
    <FormTextInput
      accessibilityLabel={text}
      returnKeyType="done"
      disableAutocorrect
      shouldShowErrorAfterDelay
      {...input}
    />
    {note}
  </Question>
);

type AnswerProps = { label: string; detail?: string; isChosen: boolean; onChoose: () => void };

/** One of a question's answers; a second press leaves it chosen. */
export const Answer = ({ label, detail, isChosen, onChoose }: AnswerProps) => (
  <Radio.Base
    value={isChosen}
    onChange={onChoose}
    hitSlop={Touchable.hitSlop}
    style={styles.answer}
    text={
      <View style={styles.label}>
        <Text variant="default">{label}</Text>
        {!!detail && (
          <Text variant="smallMedium" color="cinereous">
            {detail}
          </Text>
        )}
      </View>
    }
  />
);

const styles = StyleSheet.create({
  question: { gap: Theme.spacing(1) },
  answer: { minHeight: 36, marginBottom: 0, gap: Theme.spacing(1.5) },
  label: { flex: 1 },
});
