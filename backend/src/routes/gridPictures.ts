/*
 * Stores the picture address sent for a directory, on behalf of the caller's household, and
 * answers with whatever setGridPicture returns; a body without a fileUrl is refused before that
 * call.
 */
import type { FastifyInstance } from 'fastify';
import { object, string } from 'yup';

import { bodyOf, callerOf, idOf } from '../api';
import { setGridPicture } from '../world/gridPictures';
import type { World } from '../world/world';

const pictureBody = object({ fileUrl: string().required() });

export const gridPictureRoutes = (api: FastifyInstance, world: World) => {
  api.post('/corvane/directories/:id/update_directory_snapshot', async request =>
    setGridPicture(world, callerOf(request).household, idOf(request), bodyOf(pictureBody, request).fileUrl),
  );
};
