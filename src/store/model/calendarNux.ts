import { EAdditionalDirectoryIDs, EDirectoryStatus, EDirectoryType } from '../../constants';
import type { Directory, PseudoDirectory } from '../../types';

const hintedTypes = [
  EDirectoryType.PRESCHOOL,
  EDirectoryType.ELEMENTARY,
  EDirectoryType.TEAM,
  EDirectoryType.FRIEND,
];
const pastStatuses = [EDirectoryStatus.GRADUATED, EDirectoryStatus.TRANSITIONED];

/** A joined community for which the calendar set-up may be suggested at all. */
export const isValidCalendarNuxTerminal = (directory: Directory): boolean =>
  !directory.isMacroDir &&
  !directory.notPartOf &&
  hintedTypes.includes(directory.directoryType) &&
  !(directory.directoryStatus && pastStatuses.includes(directory.directoryStatus)) &&
  !!directory.enableCalendarNux;

/** Somebody has the calendar in hand there already. */
const isTakenCareOf = ({ aiBuddyCount = 0, isCalendarSetupComplete }: Directory) =>
  aiBuddyCount >= 2 || !!isCalendarSetupComplete;

export const shouldShowNuxInMacroDir = (terminals: readonly Directory[]): boolean => {
  const hinted = terminals.filter(isValidCalendarNuxTerminal);

  return hinted.length > 0 && !hinted.some(isTakenCareOf);
};

export const shouldShowNuxInTerminalDir = (directory: Directory): boolean => {
  if (!isValidCalendarNuxTerminal(directory)) return false;
  if (isTakenCareOf(directory) && !directory.hasStartedCalendarSetup) return false;

  return !(directory.isCalendarSetupComplete && directory.hasFinishedCalendarSetup);
};

/** Whether the calendar set-up is suggested for the directory that a screen shows. */
export const checkShouldShowCalendarNux = (
  directory: Directory | PseudoDirectory | null | undefined,
  terminals: readonly Directory[],
  treeDirectories: readonly Directory[],
): boolean => {
  if (!directory) return false;
  if (directory.id === EAdditionalDirectoryIDs.ALL_GROUPS) return shouldShowNuxInMacroDir(terminals);
  if (!('isMacroDir' in directory) || directory.notPartOf) return false;

  return directory.isMacroDir
    ? shouldShowNuxInMacroDir(treeDirectories)
    : shouldShowNuxInTerminalDir(directory);
};
