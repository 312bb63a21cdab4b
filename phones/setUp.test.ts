import { CommonActions } from '@react-navigation/native';

import { EDirectoryType, FamilyMemberType, RouteConstants } from '../src/constants';
import { navigationRef } from '../src/routing';
import { store } from '../src/store';
import { OnboardingActions } from '../src/store/slices';
import { visitAll } from './visits';

const { auth } = RouteConstants;

const step = (name: string, params?: object) => () =>
  navigationRef.dispatch(CommonActions.navigate(name, params));

const askForANumber = () => {
  const member = { key: 'new', type: FamilyMemberType.ADULT, name: 'Ilona', selected: true };
  store.dispatch(OnboardingActions.appendFamilyMember({ member }));
  step(auth.FAMILY_MEMBERS_PHONE_NUMBERS)();
};

visitAll('(200) 300-0041', RouteConstants.auth.CONFIRM_COMMUNITY, [
  ['the choice of joining or creating', step(auth.JOIN_TANDREL), 'Join existing community'],
  ['the e-mail step', step(auth.CONFIRM_EMAIL), /For updates on timely activity/],
  ['the first community’s kind', step(auth.ONBOARDING_COMMUNITY_PREVIEW), 'Friend group'],
  [
    'the first community’s class',
    step(auth.ONBOARDING_COMMUNITY_STRUCTURE, {
      name: 'Oak',
      note: '',
      type: EDirectoryType.ELEMENTARY,
      zipcode: '97205',
    }),
    'Select a grade...',
  ],
  ['the additional number', step(auth.CONFIRM_ADDITIONAL_NUMBER), 'Looks good!'],
  ['the wrong number', step(auth.WRONG_ADDITIONAL_PHONE_NUMBER), 'Disconnect number'],
  ['the account set-up', step(auth.ACCOUNT_SETUP_INFORMATION), /set toggle to on/],
  ['the family name', step(auth.SET_PROFILE_NAME), /Create a profile name/],
  ['the family photo', step(auth.SET_PROFILE_PHOTO), 'Tandrel loves candids!'],
  ['the first child', step(auth.SET_CHILD_NAME), 'Child’s first name'],
  ['the further members', step(auth.ADD_FAMILY_MEMBERS), 'Add your children'],
  ['the choice of who may sign in', step(auth.FAMILY_MEMBERS_ACCESS), 'Peter'],
  ['their numbers', askForANumber, "Ilona's number"],
  ['the survey', step(auth.SURVEY), /Last step!/],
  ['the welcome of a Quillet buddy', step(auth.AI_BUDDY_WELCOME), /Heads up/],
]);
