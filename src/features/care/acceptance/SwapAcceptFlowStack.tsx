import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { StyleSheet, View } from 'react-native';

import { Button, Text } from '../../../components';
import { RouteConstants } from '../../../constants';
import { createAppNativeStack, useCloseFlow, useGuard, type SwapAcceptanceParams } from '../../../routing';
import { useAppDispatch, useAppSelector, useParameterizedSelector, useSaving } from '../../../store';
import { CareSwapAction } from '../../../store/actions';
import {
  extractOfferFromSwap,
  extractRequestFromSwap,
  splitSwapSlots,
  type CareChoice,
} from '../../../store/model';
import { select } from '../../../store/selectors';
import { Theme } from '../../../theme';
import { EventPreviewCard } from '../../get-togethers';
import { careSwapKind } from '../careKinds';
import { CareStep, useWayBack } from '../CareStep';
import { flowOptions } from '../flowOptions';
import { StepHeading } from '../StepHeading';
import { acceptanceOf, BaseOfferAcceptance, BaseRequestAcceptance } from './AcceptanceForm';
import { acceptOnce } from './acceptOnce';
import { previewGetting, previewGiving } from './previews';

const { CARE_SWAP_GIVE, CARE_SWAP_RECEIVE, CARE_SWAP_REVIEW } = RouteConstants.private;

const TITLE = 'Accept swap';

type StepProps<Name extends keyof SwapAcceptanceParams> = NativeStackScreenProps<SwapAcceptanceParams, Name>;

/** Every step leaves when the swap is deleted. */
const useStep = (careSwapId: number) => {
  const self = useAppSelector(select.selfUser.data);
  const swap = useParameterizedSelector(select.careSwaps.byId, careSwapId);
  const sketch = acceptanceOf(careSwapKind.name, careSwapId);
  const closeFlow = useCloseFlow(sketch);
  useGuard(swap);

  return { self, swap, sketch, closeFlow };
};

const CareSwapGive = ({ navigation, route }: StepProps<typeof CARE_SWAP_GIVE>) => {
  const { careSwapId } = route.params;
  const { self, swap, sketch, closeFlow } = useStep(careSwapId);
  if (!swap) return null;
  const request = extractRequestFromSwap(swap);

  return (
    <BaseRequestAcceptance
      sketch={sketch}
      pageTitle={TITLE}
      submitLabel="Next"
      slotOptions={request.slotOptions}
      getAvailability={values => previewGiving(request, self, values)}
      onSubmit={data => navigation.navigate(CARE_SWAP_RECEIVE, { careSwapId, data })}
      onClose={closeFlow}
    />
  );
};

const CareSwapReceive = ({ navigation, route }: StepProps<typeof CARE_SWAP_RECEIVE>) => {
  const { careSwapId, data: requestData } = route.params;
  const wayBack = useWayBack();
  const { self, swap, sketch, closeFlow } = useStep(careSwapId);
  if (!swap) return null;

  const review = (offerData: CareChoice | null) =>
    navigation.navigate(CARE_SWAP_REVIEW, { careSwapId, data: { requestData, offerData } });

  return (
    <BaseOfferAcceptance
      sketch={sketch}
      pageTitle={TITLE}
      submitLabel="Review"
      slotOptions={splitSwapSlots(swap.slotOptions).offerSlots}
      creator={swap.creator}
      getAvailability={values => previewGetting(extractOfferFromSwap(swap), self, values)}
      onSubmit={review}
      onSkip={() => review(null)}
      onClose={closeFlow}
      {...wayBack}
    />
  );
};

const CareSwapReviewPage = ({ route }: StepProps<typeof CARE_SWAP_REVIEW>) => {
  const { careSwapId, data } = route.params;
  const { requestData, offerData } = data;
  const dispatch = useAppDispatch();
  const wayBack = useWayBack();
  const { saveUnderSpinner } = useSaving();
  const { self, swap, sketch, closeFlow } = useStep(careSwapId);
  if (!swap) return null;

  const accept = () =>
    saveUnderSpinner(async () => {
      await dispatch(
        acceptOnce(sketch, data, (answer, key) =>
          CareSwapAction.fulfillCareSwap(careSwapId, answer.requestData, answer.offerData, key),
        ),
      );
      closeFlow();
    });

  return (
    <CareStep
      title={TITLE}
      {...wayBack}
      onClose={closeFlow}
      footer={<Button.Primary label="Accept" onPress={accept} />}
    >
      <StepHeading text="Does this look right ?" />
      <EventPreviewCard data={previewGiving(extractRequestFromSwap(swap), self, requestData)} />
      {offerData && <EventPreviewCard data={previewGetting(extractOfferFromSwap(swap), self, offerData)} />}
      <View style={styles.thanks}>
        <Text aria-hidden variant="header1" text="💞💪🏾" />
        <Text variant="defaultEmphasized" style={styles.line}>
          Giving and asking for help makes communities stronger
        </Text>
        <Text variant="smallMedium" style={styles.line}>
          Thank you for making life easier for other parents!
        </Text>
      </View>
    </CareStep>
  );
};

const Stack = createAppNativeStack<SwapAcceptanceParams>();

/** When to give care, when to get it, and one last look. Only the last step sends anything. */
export const SwapAcceptFlowStack = () => (
  <Stack.Navigator screenOptions={flowOptions}>
    <Stack.Screen name={CARE_SWAP_GIVE} component={CareSwapGive} />
    <Stack.Screen name={CARE_SWAP_RECEIVE} component={CareSwapReceive} />
    <Stack.Screen name={CARE_SWAP_REVIEW} component={CareSwapReviewPage} />
  </Stack.Navigator>
);

const styles = StyleSheet.create({
  thanks: { alignItems: 'center', gap: Theme.spacing(1), marginTop: Theme.spacing(1) },
  line: { textAlign: 'center' },
});
