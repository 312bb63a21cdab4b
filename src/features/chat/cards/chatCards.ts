import type { ComponentType } from 'react';

import type { ChatItem } from '../../../store/model';
import { ChatItemType } from '../../../types';
import { ActionCard } from './ActionCard';
import { AdminChatCard } from './AdminChatCard';
import { DefaultChatCard } from './DefaultChatCard';
import { EmailChatCard } from './email/EmailChatCard';
import { LoadingChatCard } from './LoadingChatCard';
import { DocumentChatCard } from './media/DocumentChatCard';
import { MultiPhotoChatCard } from './media/MultiPhotoChatCard';
import { PhotoChatCard } from './media/PhotoChatCard';
import { FYIChatCard } from './tools/FYIChatCard';

type ItemOf<Type, Item = ChatItem> = Item extends ChatItem
  ? Type extends Item['type']
    ? Item
    : never
  : never;

/** Which card draws which kind of item; a kind without a card draws nothing. */
export type ChatCards = { readonly [Type in ChatItemType]?: ComponentType<{ data: ItemOf<Type> }> };

/** What every chat can show. */
export const chatCards: ChatCards = {
  [ChatItemType.LOADING]: LoadingChatCard,
  [ChatItemType.TEXT]: DefaultChatCard,
  [ChatItemType.PHOTO]: PhotoChatCard,
  [ChatItemType.VIDEO]: PhotoChatCard,
  [ChatItemType.MULTI_PHOTO]: MultiPhotoChatCard,
  [ChatItemType.DOCUMENT]: DocumentChatCard,
  [ChatItemType.EMAIL]: EmailChatCard,
  [ChatItemType.FYI]: FYIChatCard,
  [ChatItemType.ADMIN_TEXT]: AdminChatCard,
  [ChatItemType.ACTION]: ActionCard,
};
