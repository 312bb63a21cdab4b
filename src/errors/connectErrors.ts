type Connection = {
  signOut: () => unknown;
  /** 0 or absent while nobody is signed in. */
  signedInUserId: () => number | undefined;
  /** The token that requests are sent with now. */
  currentToken: () => string | undefined;
};

const nobody: Connection = {
  signOut: () => undefined,
  signedInUserId: () => undefined,
  currentToken: () => undefined,
};

let connection = nobody;

/** Hands the error path what lies above it. Until then it reports and shows errors all the same. */
export const connectErrors = (connected: Connection): void => {
  connection = connected;
};

export const connected = (): Connection => connection;
