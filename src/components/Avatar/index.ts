export { Avatar } from './Avatar';
export { EAvatarMaskType } from './maskType';
