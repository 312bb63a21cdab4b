export enum PermissionStatus {
  Granted = 'granted',
  Denied = 'denied',
  NotDetermined = 'not-determined',
  Unknown = 'unknown',
  /** A partial grant, such as a chosen subset of the photos. */
  Limited = 'limited',
}

/** One device permission as the app last saw it. */
export class Permission {
  constructor(
    readonly status: PermissionStatus = PermissionStatus.Unknown,
    /** The platform's own answer. */
    readonly rawValue: string = PermissionStatus.Unknown,
    readonly details?: unknown,
  ) {}

  get isPartiallyGranted(): boolean {
    return this.status === PermissionStatus.Limited;
  }

  get isGranted(): boolean {
    return this.status === PermissionStatus.Granted || this.isPartiallyGranted;
  }

  /** Whether the person has answered the question at all. */
  get isSet(): boolean {
    return this.status !== PermissionStatus.NotDetermined && this.status !== PermissionStatus.Unknown;
  }
}
