import { useState } from 'react';
import { useWatch } from 'react-hook-form';

import { useValidatedForm } from '../../../hooks';
import { useGuard } from '../../../routing';
import { useAppSelector, useParameterizedSelector } from '../../../store';
import { select } from '../../../store/selectors';
import type { DirectoryProfile, DirectoryProfileEntry } from '../../../types';
import type { EntryCardProps } from '../profileCards/EntryCard';

export type EntryValues = { url: string; description: string; pinned: boolean; targetDirectory: number };

type Options<Entry> = {
  rootDirectoryId: number;
  directoryId: number;
  schema: Parameters<typeof useValidatedForm>[0];
  /** Finds nothing when an entry is being added. */
  findEntry: (profile: DirectoryProfile) => Entry | undefined;
};

export const useEntryForm = <Entry extends DirectoryProfileEntry & { url?: string }>({
  rootDirectoryId,
  directoryId,
  schema,
  findEntry,
}: Options<Entry>) => {
  const root = useParameterizedSelector(select.selfUser.directoryById, rootDirectoryId);
  const senderId = useAppSelector(select.selfUser.id);
  // Read once: a form whose entry is deleted must not turn into one that adds.
  const [entry] = useState(() => (root?.profile ? findEntry(root.profile) : undefined));
  useGuard(root);

  const form = useValidatedForm<EntryValues>(schema, {
    url: entry?.url ?? '',
    description: entry?.description ?? '',
    pinned: entry?.pinned ?? false,
    targetDirectory: entry?.targetDirectory ?? directoryId,
  });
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
