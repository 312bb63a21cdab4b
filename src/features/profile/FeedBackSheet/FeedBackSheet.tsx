import { useState } from 'react';
import { useFormState } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import {
  BottomSheet,
  Button,
  ClosingHeader,
  FormTextInput,
  TextLine,
  useKeyboardMode,
  useTranslate,
} from '../../../components';
import { settings } from '../../../config/settings';
import { useCanSubmit, useKeyboard, useMonitoredEffect, useValidatedForm } from '../../../hooks';
import { useCloseScreens, useInputAutoFocus } from '../../../routing';
import { createOnce } from '../../../services';
import { useAppDispatch, useSaving } from '../../../store';
import { FeedbackAction } from '../../../store/actions';
import { Theme } from '../../../theme';
import { Sketch } from '../../../utils';
import { feedbackValidationSchema } from '../../../validation';

const BUTTON_BOTTOM = 44;

const sketch = new Sketch<{ feedback?: string }>();

const title = { id: 'app.feedback.title', defaultMessage: 'Send us feedback or report a bug' };

export const FeedBackSheet = () => {
  const dispatch = useAppDispatch();
  const close = useCloseScreens(sketch);
  const translate = useTranslate();
  const input = useInputAutoFocus();
  const { saveUnderSpinner } = useSaving();
  const { isKeyboardUp, keyboardHeight } = useKeyboard();
  const { bottom: inset } = useSafeAreaInsets();
  const { control, handleSubmit, reset } = useValidatedForm(
    feedbackValidationSchema,
    { feedback: '' },
    { sketch },
  );
  const { isSubmitting } = useFormState({ control });
  const canSubmit = useCanSubmit(control);
  const [isSent, setIsSent] = useState(false);
  useKeyboardMode(false, false);

  const send = handleSubmit(({ feedback }) =>
    saveUnderSpinner(async () => {
      await createOnce(sketch, feedback, {
        create: (text, key) => dispatch(FeedbackAction.sendFeedback(text, undefined, key)),
      });
      setIsSent(true);
    }),
  );

  useMonitoredEffect(
    'FeedBackSheet.GoBack',
    () => {
      if (isSent) close();
    },
    [isSent],
  );

  const address = settings.feedbackEmail;

  return (
    <BottomSheet height="fullScreen" safeAreaEnabled style={styles.sheet}>
      <ClosingHeader title={translate(title)} sketch={sketch} />
      <View style={styles.content}>
        <TextLine.Html
          text={`If you prefer email, send us feedback at <a href="mailto:${address}">${address}</a>. Please take a screenshot too!`}
        />
        <FormTextInput
          ref={input}
          control={control}
          name="feedback"
          accessibilityLabel="Feedback"
          multiline
          disabled={isSubmitting}
          handleClear={() => reset()}
          containerStyle={styles.field}
          inputStyle={styles.input}
        />
      </View>
      <Button.Primary
        label="Submit"
        disabled={!canSubmit}
        onPress={() => send()}
        style={[
          styles.submit,
          { bottom: isKeyboardUp ? keyboardHeight + inset + Theme.spacing(1) : BUTTON_BOTTOM },
        ]}
      />
    </BottomSheet>
  );
};

const styles = StyleSheet.create({
  sheet: { backgroundColor: Theme.palette.color.lightBuff },
  content: { gap: Theme.spacing(2), paddingHorizontal: Theme.spacing(2.5) },
  field: { height: Theme.spacing(18) },
  input: { textAlignVertical: 'top', paddingVertical: Theme.spacing(1.5) },
  submit: { position: 'absolute', left: Theme.spacing(2.5), right: Theme.spacing(2.5) },
});
