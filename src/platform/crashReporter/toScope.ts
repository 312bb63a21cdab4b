import type { CrashContext } from './contract';

export const toScope = ({ level, tags, user, ...extra }: CrashContext = {}) => ({ level, tags, user, extra });
