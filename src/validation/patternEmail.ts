/** No two of its parts can match the same characters, so a long text without "@" fails at once. */
export const patternEmail = /^[\w'+-]+(?:\.[\w'+-]+)*@(?:[a-z\d-]+\.)+[a-z]{2,}$/i;

/** Keyboards put a blank after an address that they suggest, and an iPhone's may type ’ for an apostrophe. */
export const tidyEmail = (typed: string) => typed.trim().replaceAll('’', "'");
