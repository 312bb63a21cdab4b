import { appConfig } from '../config';

/** Three numbers, then a preview's name after "-" and a build's after "+". */
const semanticVersion =
  /^(0|[1-9]\d*)\.(0|[1-9]\d*)\.(0|[1-9]\d*)(-[\da-z-]+(?:\.[\da-z-]+)*)?(?:\+[\da-z-]+(?:\.[\da-z-]+)*)?$/i;

/**
 * Compares the installed app with one the backend announces: -1, 0 or 1. An
 * announcement that cannot be read never makes the installed app the older one.
 */
export const compareAppVersionTo = (version: string, build: number): number => {
  const [isVersion, major, minor, patch, preview] = semanticVersion.exec(version) ?? [];
  const [installed] = /\d+(?:\.\d+){0,2}/.exec(appConfig.AppInfo.version) ?? [];
  if (!isVersion || !installed) return 1;

  const parts = installed.split('.');
  const difference = [major, minor, patch]
    .map((announced, index) => Number(parts[index] ?? 0) - Number(announced))
    .find(Boolean);
  if (difference) return Math.sign(difference);

  // The installed version is a release, which ranks above its own previews.
  return preview ? 1 : Math.sign(appConfig.AppInfo.build - build);
};
