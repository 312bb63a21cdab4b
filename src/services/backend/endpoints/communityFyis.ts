import type { CommunityFyi, ItemEnvelope, ListEnvelope } from '../../../types';
import { ApiPaths } from '../ApiPaths';
import { api, route } from '../client';

/** As the FYI form builds it. */
export type CommunityFyiBody = Partial<CommunityFyi> & {
  /** The draft that is published with it. */
  draftVersion?: number;
  recurrenceStr?: string;
  shouldUpdateRecurrentSeries?: boolean;
  skipPublish?: boolean;
};

export const communityFyis = {
  getCommunityFyis: () => api.get<ListEnvelope<CommunityFyi>>(ApiPaths.COMMUNITY_FYIS),

  getCommunityFyi: (fyiId: number) =>
    api.get<ItemEnvelope<CommunityFyi>>(route(ApiPaths.COMMUNITY_FYI, { fyiId })),

  createCommunityFyi: (fyi: CommunityFyiBody, key?: string) =>
    api.post<ItemEnvelope<CommunityFyi>>(ApiPaths.COMMUNITY_FYIS, fyi, key),

  /** Reviewing a draft has a key, since it can be done only once. */
  updateCommunityFyi: (fyi: CommunityFyiBody & { id: number }, key?: string) =>
    api.patch<ItemEnvelope<CommunityFyi>>(
      route(ApiPaths.COMMUNITY_FYI, { fyiId: fyi.id }),
      fyi,
      undefined,
      key,
    ),

  deleteCommunityFyi: (fyiId: number, deleteRecurrentSeries?: boolean) =>
    api.remove(route(ApiPaths.COMMUNITY_FYI, { fyiId }), {
      query: deleteRecurrentSeries ? { delete_recurrent_series: true } : undefined,
    }),

  /** Drops the drafts made from one forwarded e-mail, and the e-mail too if asked. */
  discardFyiBatch: (emailId: string | number, deleteEmail: boolean) =>
    api.remove(ApiPaths.COMMUNITY_FYI_BATCH_DISCARD, {
      method: 'post',
      data: { emailId, deleteEmail },
    }),

  publishEmail: (emailId: string | number, key?: string) =>
    api.post(ApiPaths.COMMUNITY_FYI_PUBLISH_EMAIL, { emailId }, key),
};
