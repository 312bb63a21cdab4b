import { useState } from 'react';
import { useWatch } from 'react-hook-form';

import { useValidatedForm } from '../../../hooks';
import { useGuard } from '../../../routing';
import { useAppSelector, useParameterizedSelector } from '../../../store';
import { select } from '../../../store/selectors';
import type { DirectoryProfile, DirectoryProfileEntry } from '../../../types';
import type { EntryCardProps } from '../profileCards/EntryCard';

type Subject = {
  url: string;
  /** Of a file: what its card shows, and what the backend stored it under. */
  name?: string;
  filename?: string;
};

export type EntryValues = Subject & { description: string; pinned: boolean; targetDirectory: number };

type Options<Entry> = {
  begun: string;
  rootDirectoryId: number;
  directoryId: number;
  schema: Parameters<typeof useValidatedForm>[0];
  /** Finds nothing when an entry is being added. */
  findEntry: (profile: DirectoryProfile) => Entry | undefined;
  subjectOf: (entry: Entry | undefined) => Subject;
};

export const useEntryForm = <Entry extends DirectoryProfileEntry>({
  begun,
  rootDirectoryId,
  directoryId,
  schema,
  findEntry,
  subjectOf,
}: Options<Entry>) => {
  const root = useParameterizedSelector(select.selfUser.directoryById, rootDirectoryId);
  const senderId = useAppSelector(select.selfUser.id);
  const stored = root?.profile && findEntry(root.profile);
  const [opened] = useState(stored);
  // A form whose entry is deleted must not turn into one that adds.
  const entry = stored ?? opened ?? undefined;
  useGuard(root);

  const values = {
    ...subjectOf(entry),
    description: entry?.description ?? '',
    pinned: entry?.pinned ?? false,
    targetDirectory: entry?.targetDirectory ?? directoryId,
  };
  const form = useValidatedForm<EntryValues>(schema, values, { begun });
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

  return { form, entry, card };
};
