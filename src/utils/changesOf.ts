import { ObjectUtil } from './ObjectUtil';

/** Groups of fields that only make sense as a whole, such as a start and its end. */
export type Together<Fields> = readonly (readonly (keyof Fields)[])[];

/**
 * The fields of `now` that differ from any of `known`, with those that belong to them: what the parent has changed in
 * something stored, and therefore what is held against news and what is sent.
 */
export const changesOf = <Fields extends object>(
  now: Fields,
  known: readonly Fields[],
  together: Together<Fields> = [],
): Partial<Fields> => {
  const isChanged = (name: keyof Fields) =>
    known.some(version => !ObjectUtil.isEqual(now[name], version[name]));
  const names = Object.keys(now) as (keyof Fields)[];
  const changed = names.filter(name =>
    (together.find(fields => fields.includes(name)) ?? [name]).some(isChanged),
  );

  return Object.fromEntries(changed.map(name => [name, now[name]])) as Partial<Fields>;
};
