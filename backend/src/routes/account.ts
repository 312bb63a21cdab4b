import type { FastifyInstance } from 'fastify';
import { array, mixed, number, object, string } from 'yup';

import { bodyOf, callerOf, idOf, nothing, open } from '../api';
import { clearable, count, flag, phone, text, type FieldsOf } from '../fields';
import { forbidden, invalid } from '../refusal';
import {
  EUploadToDirectory,
  NumberConstant,
  type HomeAddress,
  type NewUserForDirectory,
  type SignInRequest,
  type UserChanges,
  type UserFlags,
} from '../records';
import { uploadedPicture } from '../world/files';
import {
  addHousehold,
  addToCommunity,
  changeFlags,
  changeHousehold,
  deleteHousehold,
  findByNumber,
  inviteNewFamily,
  joinByCode,
  separateHouseholds,
} from '../world/households';
import { sendVerificationMailAgain, verifyEmail } from '../world/mail';
import { addMember } from '../world/members';
import { publicUser, selfUser } from '../world/profiles';
import { endSessions, sendCode, signIn } from '../world/sessions';
import type { World } from '../world/world';

const verifyPhoneBody = object({ phone: text, isNewUser: flag });

const signInBody = object({
  phone: text,
  verificationCode: text,
  timezone: text,
  isNewUser: flag,
} satisfies FieldsOf<SignInRequest>);

const addressBody = object({
  approximateAddress: text.max(NumberConstant.FREE_TEXT_L_MAX),
  streetAddress: text.max(NumberConstant.ADDRESS_L_MAX),
  city: text.max(NumberConstant.ADDRESS_L_MAX),
  zip: text.max(5),
})
  .nullable()
  .optional()
  .default(undefined);

/** What the other calls change, or nobody. */
type OwnField =
  | 'id'
  | 'phone'
  | 'isActive'
  | 'isDraftAccount'
  | 'firstName'
  | 'lastName'
  | 'toFirstName'
  | 'toLastName'
  | 'initials'
  | 'email'
  | 'dataSource'
  | 'createdBy'
  | 'profilePhotoUrl'
  | 'originalProfilePhotoUrl'
  | 'familyMembers'
  | 'directories'
  | 'directoriesNotPartOf'
  | 'pastEvents'
  | keyof HomeAddress
  | '_nsVersion';

const householdBody = object({
  timezone: text,
  familyName: text.trim().min(1).max(NumberConstant.FAMILY_NAME_L_MAX),
  profilePhotoFilename: text,
  homeAddress: addressBody,
  allMembersListed: flag,
  pets: clearable,
  noPets: flag,
  sicknessPolicy: array(string().required()).nullable(),
  askUsAbout: clearable,
  joinUsIn: clearable,
  canHelpWith: clearable,
} satisfies FieldsOf<Omit<UserChanges, OwnField>>);

/** The limits of hints, the onboarding marks and the data's generation are not the app's to set. */
type OwnFlag =
  | `${string}Limit`
  | 'hasOnboarded'
  | 'onboardedTs'
  | 'enableReviewNags'
  | 'reviewNagMinuteInterval'
  | 'refreshVersion'
  | '_nsVersion';

const flagsBody = object({
  hasFinishedFamilyMembers: flag,
  enablePhotoPosts: flag,
  enableA10yHistory: flag,
  enableNewsletterFyis: flag,
  enableNewsletterSummaries: flag,
  hasSeenReviewPrompt: flag,
  dismissedProfileCompletionWizard: flag,
  notificationsControlDailyActivityEnabled: flag,
  notificationsControlWeeklyEmailEnabled: flag,
  notificationsControlUpcomingOneDayEnabled: flag,
  notificationsControlUpcomingSevenDayEnabled: flag,
  notificationsControlImportedGcalEvents: flag,
  eventCreationOnboardingNumShown: count,
  careAskOnboardingNumShown: count,
  careOfferOnboardingNumShown: count,
  careSwapOnboardingNumShown: count,
  communityFyiFaqNumShown: count,
  finalReviewConfirmationNumShown: count,
  directoryChatOnboardingNumShown: count,
  dismissedVerifyEmailBannerNumShown: count,
} satisfies FieldsOf<Omit<UserFlags, OwnFlag>>);

const newFamilyBody = object({
  firstName: string().required(),
  lastName: text.default(''),
  phone: phone.required(),
  directory: number().required(),
  familyName: text,
} satisfies FieldsOf<NewUserForDirectory>);

const addFamilyBody = object({
  user: number().required(),
  directory: count,
  directoryByCode: text,
});

