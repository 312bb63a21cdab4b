/** A text that the message catalogue may replace. */
export type CatalogueEntry = { id: string; defaultMessage: string };

/** What an error toast shows. */
export type ErrorMessage = string | CatalogueEntry | { id?: string; title?: string; body: string };

/** Attached by an action to an error's `data` before the error is thrown on. */
export type ActionErrorRecord = { code?: string | number; message?: string | CatalogueEntry };
