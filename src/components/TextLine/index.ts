import { Html } from './Html';
import { Link } from './Link';

export const TextLine = { Html, Link };
