import { useNavigation, useRoute, type RouteProp } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';

import type { RouteConstants, StructuredDirectoryType } from '../../../constants';
import type { RouteParams } from '../../../routing';
import type { Community } from '../../../store/model';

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
  Pick<RouteParams, Auth['ACCOUNT_SETUP_INFORMATION' | 'SET_PROFILE_NAME']> & {
    [RouteConstants.auth.ONBOARDING_COMMUNITY_STRUCTURE]: {
      name: string;
      note: string;
      type: StructuredDirectoryType;
      zipcode: string;
    };
    [RouteConstants.auth.BECOME_AI_BUDDY]: {
      /** The tree to create, its root first. */
      communityStructureAsArray: Community[];
      communityMemberships: Community[];
      zipcode: string;
    };
  };

export const useProfileNavigation = () => useNavigation<NativeStackNavigationProp<ProfileRouteParams>>();

/** The parameters of the step that calls, which names its own route. */
export const useProfileParams = <Name extends keyof ProfileRouteParams>(_name: Name) =>
  useRoute<RouteProp<ProfileRouteParams, Name>>().params as ProfileRouteParams[Name];
