import { EDirectoryType, type StructuredDirectoryType } from '../../../constants';

export type BranchValues = {
  type: StructuredDirectoryType;
  terminalName: string;
  terminalOpportunitySize: string;
  multipleClassesPerAgeGroup: boolean | null;
  /** The level above the class, as it was typed or chosen. */
  multipleClassPerAgeGroupMacroName: string;
};

/** A grouping that was given before the answer became "No" is left out. */
export const toPath = (rootName: string, values: BranchValues) => {
  const hasGrouping = values.type === EDirectoryType.ELEMENTARY || values.multipleClassesPerAgeGroup;

  return [
    rootName,
    ...(hasGrouping ? [values.multipleClassPerAgeGroupMacroName] : []),
    values.terminalName,
  ].map(name => name.trim());
};

const structureNote = (place: string) =>
  `If you have multiple kids in the ${place}, setup the parent community with one and you can add the rest of the ${place} structure later.`;

const school = {
  classPlaceholder: 'E.g.  Ms. Tarrow’s class',
  structureNote: structureNote('school'),
  sizeQuestion: 'About how many kids are in the class?',
};

export const branchTexts = {
  [EDirectoryType.PRESCHOOL]: {
    ...school,
    classQuestion: 'What is the name of your kid’s class?',
    groupingQuestion: 'Does your preschool have multiple classes per age group?',
  },
  [EDirectoryType.ELEMENTARY]: {
    ...school,
    classQuestion: 'What is the name of their class?',
    groupingQuestion: 'What grade is your kid in?',
  },
  [EDirectoryType.TEAM]: {
    classQuestion: 'Give your kid’s class/team a name',
    classPlaceholder: 'E.g. Ballet IIC',
    structureNote: structureNote('club'),
    sizeQuestion: 'How many kids are in the class/team?',
    groupingQuestion: 'Does it roll up into a larger group?',
  },
};
