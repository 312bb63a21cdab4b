/* eslint-disable @typescript-eslint/no-require-imports -- a screen's module is loaded when its route first shows */
import type { ComponentType } from 'react';

import { RouteConstants } from '../../../constants';
import { createAppNativeStack, getScreenComponent, type SetUpRouteParams } from '../../../routing';
import { useAppSelector } from '../../../store';
import { select } from '../../../store/selectors';
import { EUserDataSource } from '../../../types';

const { auth } = RouteConstants;

const screens = {
  [auth.JOIN_TANDREL]: () => require('../JoinTandrelScreen/JoinTandrelScreen').JoinTandrelScreen,
  [auth.CONFIRM_COMMUNITY]: () =>
    require('../ConfirmCommunityScreen/ConfirmCommunityScreen').ConfirmCommunityScreen,
  [auth.CONFIRM_ADDITIONAL_NUMBER]: () =>
    require('../AdditionalNumber/ConfirmAdditionalNumberScreen').ConfirmAdditionalNumberScreen,
  [auth.ACCOUNT_SETUP_INFORMATION]: () =>
    require('../AccountSetupInformationScreen/AccountSetupInformationScreen').AccountSetupInformationScreen,
  [auth.WRONG_ADDITIONAL_PHONE_NUMBER]: () =>
    require('../AdditionalNumber/WrongAdditionalPhoneNumber').WrongAdditionalPhoneNumber,
  [auth.CONFIRM_EMAIL]: () => require('../ConfirmEmailScreen/ConfirmEmailScreen').ConfirmEmailScreen,
  [auth.SET_PROFILE_NAME]: () =>
    require('../ChangeProfileNameScreen/ChangeProfileNameScreen').ChangeProfileNameScreen,
  [auth.SET_PROFILE_PHOTO]: () =>
    require('../ChangeProfilePhotoScreen/ChangeProfilePhotoScreen').ChangeProfilePhotoScreen,
  [auth.SET_CHILD_NAME]: () => require('../SetChildNameScreen/SetChildNameScreen').SetChildNameScreen,
  [auth.ADD_FAMILY_MEMBERS]: () => require('../FamilyMembers/AddFamilyMembersScreen').AddFamilyMembersScreen,
  [auth.FAMILY_MEMBERS_ACCESS]: () =>
    require('../FamilyMembers/FamilyMembersAccessScreen').FamilyMembersAccessScreen,
  [auth.FAMILY_MEMBERS_PHONE_NUMBERS]: () =>
    require('../FamilyMembers/FamilyMembersPhoneNumbersScreen').FamilyMembersPhoneNumbersScreen,
  [auth.SURVEY]: () => require('../SurveyScreen/SurveyScreen').SurveyScreen,
  [auth.AI_BUDDY_WELCOME]: () => require('../AIBuddyWelcomeScreen/AIBuddyWelcomeScreen').AIBuddyWelcomeScreen,
  [auth.ONBOARDING_COMMUNITY_PREVIEW]: () =>
    require('../OnboardingCommunityPreviewScreen/OnboardingCommunityPreviewScreen')
      .OnboardingCommunityPreviewScreen,
  [auth.ONBOARDING_COMMUNITY_STRUCTURE]: () =>
    require('../OnboardingCommunityStructureScreen/OnboardingCommunityStructureScreen')
      .OnboardingCommunityStructureScreen,
  [auth.BECOME_AI_BUDDY]: () => require('../BecomeAIBuddyScreen/BecomeAIBuddyScreen').BecomeAIBuddyScreen,
} satisfies Record<keyof SetUpRouteParams, () => ComponentType>;

const options = { headerShown: false, gestureEnabled: false, animation: 'slide_from_right' } as const;

const Stack = createAppNativeStack<SetUpRouteParams>();

/** What a family goes through between its first sign-in and the tabs. */
export const ProfileStack = () => {
  const hasCommunity = useAppSelector(state => select.selfUser.directories(state).length > 0);
  const hasCreatedCommunity = useAppSelector(
    state => select.selfUser.data(state).dataSource === EUserDataSource.NEW_DIRECTORY_CREATION,
  );

  const initialParams: Partial<SetUpRouteParams> = {
    [auth.ACCOUNT_SETUP_INFORMATION]: hasCreatedCommunity ? { hideBackButton: true } : undefined,
    [auth.SET_PROFILE_NAME]: { onboarding: true },
  };

  return (
    <Stack.Navigator
      initialRouteName={hasCommunity ? auth.CONFIRM_COMMUNITY : auth.JOIN_TANDREL}
      screenOptions={options}
    >
      {(Object.keys(screens) as (keyof typeof screens)[]).map(name => (
        <Stack.Screen
          key={name}
          name={name}
          getComponent={getScreenComponent(screens[name])}
          initialParams={initialParams[name]}
        />
      ))}
    </Stack.Navigator>
  );
};
