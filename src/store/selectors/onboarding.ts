import { FamilyMemberType } from '../../constants';
import type { RootState } from '../types';
import { createSelector } from './createSelector';

export const selectFamilyMembers = (state: RootState) => state.onboarding.familyMembers;

/** Saved members first, by id, since their keys are numbers; then the new ones in the order they were added. */
export const selectFamilyMembersAsArray = createSelector([selectFamilyMembers], members =>
  Object.values(members),
);

export const selectAdultFamilyMembersAsArray = createSelector([selectFamilyMembersAsArray], members =>
  members.filter(({ type }) => type === FamilyMemberType.ADULT),
);

export const selectAdultFamilyMembersWithNamesAsArray = createSelector(
  [selectAdultFamilyMembersAsArray],
  adults => adults.filter(({ name, id }) => name && id),
);

export const selectChildFamilyMembersAsArray = createSelector([selectFamilyMembersAsArray], members =>
  members.filter(({ type }) => type === FamilyMemberType.CHILD),
);

export const selectSelectedFamilyMembersWithoutApprovedPhoneAsArray = createSelector(
  [selectFamilyMembersAsArray],
  members => members.filter(({ selected, approvedPhone }) => selected && !approvedPhone),
);
