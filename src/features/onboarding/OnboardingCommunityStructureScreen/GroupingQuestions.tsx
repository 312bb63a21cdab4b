import type { ComponentProps } from 'react';
import { useController, useWatch, type Control } from 'react-hook-form';

import { GenericPill } from '../../../components';
import { EDirectoryType } from '../../../constants';
import { gradeOptions } from '../NewCommunity/gradeOptions';
import { Answer, Question, TextQuestion } from '../NewCommunity/Question';
import { Note } from '../ProfileStack/texts';
import { branchTexts, type BranchValues } from './branchForm';

type Props = { control: Control<BranchValues> };

const ageGroups = [
  { id: 'infants', val: 'Infants' },
  { id: 'toddlers', val: 'Toddlers' },
  { id: 'Pre-K', val: 'Pre-K' },
  { id: 'TK', val: 'TK' },
];

const GroupingPill = ({
  control,
  ...pill
}: Props & Omit<ComponentProps<typeof GenericPill>, 'selectedOption' | 'setSelectedOption'>) => {
  const { field } = useController({ control, name: 'multipleClassPerAgeGroupMacroName' });

  return (
    <GenericPill
      {...pill}
      shouldDropDownInheritWidth
      selectedOption={pill.options.find(({ val }) => val === field.value)}
      setSelectedOption={({ val }) => field.onChange(val)}
    />
  );
};

export const GradeQuestion = ({ control }: Props) => {
  const { groupingQuestion, structureNote } = branchTexts[EDirectoryType.ELEMENTARY];

  return (
    <Question text={groupingQuestion}>
      <GroupingPill control={control} options={gradeOptions} initialStateLabel="Select a grade..." />
      <Note text={structureNote} />
    </Question>
  );
};

/** Asked of a preschool or club once its class is described. */
export const GroupingQuestion = ({ control }: Props) => {
  const [type, name, size] = useWatch({ control, name: ['type', 'terminalName', 'terminalOpportunitySize'] });
  const { field } = useController({ control, name: 'multipleClassesPerAgeGroup' });
  if (!name || !size) return null;

  return (
    <Question text={branchTexts[type].groupingQuestion}>
      <Answer label="No" isChosen={field.value === false} onChoose={() => field.onChange(false)} />
      <Answer label="Yes..." isChosen={field.value === true} onChoose={() => field.onChange(true)} />
      {field.value &&
        (type === EDirectoryType.PRESCHOOL ? (
          <GroupingPill
            control={control}
            options={ageGroups}
            initialStateLabel="Select an age group..."
            pillDropDownLeftEmptySpace={32}
            shouldInverseDirection
          />
        ) : (
          <TextQuestion
            control={control}
            name="multipleClassPerAgeGroupMacroName"
            text="Give the larger group a name"
            placeholder="E.g.  Classical Dance"
          />
        ))}
    </Question>
  );
};
