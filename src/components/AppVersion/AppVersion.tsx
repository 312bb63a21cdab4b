import { appConfig } from '../../config';
import { useAppSelector } from '../../store';
import { select } from '../../store/selectors';
import { Text } from '../Text';

/** Tells testers which build they hold. */
export const AppVersion = () => {
  const codePushVersion = useAppSelector(select.device.codePushVersion);
  const { environment, version, build } = appConfig.AppInfo;

  return environment === 'staging' ? (
    <Text weight="SemiBold">{`v${version}; build: ${build}; codepush: ${codePushVersion ?? 'N/A'};`}</Text>
  ) : null;
};
