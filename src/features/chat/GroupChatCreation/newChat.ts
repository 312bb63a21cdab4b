/** Names what is begun of a new chat, in both of its steps. */
export const newChat = 'new chat';
