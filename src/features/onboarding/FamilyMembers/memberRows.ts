import type { ValidationError } from 'yup';

import { FamilyMemberType } from '../../../constants';
import { createOnce, type NewFamilyMember } from '../../../services';
import type { AppThunk } from '../../../store';
import { FamilyMemberAction, UserAction } from '../../../store/actions';
import { newUuid } from '../../../store/model';
import { select, selectFamilyMembers, selectFamilyMembersAsArray } from '../../../store/selectors';
import { OnboardingActions, type TemporaryFamilyMember as Row } from '../../../store/slices';
import type { FamilyMember } from '../../../types';
import { sketchesBy, TextUtil } from '../../../utils';
import { addFamilyMemberInputValidationSchema } from '../../../validation';
import { saveMember } from '../../profile/forms/saveMember';
import { isNewPhoto } from '../../profile/photos/EarlyUpload';
import { settleAll } from './settleAll';

const hasName = ({ name }: Row) => !!name?.trim();

const isNew = (row: Row) => !row.id && hasName(row);

const memberOf = sketchesBy<[row: string], { name?: string; photoFilename?: string }>();

/** A stored name that is left alone blocks nothing. */
const nameErrorOf = (name = '', storedName?: string) => {
  if (name === '' || name === storedName) return '';
  try {
    addFamilyMemberInputValidationSchema.validateSync({ name });
    return '';
  } catch (error) {
    return (error as ValidationError).message;
  }
};

/** Does nothing for a row that is gone, which the slice would bring back. */
export const patchRow =
  (key: string, patchOf: (row: Row) => Omit<Row, 'key'> | undefined): AppThunk =>
  (dispatch, getState) => {
    const row = selectFamilyMembers(getState())[key];
    const changes = row && patchOf(row);
    if (changes) dispatch(OnboardingActions.patchFamilyMember({ member: { ...changes, key } }));
  };

/** Whom the other parent has added since this one had a place to type the same name. */
export const findSamePerson = (members: FamilyMember[], { type, name = '', others = [] }: Partial<Row>) =>
  members.find(
    member =>
      member.type === type &&
      !others.includes(member.id) &&
      TextUtil.toSearchable(member.name.trim()) === TextUtil.toSearchable(name.trim()),
  );

/** Gives each stored member a row. What was typed or picked and is not saved yet stays. */
export const seedStoredMembers = (): AppThunk => (dispatch, getState) => {
  const stored = select.selfUser.members(getState());

  for (const { key, photoUrl, ...row } of selectFamilyMembersAsArray(getState()).filter(isNew)) {
    const member = findSamePerson(stored, row);
    if (!member) continue;
    dispatch(OnboardingActions.removeFamilyMember({ member: { key } }));
    if (isNewPhoto(photoUrl))
      dispatch(OnboardingActions.patchFamilyMember({ member: { key: String(member.id), photoUrl } }));
    dispatch(offerEmptyRow(member.type));
  }

  const rows = selectFamilyMembers(getState());

  for (const member of Object.values(rows)) {
    const hasLeft = member.id && !stored.some(({ id }) => id === member.id);
    if (hasLeft) dispatch(OnboardingActions.removeFamilyMember({ member }));
  }

  const members = stored.map((member): Row => {
    const row = rows[member.id];

    return {
      ...member,
      key: String(member.id),
      ...(row?.isDirty && { name: row.name }),
      ...(isNewPhoto(row?.photoUrl) && { photoUrl: row.photoUrl }),
    };
  });
  dispatch(OnboardingActions.setAndMergeFamilyMembersByKey({ members }));
};

/** Until its save is answered, a new member would stand in the list twice: as typed and as stored. */
export const followStoredMembers = (): AppThunk => (dispatch, getState) => {
  const rows = selectFamilyMembersAsArray(getState());
  if (!rows.some(row => isNew(row) && memberOf(row.key).isUnanswered())) dispatch(seedStoredMembers());
};

