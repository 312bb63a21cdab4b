import { useState } from 'react';
import { useWatch, type UseFormReturn } from 'react-hook-form';

import { handleError } from '../../../errors';
import { asChange, useMonitoredEffect } from '../../../hooks';
import { links } from '../../../platform/links';
import { useAppDispatch } from '../../../store';
import { reportQuietly } from '../../../store/actions';
import { UrlUtil } from '../../../utils';
import type { EntryValues } from './useEntryForm';

type Preview = {
  url: string;
  previewText?: string | null;
  previewImageUrl?: string | null;
  isLoading?: boolean;
};

export const completeAddress = (typed: string) => typed.trim() && UrlUtil.patchProtocol(typed.trim());

const loadPreview = async (url: string): Promise<Preview> => {
  if (!(await links.canOpen(url))) return { url };
  const { linkDescription, linkImage } = await UrlUtil.loadLinkPreview(url);

  return { url, previewText: linkDescription, previewImageUrl: linkImage };
};

/** A preview belongs to one address, and counts only while that stands in the field. */
export const useLinkPreview = (
  { control, getValues, setValue, trigger }: UseFormReturn<EntryValues>,
  saved?: Preview,
) => {
  const dispatch = useAppDispatch();
  const shownUrl = useWatch({ control, name: 'url' });
  const [latest, setLatest] = useState(saved);

  const updatePreview = async () => {
    const url = completeAddress(getValues('url'));
    setValue('url', url, asChange);
    // What is no address, the field says itself.
    if (url === latest?.url || !(await trigger('url'))) return;

    const pending = { url, isLoading: true };
    setLatest(pending);
    const answer = await loadPreview(url).catch(async (error: unknown) => {
      if (getValues('url') === url) await dispatch(handleError(error, 'Failed to fetch link preview'));
      return undefined;
    });
    setLatest(current => (current === pending ? answer : current));
  };

  // An address that was begun earlier comes back without its preview. That of a saved link stays as it is.
  useMonitoredEffect(
    'useLinkPreview.Begun',
    () => {
      if (!saved && getValues('url')) updatePreview().catch(reportQuietly(dispatch));
    },
    [],
  );

  const preview: Preview = latest?.url === shownUrl ? latest : { url: shownUrl };

  return { preview, updatePreview };
};
