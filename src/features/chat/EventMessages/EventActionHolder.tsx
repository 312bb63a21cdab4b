import { useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';

import { Button, EPrimaryButtonType, Text, TextInput } from '../../../components';
import { EReactionType } from '../../../constants';
import { useSketch } from '../../../hooks';
import { chatScreen, keyOfChat, readingBack } from '../../../routing';
import { useAppDispatch, useAppSelector, useSaving } from '../../../store';
import { ReactionAction } from '../../../store/actions';
import { getAnswerOf, type ResolvedAvailability } from '../../../store/model';
import { select } from '../../../store/selectors';
import { Theme } from '../../../theme';
import { ChatType } from '../../../types';
import { sketchesBy } from '../../../utils';
import { ReactionButton } from '../../get-togethers';
import { getWhen, type SentAnswer } from './useMoveAlert';

const { FINGERS_CROSSED, WAVE } = EReactionType;

const NOTE_LINES = 3;
const BORDER = 2;

type Answer = { type?: EReactionType; message: string };

const answerTo = sketchesBy<[eventId: number], Answer>();

type Props = {
  data: ResolvedAvailability;
  isPastEvent: boolean;
  /** It is over, and nobody had joined. */
  isFailedEvent: boolean;
  onClickSend: (sent: SentAnswer) => void;
};

/** Asks whether the family joins. Mounted anew for each opening of its sheet. */
export const EventActionHolder = ({ data, isPastEvent, isFailedEvent, onClickSend }: Props) => {
  const dispatch = useAppDispatch();
  const { saveUnderSpinner } = useSaving();
  const current = getAnswerOf(data, useAppSelector(select.selfUser.id));
  const sketch = answerTo(data.id);
  const [{ type: choice = current?.type, message } = { message: '' }, write] = useSketch(sketch);
  const isCurrent = !!choice && choice === current?.type;
  // News may come while she writes her note, and the keyboard hides them.
  const [when] = useState(() => getWhen(data));

  const send = async (type: EReactionType) => {
    onClickSend({ type, when });
    Keyboard.dismiss();
    const answer = type === WAVE ? ReactionAction.sendWave : ReactionAction.sendFingersCrossed;
    if (!(await saveUnderSpinner(() => dispatch(answer(data.id, message.trim()))))) return;
    sketch.end();
    readingBack.end(keyOfChat(chatScreen[ChatType.EVENT](data.id)));
  };

  const half = (type: EReactionType) => {
    const isActive = type === choice;
    // The line between the halves belongs to the chosen one.
    const innerBorder = choice ? (isActive ? BORDER : 0) : BORDER / 2;

    return (
      <ReactionButton
        availability={data}
        type={type}
        isActive={isActive}
        onActionClick={() => write({ type: type === current?.type ? undefined : type, message })}
        style={[
          styles.half,
          isActive && styles.chosen,
          type === WAVE
            ? [styles.right, { borderLeftWidth: innerBorder }]
            : [styles.left, { borderRightWidth: innerBorder }],
        ]}
      />
    );
  };

  return (
    <View style={styles.sheet}>
      <Text variant="header2" weight="Bold" accessibilityRole="header">
        Can you join?
      </Text>
      <View style={styles.choices}>
        {half(FINGERS_CROSSED)}
        {half(WAVE)}
      </View>
      <View style={styles.note}>
        <Text variant="smallEmphasized" color="lightBrown">
          Add an optional comment
        </Text>
        <TextInput
          value={isCurrent ? (current.comment ?? '') : message}
          placeholder="Add a note"
          handleChange={text => write({ type: choice, message: text })}
          disabled={isCurrent || isPastEvent || isFailedEvent}
          autoCapitalize="sentences"
          multiline
          flexible
          maxLines={NOTE_LINES}
          borderStyle={styles.input}
        />
      </View>
      <Button.Primary
        type={EPrimaryButtonType.FLAT}
        label="Send"
        labelStyle={Theme.typography.defaultEmphasized}
        disabled={!choice || isCurrent}
        onPress={() => choice && send(choice)}
        style={styles.send}
      />
    </View>
  );
};

const { lightBrown, lightBuff, lightOrange, white } = Theme.palette.color;

const styles = StyleSheet.create({
  sheet: { gap: Theme.spacing(2) },
  choices: { flexDirection: 'row' },
  half: { borderWidth: BORDER, borderColor: lightBrown, backgroundColor: white },
  chosen: { borderColor: lightOrange, backgroundColor: lightBuff },
  left: { borderTopRightRadius: 0, borderBottomRightRadius: 0 },
  right: { borderTopLeftRadius: 0, borderBottomLeftRadius: 0 },
  note: { gap: Theme.spacing(1) },
  input: { backgroundColor: lightBuff },
  send: { borderRadius: 30 },
});
