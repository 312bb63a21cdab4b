import type { FamilyMemberChanges } from '../../../services';
import type { AppThunk } from '../../../store';
import { FamilyMemberAction } from '../../../store/actions';
import type { FamilyMember } from '../../../types';
import { ObjectUtil } from '../../../utils';

/** Or the record would end up holding both. */
const together: (keyof FamilyMember)[] = ['foodAllergies', 'noFoodAllergies'];

const changedFields = (body: FamilyMemberChanges, before: FamilyMemberChanges): FamilyMemberChanges => {
  const isChanged = (field: keyof FamilyMemberChanges) => !ObjectUtil.isEqual(body[field], before[field]);
  const linked: string[] = together.some(isChanged) ? together : [];

  return Object.fromEntries(
    Object.entries(body).filter(
      ([field]) => isChanged(field as keyof FamilyMemberChanges) || linked.includes(field),
    ),
  );
};

/** Sends only what was changed of a stored member, so that nothing changed on another phone meanwhile is undone. */
export const saveChanges =
  (
    member: FamilyMember,
    body: FamilyMemberChanges,
    before: FamilyMemberChanges,
  ): AppThunk<Promise<FamilyMember>> =>
  async dispatch => {
    const changes = changedFields(body, before);

    return ObjectUtil.validObject(changes)
      ? dispatch(FamilyMemberAction.updateMemberInfo(member.id, changes))
      : member;
  };
