import { BlurView } from 'expo-blur';
import { useState, type ReactNode } from 'react';
import { Keyboard, KeyboardAvoidingView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { isGone } from '../../errors';
import { useKeyboard, useSketch } from '../../hooks';
import { saveChanges } from '../../services';
import { useAppDispatch, useSaving } from '../../store';
import { GroupChatAction } from '../../store/actions';
import { Theme } from '../../theme';
import { sketchesBy } from '../../utils';
import { messageFormValidationSchema } from '../../validation';
import { BaseButton } from '../BaseButton';
import { Button } from '../Button';
import { BACKDROP_LIGHT_BACKGROUND_COLOR } from '../ContextMenu';
import { TextInput } from '../Inputs';
import { LightBox } from '../LightBox';
import type { DialogControl } from './Dialog';

type Props = DialogControl & {
  groupChatId: number;
  groupChatPostId: number;
  /** The post in its own words, not in a translation. */
  data: { text?: string | null };
  /** What the post looks like; stands above the field. */
  children?: ReactNode;
};

const editOf = sketchesBy<[postId: number], { text?: string }>();

/** What was typed outlives the dialog until the backend has it, or the parent cancels. */
export const EditPostDialog = ({
  showDialog,
  dismissDialog,
  groupChatId,
  groupChatPostId,
  data,
  children,
}: Props) => {
  const dispatch = useAppDispatch();
  const { saveUnderSpinner } = useSaving();
  const { isKeyboardUp } = useKeyboard();
  const { bottom } = useSafeAreaInsets();
  const sketch = editOf(groupChatPostId);
  const stored = { text: data.text ?? '' };
  const [{ text = stored.text } = {}, write] = useSketch(sketch);
  // Set for the start alone; from then on the caret is the parent's.
  const [caret, setCaret] = useState<{ start: number; end: number } | undefined>({
    start: text.length,
    end: text.length,
  });

  const close = () => {
    sketch.end();
    dismissDialog();
  };

  const send = () => {
    Keyboard.dismiss();
    if (text === stored.text && !sketch.isUnanswered()) {
      close();
      return;
    }

    const edit = () => dispatch(GroupChatAction.editPost(groupChatId, groupChatPostId, text));
    const saving = { stored, bodyOf: (body: typeof stored) => body, send: edit };

    return saveUnderSpinner(async () => {
      await saveChanges(sketch, { text }, saving).catch((error: unknown) => {
        if (isGone(error)) close();
        throw error;
      });
      close();
    });
  };

  return (
    <LightBox label="Edit message" open={showDialog} onClose={close} hideCloseButton>
      <BlurView tint="light" style={StyleSheet.absoluteFill} />
      <KeyboardAvoidingView behavior="padding" style={styles.screen}>
        <BaseButton.Pressable accessibilityLabel="Cancel editing" onPress={close} style={styles.free} />
        <BaseButton.Pressable
          accessible={false}
          accessibilityRole="none"
          tabIndex={-1}
          onPress={close}
          style={styles.preview}
        >
          {children}
        </BaseButton.Pressable>
        {/* The box reaches down to the screen's edge, so the keyboard covers the system's bar on both systems. */}
        <View style={[styles.bar, { paddingBottom: isKeyboardUp ? 0 : bottom }]}>
          <TextInput
            accessibilityLabel="Edit message"
            value={text}
            handleChange={typed => write({ text: typed })}
            autoFocus
            selection={caret}
            onFocus={() => setCaret(undefined)}
            autoCapitalize="sentences"
            multiline
            flexible
            maxLines={5}
            icon={
              <Button.Send
                disabled={!messageFormValidationSchema.isValidSync({ message: text })}
                onSend={send}
              />
            }
          />
        </View>
      </KeyboardAvoidingView>
    </LightBox>
  );
};

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: BACKDROP_LIGHT_BACKGROUND_COLOR },
  free: { flex: 1 },
  preview: { padding: Theme.spacing(2) },
  bar: { backgroundColor: Theme.palette.color.white },
});
