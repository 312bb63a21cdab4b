import { useController, useFormState, useWatch, type Control } from 'react-hook-form';

import { EDirectoryType, type StructuredDirectoryType } from '../../../constants';
import { useValidatedForm } from '../../../hooks';
import type { Sketch } from '../../../utils';
import { communityPreviewValidatorSchema } from '../../../validation';
import { Answer, Question, TextQuestion } from './Question';

type Kind = StructuredDirectoryType | EDirectoryType.FRIEND;
export type CommunityAnswers = { type?: Kind; rootName: string; zipcode: string };

const noAnswers: CommunityAnswers = { rootName: '', zipcode: '' };

const school = {
  nameQuestion: 'What is the name of the school?',
  zipQuestion: 'What zipcode is the school in?',
};

const kinds: {
  type: Kind;
  label: string;
  detail?: string;
  nameQuestion: string;
  sampleName: string;
  zipQuestion: string;
}[] = [
  { type: EDirectoryType.PRESCHOOL, label: 'Preschool', sampleName: 'Little Acorns Preschool', ...school },
  {
    type: EDirectoryType.ELEMENTARY,
    label: 'Elementary',
    detail: 'May include grades beyond K-5 (e.g. TK, 6-8th)',
    sampleName: 'Birch Hill Elementary',
    ...school,
  },
  {
    type: EDirectoryType.TEAM,
    label: 'Activity club or league',
    nameQuestion: 'What is the name of the club or league?',
    sampleName: 'Eastside Soccer Club',
    zipQuestion: 'What zipcode is the club in?',
  },
  {
    type: EDirectoryType.FRIEND,
    label: 'Friend group',
    nameQuestion: 'Give your community a name',
    sampleName: 'Hangouters',
    zipQuestion: 'What zipcode are you in?',
  },
];

/** The form behind `CommunityQuestions`, and the button that hands its answers on. */
export const useCommunityQuestions = (
  sketch: Sketch<Partial<CommunityAnswers>>,
  onNext: (answers: Required<CommunityAnswers>) => unknown,
) => {
  const { control, handleSubmit } = useValidatedForm(communityPreviewValidatorSchema, noAnswers, { sketch });
  const { isValid, isSubmitting } = useFormState({ control });
  // The schema lets both pass, so that neither shows a message while it is missing.
  const [type, zipcode] = useWatch({ control, name: ['type', 'zipcode'] });

  return {
    control,
    button: {
      disabled: !isValid || !type || !zipcode || isSubmitting,
      onPress: handleSubmit(
        answers => type && onNext({ ...answers, rootName: answers.rootName.trim(), type }),
      ),
    },
  };
};

/** What every new community is asked first: its kind, its name and where it is. */
export const CommunityQuestions = ({ control }: { control: Control<CommunityAnswers> }) => {
  const { field } = useController({ control, name: 'type' });
  const kind = kinds.find(({ type }) => type === field.value);

  return (
    <>
      <Question text="What kind of community is it?">
        {kinds.map(({ type, label, detail }) => (
          <Answer
            key={type}
            label={label}
            detail={detail}
            isChosen={type === field.value}
            onChoose={() => field.onChange(type)}
          />
        ))}
      </Question>
      {kind && (
        <>
          <TextQuestion
            control={control}
            name="rootName"
            text={kind.nameQuestion}
            placeholder={`E.g.  ${kind.sampleName}`}
            autoCapitalize="words"
          />
          <TextQuestion
            control={control}
            name="zipcode"
            text={kind.zipQuestion}
            placeholder="E.g.  97205"
            keyboardType="number-pad"
            autoComplete="postal-code"
          />
        </>
      )}
    </>
  );
};
