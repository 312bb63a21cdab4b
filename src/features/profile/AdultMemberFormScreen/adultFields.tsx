import { useController } from 'react-hook-form';

import { Button, EPrimaryButtonType, EPrimaryButtonVariant } from '../../../components';
import { EDirectoryRole } from '../../../constants';
import { useAppDispatch, useSaving } from '../../../store';
import { AuthAction, showInfo } from '../../../store/actions';
import type { DirectoryRole, FamilyMember } from '../../../types';
import { toastMs } from '../../../utils';
import { tidyEmail } from '../../../validation';
import { RoleAsIcon } from '../cards/roleTexts';
import { BuddyRoleManager } from '../DirectoryRoleManager/BuddyRoleManager';
import { DirectoryRoleManager } from '../DirectoryRoleManager/DirectoryRoleManager';
import { roleChangesTo, withRoleChanges } from '../DirectoryRoleManager/roleActions';
import { mailSent, type AdultValues } from './adultForm';
import { EmailCard } from './EmailCard';
import { PhoneCard } from './PhoneCard';

type Props = { stored?: FamilyMember; isSignedIn: boolean };

export const PhoneField = ({ isSignedIn }: Pick<Props, 'isSignedIn'>) => {
  const { field, fieldState } = useController<AdultValues, 'profilePhone'>({ name: 'profilePhone' });
  const { field: visibility } = useController<AdultValues, 'phoneIsVisibleOnProfile'>({
    name: 'phoneIsVisibleOnProfile',
  });
  const { field: access } = useController<AdultValues, 'phoneHasAccountAccess'>({
    name: 'phoneHasAccountAccess',
  });

  const hasNumber = !!field.value.phone;

  return (
    <PhoneCard
      {...field.value}
      setPhone={phone => field.onChange({ ...field.value, phone })}
      setCountryCode={countryCode => field.onChange({ ...field.value, countryCode })}
      isSignedIn={isSignedIn}
      isVisibleOnProfile={visibility.value ?? hasNumber}
      setIsVisibleOnProfile={visibility.onChange}
      canAccessFamilyAccount={access.value ?? hasNumber}
      setCanAccessFamilyAccount={access.onChange}
      error={fieldState.error?.message}
    />
  );
};

export const EmailField = ({ stored, isSignedIn }: Props) => {
  const dispatch = useAppDispatch();
  const { saveUnderSpinner } = useSaving(undefined, toastMs.short);
  const { field: address, fieldState } = useController<AdultValues, 'profileEmail.email'>({
    name: 'profileEmail.email',
  });
  const { field: visibility } = useController<AdultValues, 'emailIsVisibleOnProfile'>({
    name: 'emailIsVisibleOnProfile',
  });
  const { email: storedEmail, isVerified = false } = stored?.profileEmail ?? {};
  const isStored = !!storedEmail && address.value === storedEmail;

  const sendAgain = async () => {
    const isSent = await saveUnderSpinner(() => dispatch(AuthAction.sendVerificationEmail(address.value)));
    if (isSent) dispatch(showInfo(mailSent));
  };

  return (
    <>
      <EmailCard
        email={address.value}
        setEmail={typed => address.onChange(tidyEmail(typed))}
        isVisibleOnProfile={visibility.value ?? !!address.value}
        setIsVisibleOnProfile={visibility.onChange}
        isVerifiedEmail={isStored && isVerified}
        enableAutoComplete={isSignedIn}
        error={fieldState.error?.message}
      />
      {isStored && !isVerified && (
        <Button.Primary
          type={EPrimaryButtonType.FLAT}
          variant={EPrimaryButtonVariant.TRANSPARENT}
          label="Send verification email again"
          onPress={sendAgain}
        />
      )}
    </>
  );
};

export const RoleFields = ({ held }: { held: DirectoryRole[] }) => {
  const { field } = useController<AdultValues, 'roles'>({ name: 'roles' });
  const roles = {
    userDirectoryRoles: withRoleChanges(held, field.value),
    setDirectoryRoles: (wanted: DirectoryRole[]) => field.onChange(roleChangesTo(wanted, held)),
  };

  return (
    <>
      <DirectoryRoleManager
        {...roles}
        directoryRole={EDirectoryRole.PARENT_LEADER}
        title="Parent Leader"
        description="Are you a parent leader in any of the following communities?"
        icon={RoleAsIcon[EDirectoryRole.PARENT_LEADER]}
      />
      <BuddyRoleManager {...roles} />
    </>
  );
};
