/** No two of its parts can match the same characters, so a long text without "@" fails at once. */
export const patternEmail = /^[\w+-]+(?:\.[\w+-]+)*@(?:[a-z\d-]+\.)+[a-z]{2,4}$/i;
