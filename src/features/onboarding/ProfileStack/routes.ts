import { useNavigation } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';

import type { RouteConstants } from '../../../constants';
import type { RouteParams } from '../../../routing';

type Auth = typeof RouteConstants.auth;

type PlainStep = Auth[
  | 'JOIN_TANDREL'
  | 'CONFIRM_COMMUNITY'
  | 'CONFIRM_ADDITIONAL_NUMBER'
  | 'WRONG_ADDITIONAL_PHONE_NUMBER'
  | 'CONFIRM_EMAIL'
  | 'SET_PROFILE_PHOTO'
  | 'SET_CHILD_NAME'
  | 'ADD_FAMILY_MEMBERS'
  | 'FAMILY_MEMBERS_ACCESS'
  | 'FAMILY_MEMBERS_PHONE_NUMBERS'
  | 'SURVEY'
  | 'ONBOARDING_COMMUNITY_PREVIEW'
  | 'AI_BUDDY_WELCOME'];

export type ProfileRouteParams = Record<PlainStep, undefined> &
  Pick<RouteParams, Auth['ACCOUNT_SETUP_INFORMATION' | 'SET_PROFILE_NAME']>;

export const useProfileNavigation = () => useNavigation<NativeStackNavigationProp<ProfileRouteParams>>();
