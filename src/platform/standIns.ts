import type { AnalyticsProperties } from './analyticsClient/contract';
import type { AppState } from './appState/contract';
import type { AttributionEvent, AttributionParams, OpenReport } from './attribution/contract';
import type { CalendarDialogEvent } from './calendarDialog/contract';
import { sampleAddressBook } from './contacts/sampleAddressBook';
import type { CrashReport } from './crashReporter/contract';
import { createListeners } from './listeners';
import type { Mail, MailApp } from './mailApps/contract';
import type { DevicePermissionAnswer, DevicePermissionName } from './permissions/contract';
import type { PushAuthorization, PushMessage } from './push/contract';
import type { Question } from './systemAlert/contract';

/** A phone keeps this answer from one run to the next. */
export const PUSH_ALLOWED_KEY = 'push-allowed';

export const linkListeners = createListeners<string>();
export const notificationListeners = createListeners<PushMessage>();
export const referralListeners = createListeners<OpenReport>();
export const appStateListeners = createListeners<AppState>();
export const shakeListeners = createListeners<void>();

const isPushAllowed = !!globalThis.sessionStorage?.getItem(PUSH_ALLOWED_KEY);

/**
 * The browser's side of what only a phone can do. Each stand-in completes at once and keeps what it
 * was handed, so that a journey can check it. A journey also decides what the stand-ins answer, and
 * brings about what a phone would report.
 */
export const standIns = {
  // What the app handed over, oldest first
  openedLinks: [] as string[],
  messages: [] as { recipient: string; text: string }[],
  mails: [] as { appId: string; mail: Mail }[],
  copiedTexts: [] as string[],
  /** As base64. */
  copiedImages: [] as string[],
  calendarEvents: [] as CalendarDialogEvent[],
  shared: [] as { message: string; title?: string }[],
  savedMedia: [] as { uri: string; type: 'photo' | 'video'; album?: string }[],
  alerts: [] as Question[],
  openedFiles: [] as { uri: string; displayName: string }[],
  playedSounds: [] as string[],
  badgeCount: 0,
  crashReports: [] as CrashReport[],
  analytics: [] as {
    kind: 'screen' | 'track' | 'identify' | 'reset';
    name?: string;
    details?: AnalyticsProperties;
  }[],
  logLines: [] as { message: string; context?: Record<string, unknown> }[],
  attributionEvents: [] as { event: AttributionEvent; data?: Record<string, string> }[],

  // What they answer
  linkAtStart: null as string | null,
  notificationAtStart: null as PushMessage | null,
  referralAtStart: {} as AttributionParams,
  firstReferral: {} as AttributionParams,
  permissions: {
    contacts: 'denied',
    contactsWriting: 'denied',
    camera: 'denied',
    photoLibrary: 'denied',
  } as Record<DevicePermissionName, DevicePermissionAnswer>,
  pushAuthorization: (isPushAllowed ? 'authorized' : 'not-determined') as PushAuthorization,
  contacts: sampleAddressBook,
  mailApps: [{ id: 'gmail', title: 'Gmail' }] as MailApp[],
  /** The label of the choice; any other text dismisses the alert. */
  alertAnswer: null as string | null,
  dismissesShares: false,
  cancelsMessages: false,
  /** Whether some app can show the files that are opened. */
  hasFileViewer: true,

  // What a phone would report
  openLink: linkListeners.notify,
  openNotification: notificationListeners.notify,
  openReferral: (params: AttributionParams) => referralListeners.notify({ params, error: null }),
  /** Until then the page's own visibility decides. */
  changeAppState: appStateListeners.notify,
  shake: () => shakeListeners.notify(),
};

declare global {
  /** What is put here before the app loads replaces the answers above from the start. */
  var tandrelStandIns: typeof standIns;
}

globalThis.tandrelStandIns = Object.assign(standIns, globalThis.tandrelStandIns);
