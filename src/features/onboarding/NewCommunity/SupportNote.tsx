import { settings } from '../../../config/settings';
import { EDirectoryType } from '../../../constants';
import { Note } from '../ProfileStack/texts';

const labels = { [settings.supportEmail]: 'contact us' };

/** Display markup that begins with a link to the support and goes on with the given words. */
export const toSupportNote = (rest: string, opening = 'Note: ') =>
  `${opening}<h>mailto:${settings.supportEmail}</h> ${rest}`;

/** For those whose school or club does not fit the tree that they can draw themselves. */
export const getComplexStructureNote = (type: EDirectoryType, opening?: string) =>
  toSupportNote(
    type === EDirectoryType.TEAM
      ? 'if your club structure is more complex, and we’ll get you sorted.'
      : 'if your school structure is more complex (e.g. blended grades or more hierarchy), and we’ll get you sorted.',
    opening,
  );

export const SupportNote = ({ text }: { text?: string }) =>
  text ? <Note text={text} linkTextEnabled hyperlinksMap={labels} /> : null;
