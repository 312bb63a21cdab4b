export { BACKDROP_LIGHT_BACKGROUND_COLOR, CONTEXT_MENU_STATE } from './constants';
export { ContextMenuItem } from './ContextMenuItem';
export { ContextMenuProvider } from './ContextMenuProvider';
export { ContextMenuReactionsSurface } from './ContextMenuReactionsSurface';
export { useContextMenu, type ContextMenuEntry } from './InternalContext';
export { reactToPost } from './reactToPost';
