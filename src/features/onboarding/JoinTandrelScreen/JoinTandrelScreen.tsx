import { StackActions, useIsFocused, useNavigation, useRoute } from '@react-navigation/native';
import { useEffect } from 'react';

import { RouteConstants } from '../../../constants';
import { useAppState, useDidUpdate } from '../../../hooks';
import { returnToScreen } from '../../../routing';
import { useAppDispatch, useAppSelector } from '../../../store';
import { AppDataAction, reportQuietly } from '../../../store/actions';
import { select } from '../../../store/selectors';
import { Action, Or } from '../ProfileStack/Action';
import { SetUpLayout } from '../ProfileStack/SetUpLayout';
import { openTabs } from '../ProfileStack/useFinishOnboarding';
import { JoiningCard } from './JoiningCard';

const { CONFIRM_COMMUNITY, CONFIRM_EMAIL, ONBOARDING_COMMUNITY_PREVIEW } = RouteConstants.auth;

/** Leaves the screen as soon as the family has a community, by an invite or because a friend has added it. */
const useGoOnWithCommunity = (hasOnboarded: boolean | undefined, hasCommunity: boolean) => {
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const isFocused = useIsFocused();
  const { appState } = useAppState();
  const isInView = isFocused && appState === 'active';

  useEffect(() => {
    // Before the tabs, nothing tells of what friends do.
    if (isInView) dispatch(AppDataAction.fetchAppData()).catch(reportQuietly(dispatch));
  }, [dispatch, isInView]);

  useEffect(() => {
    if (!isFocused || !hasCommunity) return;

    if (hasOnboarded) openTabs().catch(reportQuietly(dispatch));
    else navigation.dispatch(StackActions.replace(CONFIRM_COMMUNITY));
  }, [dispatch, hasCommunity, hasOnboarded, isFocused, navigation]);
};

/** Greets a family that belongs to no community, new or not. */
export const JoinTandrelScreen = () => {
  const navigation = useNavigation();
  const { key } = useRoute();
  const { hasOnboarded } = useAppSelector(select.userFlags.data);
  const hasCommunity = useAppSelector(state => select.selfUser.directories(state).length > 0);
  const link = useAppSelector(select.appState.branchParams);
  useGoOnWithCommunity(hasOnboarded, hasCommunity);

  useDidUpdate(() => {
    // The steps above would create a second time what it offers.
    if (link?.directory_name && !hasCommunity) returnToScreen(key);
  }, [link]);

  return (
    <SetUpLayout title="Create your family account" hideBackButton>
      <JoiningCard />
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
