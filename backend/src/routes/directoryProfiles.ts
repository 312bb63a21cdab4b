import type { FastifyInstance, FastifyRequest } from 'fastify';
import { number, object } from 'yup';

import { bodyOf, callerOf, idOf, queryOf } from '../api';
import { flag, text, type FieldsOf } from '../fields';
import type { ProfileFileBody, ProfileLinkBody } from '../records';
import {
  addFile,
  addLink,
  changeProfile,
  deleteEntry,
  editEntry,
  type ProfileChange,
} from '../world/directoryProfiles';
import type { World } from '../world/world';

const path = '/corvane/directory_profiles/:id';

const description = text.trim().min(1).max(300);
const orEmpty = text.default('');

// The app sends the whole form again, with the display name as `filename`.
const editBody = object({ description, pinned: flag });
const newEntryBody = object({
  description: description.required(),
  pinned: flag.default(false),
  targetDirectory: number().required(),
});
const newLinkBody = newEntryBody.shape({
  url: orEmpty,
  previewText: orEmpty,
  previewImageUrl: orEmpty,
} satisfies FieldsOf<Omit<ProfileLinkBody, keyof typeof newEntryBody.fields>>);
// Its `url` is the file's place on the phone.
const newFileBody = newEntryBody.shape({ name: orEmpty, filename: orEmpty } satisfies FieldsOf<
  Omit<ProfileFileBody, 'url' | keyof typeof newEntryBody.fields>
>);

export const directoryProfileRoutes = (api: FastifyInstance, world: World) => {
  const answer = (request: FastifyRequest, change: ProfileChange) => {
    const { root, pushes } = changeProfile(world, callerOf(request).household, idOf(request), change);
    request.news = pushes;
    return root;
  };

  api.post(`${path}/add_link`, async request => answer(request, addLink(bodyOf(newLinkBody, request))));
  api.post(`${path}/add_file`, async request => answer(request, addFile(bodyOf(newFileBody, request))));

  for (const kind of ['link', 'file'] as const) {
    const entryOf = (request: FastifyRequest) => Number(queryOf(request)[`${kind}_id`]);

    api.patch(`${path}/edit_${kind}`, async request =>
      answer(request, editEntry(kind, entryOf(request), bodyOf(editBody, request))),
    );
    api.delete(`${path}/delete_${kind}`, async request =>
      answer(request, deleteEntry(kind, entryOf(request))),
    );
  }
};
