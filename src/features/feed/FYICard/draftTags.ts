import { EAutoReviewReason } from '../../../constants';
import { fyiTags, getChangedFyiFields, isDetachedDraft, type ResolvedFyi } from '../../../store/model';
import { Theme } from '../../../theme';
import type { TagProps } from './Tag';

const { burntOrange, lightBrown, lightBuff, transparent, vibrantBrown, white } = Theme.palette.color;

const rejections: Record<EAutoReviewReason, string> = {
  [EAutoReviewReason.STALE_AT_EXTRACTION_TIME]: 'Stale',
  [EAutoReviewReason.DUPE_OF_NEWER_DRAFT]: 'Duplicate',
  [EAutoReviewReason.DUPE_OF_OLDER_PUBLISHED]: 'Duplicate',
};

const publication = (draft: ResolvedFyi) => {
  if (draft.autoReviewReason === EAutoReviewReason.DUPE_OF_OLDER_PUBLISHED) return 'Auto Published';
  return isDetachedDraft(draft) ? 'Deleted' : 'Published';
};

const changeTags = (published: ResolvedFyi, draft: ResolvedFyi): TagProps[] => {
  const changes = getChangedFyiFields(published, draft);
  const texts = Object.entries(fyiTags).flatMap(([field, text]) => (text && field in changes ? text : []));

  return [...new Set(texts)].map(text => ({
    text,
    style: { backgroundColor: transparent, paddingHorizontal: 0 },
    textStyle: { color: lightBrown },
  }));
};

const kindTags = (draft: ResolvedFyi, published: ResolvedFyi | null): TagProps[] => {
  if (draft.publishedVersion) return [{ text: 'Update' }, ...(published ? changeTags(published, draft) : [])];
  return draft.isRejected ? [] : [{ text: 'New', textStyle: { color: burntOrange } }];
};

const reviewTag = ({ isRejected, autoReviewReason }: ResolvedFyi): TagProps =>
  isRejected
    ? { text: (autoReviewReason && rejections[autoReviewReason]) || 'Discarded' }
    : { text: 'Needs review', style: { backgroundColor: vibrantBrown }, textStyle: { color: white } };

/** How far the review of a draft has come, row by row. `published` is the FYI that it would update. */
export const getDraftTags = (draft: ResolvedFyi, published: ResolvedFyi | null): TagProps[][] =>
  draft.isPublished
    ? [[{ text: publication(draft), style: { backgroundColor: lightBuff } }]]
    : [kindTags(draft, published), [reviewTag(draft)]].filter(row => row.length > 0);
