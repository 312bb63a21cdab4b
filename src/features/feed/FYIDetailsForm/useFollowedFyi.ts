import { useState } from 'react';

import { useAppSelector, useParameterizedSelector } from '../../../store';
import { select } from '../../../store/selectors';
import type { FyiContent } from '../../../types';
import { getFormMode } from './formMode';

/** What the e-mail says nothing of stays as the community has it. */
const fillIn = (draft: FyiContent, live: FyiContent) =>
  ({
    title: draft.title,
    descriptionV2: draft.descriptionV2,
    startDate: draft.startDate,
    startTime: draft.startTime,
    endDate: draft.endDate,
    endTime: draft.endTime,
    location: draft.location || live.location,
    notificationsEnabled: live.notificationsEnabled,
  }) satisfies Record<keyof FyiContent, unknown>;

/**
 * What the form is about, and how it is filled in. Both stay as they were at the opening, since the parent's own
 * review must not turn the form into another; only what others do to a draft is followed, and told by `news`.
 */
export const useFollowedFyi = (id: number | undefined) => {
  const fyi = useParameterizedSelector(select.communityFyis.byId, id);
  const live = useParameterizedSelector(select.communityFyis.byId, fyi?.publishedVersion);
  const selfId = useAppSelector(select.selfUser.id);
  const [mode] = useState(() => getFormMode(fyi));

  if (fyi?.isPublished && live && live.reviewedBy?.id !== selfId) {
    const news = 'Another Quillet buddy has published this already. You can still change it.';
    return { fyi: live, mode: getFormMode(live), news };
  }
  if (fyi?.isDraft && mode.isEditing && !fyi.publishedVersion) {
    const news = 'The FYI that this would change has been deleted. You can publish it as a new one.';
    return { fyi, mode: getFormMode(fyi), news };
  }
  if (fyi && live && mode.isEditing) return { fyi: { ...fyi, ...fillIn(fyi, live) }, mode };

  return { fyi, mode };
};
