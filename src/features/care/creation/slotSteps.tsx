import { useEffect, type ComponentProps, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Button, LiveText, TextLine } from '../../../components';
import { AppConstants, RouteConstants, SwapType } from '../../../constants';
import { TimeHook, useDismissableNux } from '../../../hooks';
import { useCancelOnBack } from '../../../routing';
import { useAppSelector } from '../../../store';
import { formatSlot, isSlotInPast, splitSwapSlots } from '../../../store/model';
import { Theme } from '../../../theme';
import type { SlotOption } from '../../../types';
import { CareStep, useWayBack } from '../CareStep';
import { Form } from '../SlotSelection/SlotSelectionForm';
import { StepHeading } from '../StepHeading';
import { CareOnboardingNUX } from './CareOnboardingNUX';
import type { StepProps } from './useStep';

const MAX_PICKS = 3;
const allPassed = 'These times have passed. Please choose another.';

type Props = Omit<ComponentProps<typeof CareStep>, 'footer' | 'children'> & {
  heading: { title: string } | { titleComponent: ReactNode };
  picks: readonly SlotOption[];
  onChange: (picks: SlotOption[]) => void;
  onNext: () => void;
};

const SlotStep = ({ heading, picks, onChange, onNext, ...frame }: Props) => {
  const hasNoneToCome = TimeHook.useByClock(() =>
    picks.every(({ slotDate, slotInDay }) => isSlotInPast(slotDate, slotInDay)),
  );

  return (
    <CareStep
      {...frame}
      footer={
        <>
          {hasNoneToCome && picks.length > 0 && (
            <LiveText variant="smallMedium" color="lightRed" style={styles.note} text={allPassed} />
          )}
          <Button.Primary label="Next" disabled={hasNoneToCome} onPress={onNext} />
        </>
      }
    >
      <Form.SlotSelection
        {...heading}
        value={picks}
        onChange={onChange}
        optionCount={MAX_PICKS}
        days={AppConstants.form.SLOT_SELECTION_DAYS}
      />
    </CareStep>
  );
};

/** Begins a new tool, or the edit of a stored one. In a swap it asks when care is needed. */
export const FirstSlotStep = (step: StepProps) => {
  const { flow, sketch, draft, update, isEditFlow, openNext, shouldRender, frame } = step;
  const { swapType } = flow.kind;
  const { shouldShowNux, dismissNux } = useDismissableNux(useAppSelector(flow.isHintDue) && !isEditFlow);
  useCancelOnBack(frame.onClose, isEditFlow);
  const isSwap = swapType === SwapType.CARE_SWAP;

  // It lies beneath the other steps, and so goes only with the whole flow.
  useEffect(() => () => sketch.leave(), [sketch]);

  if (!shouldRender) return null;

  return (
    <>
      <SlotStep
        {...frame}
        heading={{ title: flow.slotQuestion }}
        picks={isSwap ? splitSwapSlots(draft.slotOptions).requestSlots : draft.slotOptions}
        onChange={slots => update({ slots })}
        onNext={() => openNext(flow.afterSlots)}
      />
      <CareOnboardingNUX swapType={swapType} isVisible={shouldShowNux} onDismiss={dismissNux} />
    </>
  );
};

/** Asks when the care of a swap is given in return. */
export const SwapOfferSlotStep = (step: StepProps) => {
  const { draft, update, openNext, shouldRender, frame } = step;
  const wayBack = useWayBack();
  const { requestSlots, offerSlots } = splitSwapSlots(draft.slotOptions);
  const needs = requestSlots.map(slot => `\n<h>${formatSlot(slot)}</h>`).join(' or ');

  if (!shouldRender) return null;

  const titleComponent = (
    <View style={styles.heading}>
      <TextLine.Html text={`You need help with care on ${needs}`} baseStyle={Theme.typography.default} />
      <StepHeading text="When can you return the favor?" />
    </View>
  );

  return (
    <SlotStep
      {...frame}
      {...wayBack}
      heading={{ titleComponent }}
      picks={offerSlots}
      onChange={returnSlots => update({ returnSlots })}
      onNext={() => openNext(RouteConstants.private.CARE_SWAP_DETAILS)}
    />
  );
};

const styles = StyleSheet.create({ heading: { gap: Theme.spacing(1.5) }, note: { textAlign: 'center' } });
