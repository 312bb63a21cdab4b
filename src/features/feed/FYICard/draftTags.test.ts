import { EAutoReviewReason } from '../../../constants';
import { denormalizeFyi } from '../../../store/model';
import { makeCommunityFyi } from '../../../store/testing/factories';
import type { CommunityFyi } from '../../../types';
import { getDraftTags } from './draftTags';

const { DUPE_OF_NEWER_DRAFT, DUPE_OF_OLDER_PUBLISHED, STALE_AT_EXTRACTION_TIME } = EAutoReviewReason;

const resolve = (fields: Partial<CommunityFyi>) => denormalizeFyi(makeCommunityFyi(fields), {}, {});

it.each<[Partial<CommunityFyi>, string[][]]>([
  [{}, [['New'], ['Needs review']]],
  [
    { publishedVersion: 1, title: 'Photos', endTime: '11:00:00' },
    [['Update', 'Title', 'Timing'], ['Needs review']],
  ],
  [
    { publishedVersion: 1, descriptionV2: 'Smile', endDate: '2026-03-09' },
    [['Update', 'Description'], ['Needs review']],
  ],
  [{ isRejected: true }, [['Discarded']]],
  [{ isRejected: true, autoReviewReason: DUPE_OF_NEWER_DRAFT }, [['Duplicate']]],
  [{ isRejected: true, autoReviewReason: STALE_AT_EXTRACTION_TIME }, [['Stale']]],
  [{ isPublished: true, publishedVersion: 1 }, [['Published']]],
  [{ isPublished: true }, [['Deleted']]],
  [{ isPublished: true, autoReviewReason: DUPE_OF_OLDER_PUBLISHED }, [['Auto Published']]],
])('tags the draft %j', (fields, texts) => {
  const rows = getDraftTags(resolve({ isDraft: true, isPublished: false, ...fields }), resolve({ id: 1 }));

  expect(rows.map(row => row.map(({ text }) => text))).toEqual(texts);
});
