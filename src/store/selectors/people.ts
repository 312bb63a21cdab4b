import { shallowEqual } from 'react-redux';

import { ObjectUtil } from '../../utils';
import type { RootState } from '../types';
import { createSelector, withLast } from './createSelector';
import { familyMembers } from './familyMembers';
import { selfUser } from './selfUser';
import { users } from './users';

type Records<Entry> = Readonly<Record<number, Entry | undefined>>;

const contentOf = (record: object | undefined) =>
  Object.entries(record ?? {}).filter(([name]) => !name.endsWith('NsVersion'));

const isSameRecord = (first: object | undefined, second: object | undefined) =>
  first === second ||
  ObjectUtil.isEqual(Object.fromEntries(contentOf(first)), Object.fromEntries(contentOf(second)));

/**
 * Hands out the earlier record, and the earlier map, while only versions differ.
 * The signed-in household's list counters change with every answer, and every chat
 * and card that names the household would be drawn anew.
 */
const settled = <Entry extends object>(read: (state: RootState) => Records<Entry>) =>
  createSelector(
    [read],
    withLast<Records<Entry>, Records<Entry>>({}, (next, last) => {
      const kept = Object.fromEntries(
        Object.entries(next).map(([id, record]) => {
          const known = last[Number(id)];
          return [id, isSameRecord(known, record) ? known : record];
        }),
      );

      return shallowEqual(kept, last) ? last : kept;
    }),
  );

/** Households, their members and their communities as other records name them. */
export const people = {
  users: settled(users.map),
  members: settled(familyMembers.map),
  communities: settled(selfUser.directoryMap),
};
