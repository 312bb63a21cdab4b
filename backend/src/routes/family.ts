import type { FastifyInstance } from 'fastify';
import { number, object, string, type InferType } from 'yup';

import { bodyOf, callerOf, idOf, nothing, read } from '../api';
import { clearable, date, flag, oneOf, orAbsent, phone, text, type FieldsOf } from '../fields';
import { invalid } from '../refusal';
import {
  EDirectoryRole,
  EUploadToDirectory,
  FamilyMemberType,
  NumberConstant,
  type FamilyMemberChanges,
} from '../records';
import { uploadedPicture } from '../world/files';
import { householdChanged } from '../world/events';
import {
  addChildToCommunity,
  changeMember,
  deleteMember,
  enrolMember,
  giveRole,
  removeChildFromCommunity,
  takeRole,
} from '../world/members';
import { ownMember } from '../world/profiles';
import type { Member, World } from '../world/world';

const memberType = oneOf(FamilyMemberType);

/** What the other calls change, or nobody. */
type OwnField =
  | 'id'
  | 'photoUrl'
  | 'originalPhotoUrl'
  | 'directories'
  | 'directoryRoles'
  | 'matchesAccessToken'
  | 'createdTs'
  | 'createdViaImport'
  | 'smsBlocked'
  | '_nsVersion';

const memberFields = {
  name: text.trim().max(NumberConstant.LAST_NAME_L_MAX),
  lastName: clearable,
  dateOfBirth: date.transform(orAbsent),
  photoFilename: text,
  /** Empty to clear it. */
  approvedPhone: phone,
  phoneHasAccountAccess: flag,
  phoneIsVisibleOnProfile: flag,
  profileEmail: object({ email: string().defined().email(), isVisibleOnProfile: flag })
    .optional()
    .default(undefined)
    .transform(orAbsent),
  foodAllergies: clearable,
  noFoodAllergies: flag,
  foodPreferences: clearable,
  happinessSources: clearable,
} satisfies FieldsOf<Omit<FamilyMemberChanges, 'type' | OwnField>>;

const changesBody = object({ ...memberFields, type: memberType });
const newMemberBody = object({ ...memberFields, type: memberType.required() });

const roleBody = object({ directory: number().required(), type: oneOf(EDirectoryRole).required() });
const communityBody = object({ id: number().required() });

export const familyRoutes = (api: FastifyInstance, world: World) => {
  const withPhoto = ({ photoFilename, ...changes }: InferType<typeof changesBody>): Partial<Member> => ({
    ...changes,
    ...(photoFilename && {
      photoUrl: uploadedPicture(world, EUploadToDirectory.FAMILY_MEMBER, photoFilename),
    }),
  });

  api.get('/corvane/family_members', async request => {
    const { session, household } = callerOf(request);
    return {
      data: household.members.map(own => ownMember(session, own)),
      _nsVersion: world.versions.current,
    };
  });

  api.post('/corvane/family_members', async request => {
    const { session, household } = callerOf(request);
    const member = enrolMember(world, household, withPhoto(bodyOf(newMemberBody, request)));
    request.news = householdChanged(world, household);
    return ownMember(session, member);
  });

  api.post('/corvane/family_members/multi_create', async request => {
    const { session, household } = callerOf(request);
    const list: unknown = request.body;
    if (!Array.isArray(list)) throw invalid('A list of members is expected.');
    const bodies = list.map((body: unknown) => withPhoto(read(newMemberBody, body)));
    const data = bodies.map(body => ownMember(session, enrolMember(world, household, body)));
    request.news = householdChanged(world, household);
    return { data, _nsVersion: world.versions.current };
  });

  api.patch('/corvane/family_members/:id', async request => {
    const { session, household } = callerOf(request);
    const changes = withPhoto(bodyOf(changesBody, request));
    const { member, pushes } = changeMember(world, household, idOf(request), changes);
    request.news = pushes;
    return ownMember(session, member);
  });

  api.delete('/corvane/family_members/:id', async (request, reply) => {
    const { session, household } = callerOf(request);
    if (idOf(request) === session.member) throw invalid('Nobody can delete themselves; delete the account.');
    request.news = deleteMember(world, household, idOf(request));
    return nothing(reply);
  });

  const communityChanges = { add_directory: addChildToCommunity, remove_directory: removeChildFromCommunity };
  for (const [path, change] of Object.entries(communityChanges)) {
    api.post(`/corvane/family_members/:id/${path}`, async request => {
      const { session, household } = callerOf(request);
      const { member, pushes } = change(world, household, idOf(request), bodyOf(communityBody, request).id);
      request.news = pushes;
      return ownMember(session, member);
    });
  }

  const roleChanges = { add_directory_role: giveRole, remove_directory_role: takeRole };
  for (const [path, change] of Object.entries(roleChanges)) {
    api.post(`/corvane/family_members/:id/${path}`, async request => {
      const { session, household } = callerOf(request);
      const { directory, type } = bodyOf(roleBody, request);
      const { member, pushes } = change(world, household, idOf(request), directory, type);
      request.news = pushes;
      return ownMember(session, member);
    });
  }
};
