import type { Availability, ItemEnvelope, ListEnvelope } from '../../../types';
import { ApiPaths } from '../ApiPaths';
import { api, route } from '../client';

/** As the forms build it; `photoFilename` is the stored name of an uploaded picture. */
export type AvailabilityBody = Partial<Availability> & { photoFilename?: string | null };

export const getTogethers = {
  getAvailabilities: (includeHistory = false) =>
    api.get<ListEnvelope<Availability>>(ApiPaths.AVAILABILITIES, { include_history: includeHistory }),

  getAllAvailabilities: () => api.get<unknown>(ApiPaths.AVAILABILITIES),

  getAvailability: (availabilityId: number) =>
    api.get<ItemEnvelope<Availability>>(route(ApiPaths.AVAILABILITY, { availabilityId })),

  createAvailability: (availability: AvailabilityBody, key?: string) =>
    api.post<ItemEnvelope<Availability>>(ApiPaths.AVAILABILITIES, availability, key),

  updateAvailability: (availability: AvailabilityBody & { id: number }) =>
    api.put<ItemEnvelope<Availability>>(
      route(ApiPaths.AVAILABILITY, { availabilityId: availability.id }),
      availability,
    ),

  deleteAvailability: (availabilityId: number) =>
    api.remove<unknown>(route(ApiPaths.AVAILABILITY, { availabilityId })),

  exitAvailability: (availabilityId: number) =>
    api.remove(route(ApiPaths.AVAILABILITY_EXIT, { availabilityId }), {
      method: 'post',
      goneAs: [403, 404],
    }),

  sendWave: (availabilityId: number, comment?: string | null) =>
    api.post<ItemEnvelope<Availability>>(
      route(ApiPaths.AVAILABILITY_WAVE, { availabilityId }),
      comment ? { comment } : {},
    ),

  sendFingersCrossed: (availabilityId: number, comment?: string | null) =>
    api.post<ItemEnvelope<Availability>>(
      route(ApiPaths.AVAILABILITY_FINGERS_CROSSED, { availabilityId }),
      comment ? { comment } : {},
    ),

  revokeFingersCrossed: (availabilityId: number) =>
    api.delete<ItemEnvelope<Availability>>(route(ApiPaths.AVAILABILITY_FINGERS_CROSSED, { availabilityId })),
};
