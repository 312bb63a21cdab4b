import { EDirectoryType, type StructuredDirectoryType } from '../../../constants';
import { TextUtil } from '../../../utils';
import { getComplexStructureNote, toSupportNote } from '../../onboarding';

const wordsFor = (type: StructuredDirectoryType) =>
  type === EDirectoryType.TEAM
    ? { place: 'club', one: 'class/team', many: 'classes/teams' }
    : { place: 'school', one: 'classroom', many: 'classrooms' };

const notes = {
  [EDirectoryType.PRESCHOOL]: toSupportNote(
    'if your school structure is more complex, and we’ll get you sorted.',
  ),
  [EDirectoryType.ELEMENTARY]: getComplexStructureNote(EDirectoryType.ELEMENTARY),
  [EDirectoryType.TEAM]: toSupportNote('if your club structure is more complex, we’ll get you sorted.'),
};

export const getEditorTexts = (type: StructuredDirectoryType) => {
  const { place, many } = wordsFor(type);

  return {
    title: `Add in the ${many}`,
    description: `Start by adding your kids’ ${many}.\n\nYou can add in the rest of the ${place} structure now or later, so other parents can join their ${many}.`,
    note: notes[type],
  };
};

export const getSelectionTexts = (type: StructuredDirectoryType, rootName: string) => {
  const { one, many } = wordsFor(type);

  return {
    title: `Select your ${many}`,
    description: `Select the ${many} your kid(s) belong to.`,
    note: `Note: Each ${one} is a Tandrel community, with its own directory, shared calendar and community chat, and only accessible to families within ${TextUtil.escapeMarkup(rootName)}.`,
  };
};
