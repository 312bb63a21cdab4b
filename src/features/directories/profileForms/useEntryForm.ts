import { useState } from 'react';
import { useWatch } from 'react-hook-form';

import { useValidatedForm } from '../../../hooks';
import { useGuard } from '../../../routing';
import { useAppSelector, useParameterizedSelector } from '../../../store';
import { select } from '../../../store/selectors';
import type { DirectoryProfile, DirectoryProfileEntry } from '../../../types';
import { sketchesBy } from '../../../utils';
import type { EntryCardProps } from '../profileCards/EntryCard';

export type Noun = 'link' | 'file';

type Place = { rootDirectoryId: number; directoryId: number; directoryProfileId: number };

type Subject = {
  url: string;
  /** Of a file: what its card shows, and what the backend stored it under. */
  name?: string;
  filename?: string;
};

export type EntryValues = Subject & { description: string; pinned: boolean; targetDirectory: number };

/** A new entry goes by the community that it was opened for. */
const entryOf = sketchesBy<[noun: Noun, id?: number, directoryId?: number], Partial<EntryValues>>();

type Options<Entry> = {
  place: Place;
  noun: Noun;
  /** Absent when an entry is being added. */
  id: number | undefined;
  schema: Parameters<typeof useValidatedForm>[0];
  entriesOf: (profile: DirectoryProfile) => Entry[];
  subjectOf: (entry: Entry | undefined) => Subject;
};

export const useEntryForm = <Entry extends DirectoryProfileEntry>({
  place,
  noun,
  id,
  schema,
  entriesOf,
  subjectOf,
}: Options<Entry>) => {
  const { rootDirectoryId, directoryId } = place;
  const sketch = entryOf(noun, id, id ? undefined : directoryId);
  const root = useParameterizedSelector(select.selfUser.directoryById, rootDirectoryId);
  const senderId = useAppSelector(select.selfUser.id);
  const stored = root?.profile && entriesOf(root.profile).find(entry => entry.id === id);
  const [opened] = useState(stored);
  // A form whose entry is deleted must not turn into one that adds.
  const entry = stored ?? opened ?? undefined;
  useGuard(root);

  const valuesOf = (from: Entry | undefined): EntryValues => ({
    ...subjectOf(from),
    description: from?.description ?? '',
    pinned: from?.pinned ?? false,
    targetDirectory: from?.targetDirectory ?? directoryId,
  });
  const form = useValidatedForm(schema, valuesOf(entry), { sketch });
  const [typed, isPinned, target] = useWatch({
    control: form.control,
    name: ['description', 'pinned', 'targetDirectory'],
  });
  const description = typed.trim();
  const card: EntryCardProps = {
    senderId,
    directoryId: target,
    description,
    isPinned,
    showDescriptionPlaceholder: !description,
  };

  return {
    form,
    entry,
    card,
    /** For the `EntryForm`. */
    shared: { ...place, sketch, noun, form, entry, valuesOf },
  };
};
