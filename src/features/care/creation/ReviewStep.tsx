import { StyleSheet, View } from 'react-native';

import { Button, NUXBullets } from '../../../components';
import { SwapType } from '../../../constants';
import { chatScreen, openChat } from '../../../routing';
import { createOnce } from '../../../services';
import { useAppDispatch, useAppSelector, useSaving } from '../../../store';
import { Theme } from '../../../theme';
import { ChatType } from '../../../types';
import { CareStep, useWayBack } from '../CareStep';
import { StepHeading } from '../StepHeading';
import { WarmTitle } from '../WarmTitle';
import { DraftCard } from './DraftCard';
import type { StepProps } from './useStep';

export const ReviewStep = (step: StepProps) => {
  const { flow, sketch, draft, changeStored, isEditFlow, shouldRender, frame } = step;
  const { kind } = flow;
  const dispatch = useAppDispatch();
  const { saveUnderSpinner } = useSaving();
  const wayBack = useWayBack();
  const isHintDue = useAppSelector(flow.isHintDue);

  const share = async () => {
    if (draft.id === undefined) {
      dispatch(flow.countHint());
      await createOnce(sketch, draft, {
        create: (first, key) => dispatch(kind.create(first, key)),
        correct: ({ id }, changed) => dispatch(kind.update(id, () => ({ ...changed, id }))),
      });
      frame.onClose();
      // It may have left its place beneath the form meanwhile.
      if (draft.parentGroupChat) openChat(chatScreen[ChatType.DEFAULT](draft.parentGroupChat));
      return;
    }
    await dispatch(kind.update(draft.id, changeStored));
    frame.onClose();
    if (kind.swapType !== SwapType.CARE_SWAP) openChat(kind.chatOf(draft.id));
  };

  if (!shouldRender) return null;

  return (
    <CareStep
      {...frame}
      {...wayBack}
      footer={<Button.Primary label="Share" onPress={() => saveUnderSpinner(share)} />}
    >
      <StepHeading text="Does this look right?" />
      <DraftCard swapType={kind.swapType} draft={draft} />
      {isHintDue && !isEditFlow && (
        // Scrolls with the card: on a small screen it would leave no room for it.
        <View style={styles.next}>
          <WarmTitle text="What will happen next?" />
          <NUXBullets bullets={flow.whatHappensNext} />
        </View>
      )}
    </CareStep>
  );
};

const styles = StyleSheet.create({
  next: {
    gap: Theme.spacing(1.5),
    marginTop: 'auto',
    padding: Theme.spacing(2),
    borderRadius: Theme.spacing(2),
    backgroundColor: Theme.palette.color.white,
  },
});
