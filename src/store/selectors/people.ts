import type { RootState } from '../types';
import { createSelector } from './createSelector';
import { familyMembers } from './familyMembers';
import { users } from './users';

type Records<Entry> = Readonly<Record<number, Entry | undefined>>;

const isVersion = (name: string) => name.endsWith('NsVersion');

const isSameRecord = (first: object, second: object) => {
  const fields = Object.entries(first).filter(([name]) => !isVersion(name));
  const others = Object.entries(second).filter(([name]) => !isVersion(name));
  const values = new Map(others);

  return fields.length === others.length && fields.every(([name, value]) => values.get(name) === value);
};

/**
 * Hands out the earlier record, and the earlier map, while only versions differ.
 * The signed-in household's list counters change with every answer, and every chat
 * and card that names the household would be drawn anew.
 */
const settled = <Entry extends object>(read: (state: RootState) => Records<Entry>) => {
  let last: Records<Entry> = {};

  return createSelector([read], next => {
    let isChanged = Object.keys(last).length !== Object.keys(next).length;
    const kept = Object.fromEntries(
      Object.entries(next).map(([id, record]) => {
        const known = last[Number(id)];
        const isSame = known === record || (!!known && !!record && isSameRecord(known, record));
        isChanged ||= !isSame;
        return [id, isSame ? known : record];
      }),
    );
    if (isChanged) last = kept;

    return last;
  });
};

/** Households and their members as other records name them. */
export const people = {
  users: settled(users.map),
  members: settled(familyMembers.map),
};
