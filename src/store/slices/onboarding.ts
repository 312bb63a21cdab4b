import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

import type { FamilyMember } from '../../types';
import { ObjectUtil } from '../../utils';
import { plain } from './merging';

/** A family member while the household is being set up. */
export type TemporaryFamilyMember = Partial<FamilyMember> & {
  /** The id as text for a saved member, else a key of the screen's own making. */
  key: string;
  selected?: boolean;
  suggestedApprovedPhone?: string;
  photoFilename?: string;
  isDirty?: boolean;
  error?: string;
  /** Of a new row: the members that the household had when it opened. */
  others?: number[];
};

type OnboardingState = {
  familyMembers: Record<string, TemporaryFamilyMember>;
  isMemberOfMultipleHouseholds: boolean;
};

const initialState: OnboardingState = { familyMembers: {}, isMemberOfMultipleHouseholds: false };

const isRecord = (value: unknown): value is Record<string, unknown> => ObjectUtil.isPlainObject(value);

/** Lays `given` over `stored` at every depth; an absent value leaves what is stored. */
const mergeDeep = (stored: unknown, given: unknown): unknown => {
  if (given === undefined) return stored;
  if (Array.isArray(stored) && Array.isArray(given)) {
    const length = Math.max(stored.length, given.length);
    return Array.from({ length }, (_, index) => mergeDeep(stored[index], given[index]));
  }
  if (isRecord(stored) && isRecord(given)) {
    const merged = { ...stored };
    for (const [key, value] of Object.entries(given)) merged[key] = mergeDeep(stored[key], value);
    return merged;
  }
  return given;
};

export const onboardingSlice = createSlice({
  name: 'onboarding',
  initialState,
  reducers: {
    toggleIsMemberOfMultipleHouseholds: state => {
      state.isMemberOfMultipleHouseholds = !state.isMemberOfMultipleHouseholds;
    },
    setAndMergeFamilyMembersByKey: (
      state,
      { payload }: PayloadAction<{ members: TemporaryFamilyMember[] }>,
    ) => {
      const stored = plain(state).familyMembers;
      for (const member of payload.members) {
        const merged = mergeDeep(stored[member.key], member) as TemporaryFamilyMember;
        if (!ObjectUtil.isEqual(merged, stored[member.key])) state.familyMembers[member.key] = merged;
      }
    },
    appendFamilyMember: (state, { payload }: PayloadAction<{ member: TemporaryFamilyMember }>) => {
      state.familyMembers[payload.member.key] = payload.member;
    },
    patchFamilyMember: (state, { payload }: PayloadAction<{ member: TemporaryFamilyMember }>) => {
      const { key } = payload.member;
      state.familyMembers[key] = { ...state.familyMembers[key], ...payload.member };
    },
    removeFamilyMember: (
      state,
      { payload }: PayloadAction<{ member: Pick<TemporaryFamilyMember, 'key'> }>,
    ) => {
      delete state.familyMembers[payload.member.key];
    },
    toggleFamilyMemberSelected: (state, { payload: key }: PayloadAction<string>) => {
      const member = state.familyMembers[key];
      if (member) member.selected = !member.selected;
    },
    setFamilyMemberSelected: (state, { payload }: PayloadAction<{ key: string; selected: boolean }>) => {
      const member = state.familyMembers[payload.key];
      if (member) member.selected = payload.selected;
    },
    /** Keeps the members that the backend has saved. */
    clearTemporaryMembers: state => {
      for (const [key, member] of Object.entries(state.familyMembers)) {
        if (!member.id) delete state.familyMembers[key];
      }
    },
  },
});

export const OnboardingActions = onboardingSlice.actions;
