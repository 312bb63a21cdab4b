type Reason = {
  /** For developers. */
  detail?: string;
  /** Shown to the person as it stands. */
  userError?: string;
  message?: string;
};

/** Thrown anywhere below a route; the answer carries the status and the reason. */
export class Refusal extends Error {
  readonly reason: Reason;

  constructor(
    readonly status: number,
    reason: string | Reason,
  ) {
    const record = typeof reason === 'string' ? { detail: reason } : reason;
    super(record.detail ?? record.userError ?? record.message);
    this.reason = record;
  }
}

export const notFound = (what: string) => new Refusal(404, `There is no such ${what}.`);
export const forbidden = (why: string) => new Refusal(403, why);
export const invalid = (why: string) => new Refusal(400, why);

/** With words that the app shows as they stand. */
export const refused = (userError: string, status = 400) => new Refusal(status, { userError });
