import { useNavigation } from '@react-navigation/native';

import { EFYISourceType, RouteConstants } from '../../../constants';
import { useParameterizedSelector } from '../../../store';
import { select } from '../../../store/selectors';
import { Credit } from './Credit';

/** Where an FYI came from. */
export const FYICreatorRow = ({ fyiId }: { fyiId: number }) => {
  const navigation = useNavigation();
  const fyi = useParameterizedSelector(select.communityFyis.byId, fyiId);
  const root = useParameterizedSelector(select.selfUser.rootForDirectoryId, fyi?.directory?.id ?? 0);
  if (!fyi) return null;

  const creatorName = fyi.creator?.familyName ?? '';
  const openImport = () =>
    navigation.navigate(RouteConstants.private.IMPORT_GOOGLE_CALENDAR, { directoryId: root?.id });

  switch (fyi.sourceType) {
    case EFYISourceType.FROM_DRAFT:
      return <Credit label="Reviewed by" name={fyi.reviewedBy?.familyName ?? ''} />;
    case EFYISourceType.CSV_IMPORT:
      return <Credit label="Imported by" name={creatorName} />;
    case EFYISourceType.GOOGLE_CALENDAR:
    case EFYISourceType.GOOGLE_CALENDAR_DELINKED:
      return <Credit label="Synced from" name="Google calendar" onPress={openImport} />;
    case EFYISourceType.ICAL:
    case EFYISourceType.ICAL_DELINKED:
      return <Credit label="Synced from" name="Webcal/ICal" />;
    default:
      return <Credit label="Added by" name={creatorName} />;
  }
};