/** Opens an empty row under a list whose last row is taken. */
export const offerEmptyRow =
  (type: FamilyMemberType): AppThunk =>
  (dispatch, getState) => {
    const last = selectFamilyMembersAsArray(getState()).findLast(row => row.type === type);
    if (last && !last.id && !hasName(last)) return;

    const key = `${newUuid()}-${type}-placeholder`;
    const others = select.selfUser.members(getState()).map(({ id }) => id);
    dispatch(OnboardingActions.appendFamilyMember({ member: { key, type, name: '', others } }));
  };

export const renameRow =
  (key: string, name: string): AppThunk =>
  (dispatch, getState) =>
    dispatch(
      patchRow(key, ({ id }) => {
        const storedName = select.familyMembers.byId(getState(), id)?.name;

        // What went out without an answer may have to be taken back.
        const isDirty = name !== storedName || memberOf(key).isUnanswered();

        return { name, error: nameErrorOf(name, storedName), isDirty };
      }),
    );

export const leaveRow =
  (key: string): AppThunk =>
  (dispatch, getState) => {
    const type = selectFamilyMembers(getState())[key]?.type;
    if (type) dispatch(offerEmptyRow(type));
  };

/** On arrival the stored names count again, since an earlier step may have changed one. */
export const beginVisit = (): AppThunk => (dispatch, getState) => {
  for (const { id, name } of select.selfUser.members(getState())) {
    dispatch(patchRow(String(id), () => ({ name, error: '', isDirty: false })));
  }
  dispatch(seedStoredMembers());
  dispatch(offerEmptyRow(FamilyMemberType.CHILD));
  dispatch(offerEmptyRow(FamilyMemberType.ADULT));
};

export const canBeSaved = (rows: Row[]) => rows.every(({ id, name, error }) => !error && (!id || name));

export const hasAdultWithoutPhone = (rows: Row[]) =>
  rows.some(row => row.type === FamilyMemberType.ADULT && hasName(row) && !row.approvedPhone);

/** The stored member then takes the row's place, whatever becomes of the others. */
const createMember =
  (key: string, body: NewFamilyMember): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const sketch = memberOf(key);
    const made = await createOnce(sketch, body, {
      create: (first, requestKey) => dispatch(FamilyMemberAction.addFamilyMember(first, requestKey)),
      correct: ({ id }, changed) => dispatch(FamilyMemberAction.updateMemberInfo(id, changed)),
    });
    const member = select.familyMembers.byId(getState(), made.id) ?? made;

    sketch.end();
    dispatch(OnboardingActions.removeFamilyMember({ member: { key } }));
    dispatch(
      OnboardingActions.setAndMergeFamilyMembersByKey({ members: [{ ...member, key: String(made.id) }] }),
    );
  };

/** Photos first, then the changed members, then the new ones in their order. A failure leaves the other rows. */
export const saveRows =
  (fileNameOf: (uri: string) => Promise<string> | undefined): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    if (selectFamilyMembersAsArray(getState()).some(isNew)) {
      await dispatch(UserAction.fetchMyUserInfo());
      dispatch(seedStoredMembers());
    }
    const unsaved = selectFamilyMembersAsArray(getState()).filter(row =>
      row.id ? row.isDirty || isNewPhoto(row.photoUrl) : isNew(row),
    );
    const writes = await Promise.all(
      unsaved.map(async ({ id, key, name, type = FamilyMemberType.ADULT, photoUrl }) => {
        const photo = isNewPhoto(photoUrl) && { photoFilename: await fileNameOf(photoUrl) };

        return { id, key, type, values: { name, ...photo } };
      }),
    );

    await settleAll(
      writes.flatMap(({ id, key, values }) => {
        const member = select.familyMembers.byId(getState(), id);
        const form = { stored: { name: member?.name }, bodyOf: (typed: typeof values) => typed };

        return member ? dispatch(saveMember(memberOf(key), member, values, form)) : [];
      }),
    );
    for (const { id, key, type, values } of writes) {
      if (!id) await dispatch(createMember(key, { type, ...values }));
    }

    // The stored members take the place of all that was typed and picked.
    for (const { key } of unsaved) {
      dispatch(patchRow(key, () => ({ isDirty: false, photoUrl: undefined, photoFilename: undefined })));
    }
    dispatch(OnboardingActions.clearTemporaryMembers());
    dispatch(beginVisit());
  };
