import { FamilyMemberType } from '../../../constants';
import type { FamilyMember } from '../../../types';
import { PhoneUtil } from '../../../utils';
import { noRoleChanges } from '../DirectoryRoleManager/roleActions';
import { memberBody, memberValues } from '../forms/memberValues';

/** Follows each verification mail. */
export const mailSent = {
  id: 'app.email_verification.verification_email_sent',
  defaultMessage: 'A verification email has been sent.',
};

export const adultValues = (adult: FamilyMember | undefined, homeCountry: string) => {
  const { formattedNumber, countryCode } = PhoneUtil.parseWithoutCountryCode(adult?.approvedPhone);

  return {
    ...memberValues(adult),
    lastName: adult?.lastName ?? '',
    profilePhone: { phone: formattedNumber, countryCode: countryCode ?? homeCountry },
    phoneIsVisibleOnProfile: !!adult?.phoneIsVisibleOnProfile,
    phoneHasAccountAccess: !!adult?.phoneHasAccountAccess,
    profileEmail: { email: adult?.profileEmail?.email ?? '' },
    emailIsVisibleOnProfile: !!adult?.profileEmail?.isVisibleOnProfile,
    roles: noRoleChanges,
  };
};

export type AdultValues = ReturnType<typeof adultValues>;

type PhoneKeys = Pick<FamilyMember, 'approvedPhone' | 'phoneHasAccountAccess' | 'phoneIsVisibleOnProfile'>;

const phoneKeys = (values: AdultValues, stored?: FamilyMember): PhoneKeys => {
  const { profilePhone, phoneHasAccountAccess, phoneIsVisibleOnProfile } = values;
  if (!profilePhone.phone) return stored?.approvedPhone ? { approvedPhone: '' } : {};

  return {
    approvedPhone: PhoneUtil.toE164(profilePhone.phone, profilePhone.countryCode) ?? stored?.approvedPhone,
    phoneHasAccountAccess,
    phoneIsVisibleOnProfile,
  };
};

const emailKeys = (
  { profileEmail: { email }, emailIsVisibleOnProfile: isVisibleOnProfile }: AdultValues,
  stored?: FamilyMember,
): Pick<FamilyMember, 'profileEmail'> => {
  if (email) return { profileEmail: { email, isVisibleOnProfile } };

  return stored?.profileEmail?.email ? { profileEmail: { email: '' } } : {};
};

export const adultBody = (values: AdultValues, stored?: FamilyMember, photoFilename?: string) => ({
  type: FamilyMemberType.ADULT,
  ...memberBody(values),
  lastName: values.lastName,
  ...phoneKeys(values, stored),
  ...emailKeys(values, stored),
  ...(photoFilename && { photoFilename }),
});

export type AdultBody = ReturnType<typeof adultBody>;

export const setsNewEmail = ({ profileEmail }: AdultBody, before?: FamilyMember) =>
  !!profileEmail?.email && profileEmail.email !== before?.profileEmail?.email;

export const givesAccess = ({ approvedPhone, phoneHasAccountAccess }: AdultBody, before?: FamilyMember) =>
  !!phoneHasAccountAccess && (approvedPhone !== before?.approvedPhone || !before?.phoneHasAccountAccess);
