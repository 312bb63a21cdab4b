import { useNavigation } from '@react-navigation/native';

import { RouteConstants } from '../../../constants';
import { useAppSelector } from '../../../store';
import { select } from '../../../store/selectors';
import { Action, Or } from '../ProfileStack/Action';
import { SetUpLayout } from '../ProfileStack/SetUpLayout';
import { openTabs } from '../ProfileStack/useFinishOnboarding';
import { JoiningCard } from './JoiningCard';

const { CONFIRM_COMMUNITY, CONFIRM_EMAIL, ONBOARDING_COMMUNITY_PREVIEW } = RouteConstants.auth;

/** Greets a family that belongs to no community, new or not. */
export const JoinTandrelScreen = () => {
  const navigation = useNavigation();
  const { hasOnboarded } = useAppSelector(select.userFlags.data);

  return (
    <SetUpLayout title="Create your family account" hideBackButton>
      <JoiningCard onJoined={() => (hasOnboarded ? openTabs() : navigation.navigate(CONFIRM_COMMUNITY))} />
      <Or />
      <Action
        title="I’m creating a new community"
        description="We’ll walk you through setting it up... it’ll take just a few minutes."
        action="Create a new community"
        actionCallback={() =>
          navigation.navigate(hasOnboarded ? ONBOARDING_COMMUNITY_PREVIEW : CONFIRM_EMAIL)
        }
      />
    </SetUpLayout>
  );
};