export const accountRoutes = (api: FastifyInstance, world: World) => {
  api.post('/corvane_auth/user/verify_phone', open, async request => {
    const { phone, isNewUser } = bodyOf(verifyPhoneBody, request);
    return { isExistingUser: sendCode(world, phone, Boolean(isNewUser)) };
  });

  api.post('/corvane_auth/user/register_or_signin', open, async request => {
    const { timezone, isNewUser, ...body } = bodyOf(signInBody, request);
    const session = signIn(world, { ...body, isNewUser: Boolean(isNewUser) }, phone => {
      const household = addHousehold(world, { timezone: timezone ?? '' });
      const member = addMember(world, household, {
        approvedPhone: phone,
        phoneHasAccountAccess: true,
        phoneIsVisibleOnProfile: false,
      });
      return { household, member };
    });
    return { accessToken: session.token, user: selfUser(world, session) };
  });

  api.post('/corvane_auth/token/set_metadata', async (request, reply) => {
    Object.assign(callerOf(request).session.metadata, request.body);
    return nothing(reply);
  });

  api.delete('/corvane_auth/user/delete_token', async (request, reply) => {
    const { session } = callerOf(request);
    endSessions(world, other => other === session);
    return nothing(reply);
  });

  api.get('/corvane_auth/user/me', async request => selfUser(world, callerOf(request).session));

  api.patch('/corvane_auth/user/me', async request => {
    const { session, household } = callerOf(request);
    const { profilePhotoFilename, ...changes } = bodyOf(householdBody, request);
    const photo = profilePhotoFilename && {
      profilePhotoUrl: uploadedPicture(world, EUploadToDirectory.CORVANE_USER, profilePhotoFilename),
    };
    request.news = changeHousehold(world, household, { ...changes, ...photo });
    return selfUser(world, session);
  });

  api.delete('/corvane_auth/user/me', async (request, reply) => {
    request.news = deleteHousehold(world, callerOf(request));
    return nothing(reply);
  });

  api.post('/corvane_auth/user/separate_households', async request => {
    const { session, household } = callerOf(request);
    const { memberId } = bodyOf(object({ memberId: number().required() }), request);
    if (memberId === session.member) throw invalid('It is the other adult who leaves the household.');
    request.news = separateHouseholds(world, household, memberId);
    return selfUser(world, session);
  });

  api.post('/corvane_auth/email_verification/send_verification_email', async (request, reply) => {
    const { email } = bodyOf(object({ email: string().required() }), request);
    sendVerificationMailAgain(world, callerOf(request).household, email);
    return nothing(reply);
  });

  api.post('/corvane_auth/email_verification/verify_email', async (request, reply) => {
    const { code } = bodyOf(object({ code: string().required() }), request);
    request.news = verifyEmail(world, callerOf(request).household, code);
    return nothing(reply);
  });

  api.get('/corvane_auth/user_flags/:id', async request => ownHousehold(request).flags);

  api.patch('/corvane_auth/user_flags/:id', async request => {
    const household = ownHousehold(request);
    request.news = changeFlags(world, household, bodyOf(flagsBody, request));
    return household.flags;
  });

  api.post('/corvane_auth/user_flags/:id/request_new_directory', async request => {
    const household = ownHousehold(request);
    request.news = changeFlags(world, household, {});
    return household.flags;
  });

  api.post('/corvane_auth/user/registered_users', async request => {
    const { household } = callerOf(request);
    const { phones } = bodyOf(object({ phones: array(mixed()).required() }), request);
    return { registered: phones.map(phone => findByNumber(world, household, phone)) };
  });

  api.post('/corvane_auth/user/add_new_user_to_directory', async request => {
    const person = bodyOf(newFamilyBody, request);
    const { household, pushes } = inviteNewFamily(world, callerOf(request).household, person);
    request.news = pushes;
    return publicUser(world, household);
  });

  api.post('/corvane_auth/user/add_existing_user_to_directory', async (request, reply) => {
    const { household } = callerOf(request);
    const { user, directory, directoryByCode } = bodyOf(addFamilyBody, request);
    if (directoryByCode) request.news = joinByCode(world, household, user, directoryByCode);
    else if (directory) request.news = addToCommunity(world, household, user, directory);
    else throw invalid('Which community?');
    return nothing(reply);
  });
};

const ownHousehold = (request: Parameters<typeof callerOf>[0]) => {
  const { household } = callerOf(request);
  if (idOf(request) !== household.id) throw forbidden('These flags belong to another family.');
  return household;
};
