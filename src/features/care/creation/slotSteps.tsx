import { useNavigation, useRoute, type RouteProp } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState, type ComponentProps, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Button, TextLine } from '../../../components';
import { AppConstants, RouteConstants, SwapType } from '../../../constants';
import { useDismissableNux } from '../../../hooks';
import { useCloseFlow, useGuard, type ScreenNavigation } from '../../../routing';
import { useAppSelector, useParameterizedSelector } from '../../../store';
import { formatSlot, joinSwapSlots, splitSwapSlots } from '../../../store/model';
import { Theme } from '../../../theme';
import type { SlotOption } from '../../../types';
import { CareStep } from '../CareStep';
import { Form } from '../SlotSelection/SlotSelectionForm';
import { StepHeading } from '../StepHeading';
import type { CareFlow } from './careFlows';
import { CareOnboardingNUX } from './CareOnboardingNUX';
import { useLaterStep, useSwapStep, type StepProps } from './useStep';

const MAX_PICKS = 3;

type FirstStepRoute = RouteProp<
  Record<string, Partial<Record<CareFlow['idParam'] | 'groupChatId', number>> | undefined>
>;

type Props = Omit<ComponentProps<typeof CareStep>, 'footer' | 'children'> & {
  heading: { title: string } | { titleComponent: ReactNode };
  /** The draft's slots of this step. */
  drafted: readonly SlotOption[];
  onNext: (picks: SlotOption[]) => void;
};

/** The slots of an edit arrive after the step has opened. Only their arrival counts, or a last pick that is removed would come back. */
const usePicks = (drafted: readonly SlotOption[]) => {
  const [picks, setPicks] = useState([...drafted]);
  const signature = drafted.map(formatSlot).join();
  const [taken, setTaken] = useState(signature);

  if (signature !== taken) {
    setTaken(signature);
    if (picks.length === 0) setPicks([...drafted]);
  }

  return [picks, setPicks] as const;
};

const SlotStep = ({ heading, drafted, onNext, ...frame }: Props) => {
  const [picks, setPicks] = usePicks(drafted);

  return (
    <CareStep
      {...frame}
      footer={<Button.Primary label="Next" disabled={picks.length === 0} onPress={() => onNext(picks)} />}
    >
      <Form.SlotSelection
        {...heading}
        value={picks}
        onChange={setPicks}
        optionCount={MAX_PICKS}
        days={AppConstants.form.SLOT_SELECTION_DAYS}
      />
    </CareStep>
  );
};

/** Begins a new tool, or the edit of a stored one. In a swap it asks when care is needed. */
export const FirstSlotStep = ({ flow, draft, update }: StepProps) => {
  const { kind, titles } = flow;
  const navigation = useNavigation<ScreenNavigation>();
  const closeFlow = useCloseFlow();
  const { params } = useRoute<FirstStepRoute>();
  const id = params?.[flow.idParam];
  const { shouldRender } = useGuard(useParameterizedSelector(kind.byId, id), !id);
  const { shouldShowNux, dismissNux } = useDismissableNux(useAppSelector(flow.isHintDue) && !id);
  const isSwap = kind.swapType === SwapType.CARE_SWAP;
  const { requestSlots, offerSlots } = splitSwapSlots(draft.slotOptions);

  const beginEdit = useEffectEvent(() => {
    if (id) update({ id });
  });
  useEffect(() => beginEdit(), []);

  const goOn = (picks: SlotOption[]) => {
    update({
      slotOptions: isSwap ? joinSwapSlots(picks, offerSlots) : picks,
      parentGroupChat: params?.groupChatId,
    });
    navigation.navigate(flow.afterSlots);
  };

  if (!shouldRender) return null;

  return (
    <>
      <SlotStep
        title={id ? titles.edit : titles.create}
        onClose={closeFlow}
        heading={{ title: flow.slotQuestion }}
        drafted={isSwap ? requestSlots : (draft.slotOptions ?? [])}
        onNext={goOn}
      />
      <CareOnboardingNUX swapType={kind.swapType} isVisible={shouldShowNux} onDismiss={dismissNux} />
    </>
  );
};

/** Asks when the care of a swap is given in return. */
export const SwapOfferSlotSelection = () => {
  const navigation = useNavigation<ScreenNavigation>();
  const step = useSwapStep();
  const { draft, update } = step;
  const { shouldRender, frame } = useLaterStep(step);
  const { requestSlots, offerSlots } = splitSwapSlots(draft.slotOptions);
  const needs = requestSlots.map(slot => `\n<h>${formatSlot(slot)}</h>`).join(' or ');

  const goOn = (picks: SlotOption[]) => {
    update({ slotOptions: joinSwapSlots(requestSlots, picks) });
    navigation.navigate(RouteConstants.private.CARE_SWAP_DETAILS);
  };

  if (!shouldRender) return null;

  const titleComponent = (
    <View style={styles.heading}>
      <TextLine.Html text={`You need help with care on ${needs}`} baseStyle={Theme.typography.default} />
      <StepHeading text="When can you return the favor?" />
    </View>
  );

  return <SlotStep {...frame} heading={{ titleComponent }} drafted={offerSlots} onNext={goOn} />;
};

const styles = StyleSheet.create({ heading: { gap: Theme.spacing(1.5) } });
