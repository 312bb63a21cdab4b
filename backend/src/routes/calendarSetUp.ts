import type { FastifyInstance, FastifyRequest } from 'fastify';
import { boolean, number, object, string } from 'yup';

import { bodyOf, callerOf, idOf } from '../api';
import { changeCalendarSetUp, markCalendarSetUp, skipImport } from '../world/calendarSetUp';
import { communityOf } from '../world/directories';
import type { Household, World } from '../world/world';

export const calendarSetUpRoutes = (api: FastifyInstance, world: World) => {
  const changes = {
    mark_has_started_calendar_setup: (household: Household, id: number) =>
      markCalendarSetUp(world, household, id, 'hasStartedCalendarSetup'),
    mark_has_finished_calendar_setup: (household: Household, id: number) =>
      markCalendarSetUp(world, household, id, 'hasFinishedCalendarSetup'),
    skip_directory_import: (household: Household, id: number) => skipImport(world, household, id),
  };

  for (const [path, change] of Object.entries(changes)) {
    api.post(`/corvane/directories/:id/${path}`, async request => {
      const { directory, pushes } = change(callerOf(request).household, idOf(request));
      request.news = pushes;
      return directory;
    });
  }
};

const email = object({ id: number().default(0), isProcessed: boolean(), isFullyReviewed: boolean() })
  .nullable()
  .default(undefined);

const progressBody = object({
  directory: number().required(),
  firstNewsletterEmail: email,
  firstManualNewsletter: email,
  hasSomeoneSetupAutoForwarding: boolean(),
  isManuallyImportingCsvs: boolean(),
  directoryImportedCsvFyis: boolean(),
  directoryImportedGoogleCalendarPublicUrl: string().nullable(),
  directoryImportedIcalUrl: string().nullable(),
  directoryImportSkipped: boolean(),
});

/** For `/dev`: no mail arrives here, and no team imports spreadsheets. */
export const reportCalendarProgress = (world: World, request: FastifyRequest) => {
  const { directory, ...changes } = bodyOf(progressBody, request);
  return changeCalendarSetUp(world, communityOf(world, directory), changes);
};
