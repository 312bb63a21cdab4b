import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import type { KeyboardAwareScrollViewRef } from 'react-native-keyboard-controller';

import {
  BaseButton,
  Button,
  EPrimaryButtonType,
  EPrimaryButtonVariant,
  LiveText,
  Text,
  TextLine,
} from '../../../components';
import { useSketch } from '../../../hooks';
import {
  formatSlot,
  isSameSlot,
  isSlotInPast,
  type CareChoice,
  type CarePreview,
} from '../../../store/model';
import { Theme } from '../../../theme';
import type { SlotOption, KnownUser } from '../../../types';
import { sketchesBy } from '../../../utils';
import { EventPreviewCard } from '../../get-togethers';
import { CareStep, type WayBack } from '../CareStep';
import { StepHeading } from '../StepHeading';
import { checkAcceptance, suggestStart, withSlot, withTime, type AcceptanceValues } from './acceptanceRules';
import { TimeFields } from './TimeFields';

const { lightOrange, white } = Theme.palette.color;

type Part = 'giving' | 'getting';

/** The acceptance of a tool. Both forms of a swap write the same. */
export const acceptanceOf = sketchesBy<[kind: string, id: number], Partial<Record<Part, AcceptanceValues>>>();

type Props = WayBack & {
  sketch: ReturnType<typeof acceptanceOf>;
  pageTitle: string;
  submitLabel: string;
  /** Those that have passed are left out. */
  slotOptions: readonly SlotOption[];
  getAvailability: (values: AcceptanceValues) => CarePreview;
  onSubmit: (answer: CareChoice) => void;
  onClose: () => void;
  /** Offers to do without this care. */
  onSkip?: () => void;
};

type Wording = { part: Part; question: string; timeTitle: string; timeNote?: string };

const useChoice = (sketch: Props['sketch'], part: Part, slotOptions: readonly SlotOption[]) => {
  const slots = slotOptions.filter(({ slotDate, slotInDay }) => !isSlotInPast(slotDate, slotInDay));
  const [parts, write] = useSketch(sketch);
  const values = parts?.[part] ?? {
    slot: (slots.length === 1 && slots[0]) || null,
    slotStartTime: null,
    slotEndTime: null,
  };

  return {
    slots,
    values,
    /** A slot that an edit has taken away is no longer chosen. */
    chosen: slots.find(slot => values.slot && isSameSlot(slot, values.slot)),
    change: (next: AcceptanceValues) => write({ ...parts, [part]: next }),
  };
};

const AcceptanceForm = ({ part, question, timeTitle, timeNote, onSkip, ...props }: Props & Wording) => {
  const { slots, values, chosen, change } = useChoice(props.sketch, part, props.slotOptions);
  const { answer, messages } = checkAcceptance(slots, values);
  const scroll = useRef<KeyboardAwareScrollViewRef>(null);

  // On a small screen the times, and what is wrong with them, lie beyond the edge.
  const showTimes = () => scroll.current?.scrollToEnd();

  const submit = () => {
    // The start may have passed while the form stood open; drawing it anew then says so.
    const checked = checkAcceptance(slots, values).answer;
    if (checked) props.onSubmit(checked);
    else change({ ...values });
  };

  const footer = (
    <>
      <Button.Primary label={props.submitLabel} disabled={!answer} onPress={submit} />
      {onSkip && (
        <Button.Primary
          type={EPrimaryButtonType.FLAT}
          variant={EPrimaryButtonVariant.TRANSPARENT}
          label="No swap needed this time"
          onPress={onSkip}
        />
      )}
    </>
  );

  return (
    <CareStep
      title={props.pageTitle}
      backIcon={props.backIcon}
      onBackPressed={props.onBackPressed}
      onClose={props.onClose}
      footer={footer}
      scrollRef={scroll}
    >
      <TextLine.Html text={`You will be <h>${part}</h>...`} baseStyle={Theme.typography.header2} />
      <EventPreviewCard data={props.getAvailability({ ...values, slot: chosen ?? null })} />
      <StepHeading text={question} />
      <View role="radiogroup" aria-label={question} style={styles.list}>
        {slots.map(slot => (
          <BaseButton.TouchableOpacity
            key={slot.id}
            accessibilityRole="radio"
            aria-checked={slot === chosen}
            useThrottling={false}
            onPress={() => {
              if (slot !== chosen) change(withSlot(values, slot));
              showTimes();
            }}
            style={[styles.slot, slot === chosen && styles.chosen]}
          >
            <Text variant="defaultEmphasized" text={formatSlot(slot)} />
          </BaseButton.TouchableOpacity>
        ))}
        {slots.length === 0 && (
          <Text variant="default" color="lightBrown" text="All of these times have passed." />
        )}
      </View>
      <View style={[styles.list, !chosen && styles.waiting]}>
        <StepHeading text={timeTitle} />
        {!!timeNote && <Text variant="smallMedium" color="lightBrown" text={timeNote} />}
        <TimeFields
          // Fresh wheels fill the fields again.
          key={values.slot && formatSlot(values.slot)}
          slotStartTime={values.slotStartTime}
          slotEndTime={values.slotEndTime}
          suggestedStart={suggestStart(chosen)}
          disabled={!chosen}
          onChange={(name, time) => change(withTime(values, name, time))}
        />
        {messages.map(message => (
          <LiveText
            key={message}
            variant="smallMedium"
            color="lightRed"
            onLayout={showTimes}
            text={message}
          />
        ))}
      </View>
    </CareStep>
  );
};

/** The family that says yes will host. */
export const BaseRequestAcceptance = (props: Props) => (
  <AcceptanceForm {...props} part="giving" question="When will you host?" timeTitle="Set a time" />
);

/** Its children will be cared for by the tool's creator, who has the last word on the time. */
export const BaseOfferAcceptance = ({ creator, ...props }: Props & { creator?: KnownUser }) => (
  <AcceptanceForm
    {...props}
    part="getting"
    question="When do you want care?"
    timeTitle="Suggest a time"
    timeNote={creator && `To be confirmed by ${creator.familyName}`}
  />
);

const styles = StyleSheet.create({
  list: { gap: Theme.spacing(1) },
  slot: {
    alignItems: 'center',
    padding: Theme.spacing(1.25),
    borderWidth: 2,
    borderColor: white,
    borderRadius: Theme.spacing(2),
    backgroundColor: white,
  },
  chosen: { borderColor: lightOrange },
  waiting: { opacity: 0.3 },
});
