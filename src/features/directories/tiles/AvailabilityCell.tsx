import { useNavigation } from '@react-navigation/native';
import { memo } from 'react';

import { RouteConstants } from '../../../constants';
import { useAppSelector } from '../../../store';
import { getFamilyDirectoryRoles } from '../../../store/model';
import { select } from '../../../store/selectors';
import { AvailabilityCellMask } from './AvailabilityCellMask';
import { FamilyTile } from './FamilyTile';

type Props = { width: number; directoryId?: number; isImageMirrored?: boolean };

/** The tile of the own family. */
export const AvailabilityCell = memo(function AvailabilityCell({
  width,
  directoryId,
  isImageMirrored,
}: Props) {
  const navigation = useNavigation();
  const family = useAppSelector(select.selfUser.data);
  const joined = useAppSelector(select.selfUser.directories);
  const map = useAppSelector(select.selfUser.directoryMap);

  return (
    <FamilyTile
      family={family}
      name={family.familyName}
      roles={getFamilyDirectoryRoles(map[directoryId ?? 0], family.familyMembers, joined, map)}
      width={width}
      textWidth={(2 / 3) * width}
      childNamesWidth={width / 2}
      directoryId={directoryId}
      isImageMirrored={isImageMirrored}
      onPress={() => navigation.navigate(RouteConstants.private.PROFILE, { isSelfUser: true })}
    >
      <AvailabilityCellMask
        user={family}
        photoUrl={family.profilePhotoUrl}
        width={width}
        hasUpcoming={false}
        isMirrored={isImageMirrored}
      />
    </FamilyTile>
  );
});
