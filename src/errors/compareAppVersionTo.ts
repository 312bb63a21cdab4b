import { appConfig } from '../config';

type Version = { core: number[]; prerelease: string[] };

const number = '(?:0|[1-9]\\d*)';
const identifier = `(?:${number}|\\d*[A-Za-z-][0-9A-Za-z-]*)`;
const semanticVersion = new RegExp(
  `^(${number})\\.(${number})\\.(${number})(?:-(${identifier}(?:\\.${identifier})*))?(?:\\+[0-9A-Za-z-]+(?:\\.[0-9A-Za-z-]+)*)?$`,
);

const parse = (version: string): Version => {
  const match = semanticVersion.exec(version);

  if (!match) {
    throw new Error(`Not a semantic version: ${version}`);
  }

  return { core: match.slice(1, 4).map(Number), prerelease: match[4]?.split('.') ?? [] };
};

/** The first run of one to three dotted numbers, missing ones taken as 0. */
const installedCore = (): number[] => {
  const run = /\d+(?:\.\d+){0,2}/.exec(appConfig.AppInfo.version);

  if (!run) {
    throw new Error('The app has no version number');
  }

  const [major = 0, minor = 0, patch = 0] = run[0].split('.').map(Number);

  return [major, minor, patch];
};

/**
 * Compares the installed app with one the backend announces: -1, 0 or 1. An
 * announcement that cannot be read never makes the installed app the older one.
 */
export const compareAppVersionTo = (version: string, build: number): number => {
  try {
    const installed = installedCore();
    const announced = parse(version);
    const difference = installed.map((part, index) => part - (announced.core[index] ?? 0)).find(Boolean);

    if (difference) {
      return Math.sign(difference);
    }

    // The installed version is a release, which ranks above its own previews.
    return announced.prerelease.length ? 1 : Math.sign(appConfig.AppInfo.build - build);
  } catch {
    return 1;
  }
};
