import { useNavigation } from '@react-navigation/native';
import { StyleSheet } from 'react-native';

import { Button, Layout, Text } from '../../../components';
import { RouteConstants } from '../../../constants';
import { useSketch } from '../../../hooks';
import { createOnce } from '../../../services';
import { useAppDispatch, useAppSelector, type RootState, useSaving } from '../../../store';
import { FEEDBACK_TYPE, FeedbackAction } from '../../../store/actions';
import { isAIBuddyUser } from '../../../store/model';
import { select } from '../../../store/selectors';
import { Theme } from '../../../theme';
import { EUserDataSource } from '../../../types';
import { Sketch } from '../../../utils';
import { messageOfAnswer } from '../ProfileStack/messageOfAnswer';
import { SetUpLayout } from '../ProfileStack/SetUpLayout';
import { Note } from '../ProfileStack/texts';
import { useFinishOnboarding } from '../ProfileStack/useFinishOnboarding';
import { surveyOptions, textOf, type SurveyOption } from './surveyOptions';

const sketch = new Sketch<SurveyOption[]>();

/** A Quillet buddy is still to be told so, unless the role came with setting up the community. */
const selectIsLastStep = (state: RootState) => {
  const user = select.selfUser.data(state);

  return (
    user.dataSource === EUserDataSource.NEW_DIRECTORY_CREATION ||
    !isAIBuddyUser(user, select.userFlags.data(state))
  );
};

export const SurveyScreen = () => {
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const { saveUnderSpinner } = useSaving(messageOfAnswer);
  const finishOnboarding = useFinishOnboarding();
  const isLastStep = useAppSelector(selectIsLastStep);
  /** In the order of ticking. */
  const [ticked = [], setTicked] = useSketch(sketch);

  const tick = (option: SurveyOption, isTicked: boolean) =>
    setTicked(isTicked ? [...ticked, option] : ticked.filter(other => other !== option));

  const send = async () => {
    const isSent = await saveUnderSpinner(async () => {
      await createOnce(sketch, ticked.map(textOf).join(';'), {
        create: (answer, key) =>
          dispatch(FeedbackAction.sendFeedback(answer, FEEDBACK_TYPE.ONBOARDING_SURVEY, key)),
      });
      if (isLastStep) await finishOnboarding();
    });
    if (isSent && !isLastStep) navigation.navigate(RouteConstants.auth.AI_BUDDY_WELCOME);
  };

  return (
    <SetUpLayout
      button={{ label: isLastStep ? 'Finish' : 'Next', disabled: ticked.length === 0, onPress: send }}
      aboveButton={
        <Note isCentered text="This info is just for Tandrel, and won’t be shown on your profile" />
      }
    >
      <Text variant="header2" weight="Bold">
        Last step! What type of community member are you?{' '}
        <Text weight="Regular">(select all that apply)</Text>
      </Text>
      {surveyOptions.map(option => (
        <Layout.Row key={option.id} style={styles.option}>
          <Button.Checkbox
            accessibilityLabel={textOf(option)}
            size={28}
            value={ticked.includes(option)}
            onChange={isTicked => tick(option, isTicked)}
          />
          <Text variant="default" style={styles.text}>
            {!!option.type && <Text weight="Bold" text={`${option.type}: `} />}
            {option.description}
          </Text>
        </Layout.Row>
      ))}
    </SetUpLayout>
  );
};

const styles = StyleSheet.create({
  option: { alignItems: 'center', gap: Theme.spacing(1.5) },
  text: { flex: 1 },
});
