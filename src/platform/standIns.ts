import type { AnalyticsProperties } from './analyticsClient/contract';
import type { AppState } from './appState/contract';
import type { AttributionEvent, AttributionParams, OpenReport } from './attribution/contract';
import type { CalendarDialogEvent } from './calendarDialog/contract';
import type { AddressBookContact } from './contacts/contract';
import { sampleAddressBook } from './contacts/sampleAddressBook';
import type { CrashContext } from './crashReporter/contract';
import { createListeners } from './listeners';
import type { Mail, MailApp } from './mailApps/contract';
import type { DevicePermissionAnswer, DevicePermissionName } from './permissions/contract';
import type { PushAuthorization, PushMessage } from './push/contract';
import type { Question } from './systemAlert/contract';

/**
 * The browser's side of what only a phone can do. Each stand-in completes at once and keeps what it
 * was handed, so that a journey can check it. A journey also decides what the stand-ins answer, and
 * brings about what a phone would report.
 */
export type StandIns = {
  // What the app handed over, oldest first
  openedLinks: string[];
  messages: { recipient: string; text: string }[];
  mails: { appId: string; mail: Mail }[];
  copiedTexts: string[];
  /** As base64. */
  copiedImages: string[];
  calendarEvents: CalendarDialogEvent[];
  shared: { message: string; title?: string }[];
  savedMedia: { uri: string; type: 'photo' | 'video'; album?: string }[];
  alerts: Question[];
  openedFiles: { uri: string; displayName: string }[];
  playedSounds: string[];
  reviewRequests: number;
  badgeCount: number;
  crashReports: { error?: string; message?: string; context?: CrashContext }[];
  analytics: {
    kind: 'screen' | 'track' | 'identify' | 'reset';
    name?: string;
    details?: AnalyticsProperties;
  }[];
  logLines: { message: string; context?: Record<string, unknown> }[];
  attributionEvents: { event: AttributionEvent; data?: Record<string, string> }[];

  // What they answer
  linkAtStart: string | null;
  notificationAtStart: PushMessage | null;
  referralAtStart: AttributionParams;
  firstReferral: AttributionParams;
  permissions: Record<DevicePermissionName, DevicePermissionAnswer>;
  pushAuthorization: PushAuthorization;
  contacts: AddressBookContact[];
  mailApps: MailApp[];
  /** The label of the choice; any other text dismisses the alert. */
  alertAnswer: string | null;
  dismissesShares: boolean;
  cancelsMessages: boolean;
  /** Whether some app can show the files that are opened. */
  hasFileViewer: boolean;

  // What a phone would report
  openLink(url: string): void;
  openNotification(message: PushMessage): void;
  openReferral(params: AttributionParams): void;
  /** Until then the page's own visibility decides. */
  changeAppState(state: AppState): void;
  shake(): void;
};

declare global {
  /** What is put here before the app loads replaces the answers below from the start. */
  var tandrelStandIns: StandIns;
}

const preparedAnswers: Partial<StandIns> = globalThis.tandrelStandIns;

/** A phone keeps this answer from one run to the next. */
export const PUSH_ALLOWED_KEY = 'push-allowed';

export const linkListeners = createListeners<string>();
export const notificationListeners = createListeners<PushMessage>();
export const referralListeners = createListeners<OpenReport>();
export const appStateListeners = createListeners<AppState>();
export const shakeListeners = createListeners<void>();

export const standIns: StandIns = {
  openedLinks: [],
  messages: [],
  mails: [],
  copiedTexts: [],
  copiedImages: [],
  calendarEvents: [],
  shared: [],
  savedMedia: [],
  alerts: [],
  openedFiles: [],
  playedSounds: [],
  reviewRequests: 0,
  badgeCount: 0,
  crashReports: [],
  analytics: [],
  logLines: [],
  attributionEvents: [],

  linkAtStart: null,
  notificationAtStart: null,
  referralAtStart: {},
  firstReferral: {},
  permissions: { contacts: 'denied', contactsWriting: 'denied', camera: 'denied', photoLibrary: 'denied' },
  pushAuthorization: globalThis.sessionStorage?.getItem(PUSH_ALLOWED_KEY) ? 'authorized' : 'not-determined',
  contacts: sampleAddressBook,
  mailApps: [{ id: 'gmail', title: 'Gmail' }],
  alertAnswer: null,
  dismissesShares: false,
  cancelsMessages: false,
  hasFileViewer: true,

  openLink: linkListeners.notify,
  openNotification: notificationListeners.notify,
  openReferral: params => referralListeners.notify({ params, error: null, uri: null }),
  changeAppState: appStateListeners.notify,
  shake: () => shakeListeners.notify(),

  ...preparedAnswers,
};

globalThis.tandrelStandIns = standIns;
