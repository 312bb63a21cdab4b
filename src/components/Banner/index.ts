/*
 * Gives the base banner out as `Banner.Base`, and the update banner by its own name.
 */
import { Base } from './Base';

export { UpdateAppBanner } from './UpdateAppBanner';

export const Banner = { Base };
