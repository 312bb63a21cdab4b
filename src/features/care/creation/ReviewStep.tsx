import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';

import { Button, NUXBullets } from '../../../components';
import { SwapType } from '../../../constants';
import type { ScreenNavigation } from '../../../routing';
import { useAppDispatch, useAppSelector, useParameterizedSelector, useSaving } from '../../../store';
import { select } from '../../../store/selectors';
import { Theme } from '../../../theme';
import { CareStep } from '../CareStep';
import { StepHeading } from '../StepHeading';
import { WarmTitle } from '../WarmTitle';
import { DraftCard } from './DraftCard';
import { useLaterStep, type StepProps } from './useStep';

export const ReviewStep = (step: StepProps) => {
  const { flow, draft, isEditFlow } = step;
  const { kind } = flow;
  const dispatch = useAppDispatch();
  const navigation = useNavigation<ScreenNavigation>();
  const { saveUnderSpinner } = useSaving();
  const { shouldRender, frame } = useLaterStep(step);
  const parentChat = useParameterizedSelector(select.groupChats.normalizedById, draft.parentGroupChat);
  const isHintDue = useAppSelector(flow.isHintDue);

  const save = async () => {
    const body = { slotOptions: [], ...draft };

    if (body.id === undefined) {
      dispatch(flow.countHint());
      await dispatch(kind.create(body));
      return frame.onClose();
    }
    await dispatch(kind.update(body.id, body));
    if (kind.swapType === SwapType.CARE_SWAP) return frame.onClose();
    const chat = kind.chatOf(body.id);
    navigation.navigate(chat.name, chat.params);
  };

  const share = () => parentChat && saveUnderSpinner(save);

  if (!shouldRender) return null;

  return (
    <CareStep {...frame} footer={<Button.Primary label="Share" onPress={share} />}>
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
