/** Phones hand nothing out. */
export const exposeStore = (_store: object) => {};
