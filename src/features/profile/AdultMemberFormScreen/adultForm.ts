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
  const { email, isVisibleOnProfile } = adult?.profileEmail ?? {};

  return {
    ...memberValues(adult),
    lastName: adult?.lastName ?? '',
    profilePhone: { phone: formattedNumber, countryCode: countryCode ?? homeCountry },
    // Null until the family has decided: a first number or address is there to be used.
    phoneIsVisibleOnProfile: adult?.approvedPhone ? !!adult.phoneIsVisibleOnProfile : null,
    phoneHasAccountAccess: adult?.approvedPhone ? !!adult.phoneHasAccountAccess : null,
    profileEmail: { email: email ?? '' },
    emailIsVisibleOnProfile: email ? !!isVisibleOnProfile : null,
    roles: noRoleChanges,
  };
};

export type AdultValues = ReturnType<typeof adultValues>;

type PhoneKeys = Pick<FamilyMember, 'approvedPhone' | 'phoneHasAccountAccess' | 'phoneIsVisibleOnProfile'>;

const phoneKeys = (values: AdultValues, stored?: FamilyMember): PhoneKeys => {
  const { profilePhone } = values;
  if (!profilePhone.phone) return stored?.approvedPhone ? { approvedPhone: '' } : {};

  return {
    approvedPhone: PhoneUtil.toE164(profilePhone.phone, profilePhone.countryCode) ?? stored?.approvedPhone,
    phoneHasAccountAccess: values.phoneHasAccountAccess ?? true,
    phoneIsVisibleOnProfile: values.phoneIsVisibleOnProfile ?? true,
  };
};

const emailKeys = (
  { profileEmail: { email }, emailIsVisibleOnProfile }: AdultValues,
  stored?: FamilyMember,
): Pick<FamilyMember, 'profileEmail'> => {
  if (email) return { profileEmail: { email, isVisibleOnProfile: emailIsVisibleOnProfile ?? true } };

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
