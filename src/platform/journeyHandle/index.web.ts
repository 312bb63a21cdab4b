declare global {
  var tandrelStore: object | undefined;
}

/** The browser build is for development: journeys read the running app's store here. */
export const exposeStore = (store: object) => {
  globalThis.tandrelStore = store;
};
