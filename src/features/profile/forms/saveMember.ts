import { saveChanges, type FamilyMemberChanges } from '../../../services';
import type { AppThunk } from '../../../store';
import { FamilyMemberAction } from '../../../store/actions';
import type { FamilyMember } from '../../../types';
import type { Sketch, Together } from '../../../utils';

/** Or the record would end up holding both. */
const together: Together<FamilyMemberChanges> = [['foodAllergies', 'noFoodAllergies']];

/** Sends only what was changed of a stored member, so that nothing changed on another phone meanwhile is undone. */
export const saveMember =
  <Values extends object>(
    sketch: Sketch<Partial<Values>>,
    member: FamilyMember,
    values: Values,
    form: { stored: Values; bodyOf: (values: Values) => FamilyMemberChanges },
  ): AppThunk<Promise<FamilyMember>> =>
  async dispatch => {
    const send = (changes: FamilyMemberChanges) =>
      dispatch(FamilyMemberAction.updateMemberInfo(member.id, changes));

    return (await saveChanges(sketch, values, { ...form, together, send })) ?? member;
  };
