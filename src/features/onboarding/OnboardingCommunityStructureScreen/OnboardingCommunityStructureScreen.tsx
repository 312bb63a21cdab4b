import { useFormState } from 'react-hook-form';

import { EDirectorySourceType, EDirectoryType, RouteConstants } from '../../../constants';
import { useValidatedForm } from '../../../hooks';
import { useRouteParams } from '../../../routing';
import { getBranchSetup } from '../../../store/model';
import { sketchesBy } from '../../../utils';
import { OnboardingCommunityStructureValidationSchema } from '../../../validation';
import { TextQuestion } from '../NewCommunity/Question';
import { SupportNote } from '../NewCommunity/SupportNote';
import { useFirstCommunity } from '../NewCommunity/useFirstCommunity';
import { SetUpLayout } from '../ProfileStack/SetUpLayout';
import { Note } from '../ProfileStack/texts';
import { useIsTallScreen } from '../ProfileStack/useIsTallScreen';
import { branchTexts, toPath, type BranchValues } from './branchForm';
import { GradeQuestion, GroupingQuestion } from './GroupingQuestions';

const sourceType = EDirectorySourceType.NEW_USER_SELF_FORMING;

const branchOf = sketchesBy<[type: string], Partial<BranchValues>>();

/** Asks only for the family's own branch of the school or club; the rest can be added later. */
export const OnboardingCommunityStructureScreen = () => {
  const { name, note, type, zipcode } = useRouteParams(RouteConstants.auth.ONBOARDING_COMMUNITY_STRUCTURE);
  const create = useFirstCommunity();
  const isTall = useIsTallScreen();
  const { control, handleSubmit } = useValidatedForm<BranchValues>(
    OnboardingCommunityStructureValidationSchema,
    {
      type,
      terminalName: '',
      terminalOpportunitySize: '',
      multipleClassesPerAgeGroup: null,
      multipleClassPerAgeGroupMacroName: '',
    },
    { sketch: branchOf(type) },
  );
  const { isValid, isSubmitting } = useFormState({ control });
  const texts = branchTexts[type];
  const hasGrades = type === EDirectoryType.ELEMENTARY;

  const finish = handleSubmit(values =>
    create({
      ...getBranchSetup(toPath(name, values), type, { zipcode, sourceType }),
      defaultTerminalOpportunitySize: values.terminalOpportunitySize,
    }),
  );

  return (
    <SetUpLayout
      title="Setup your parent community"
      aboveButton={isTall && <SupportNote text={note} />}
      button={{ label: 'Finish community setup', disabled: !isValid || isSubmitting, onPress: finish }}
      disableKeyboardAdjust
    >
      {hasGrades && <GradeQuestion control={control} />}
      <TextQuestion
        control={control}
        name="terminalName"
        text={texts.classQuestion}
        placeholder={texts.classPlaceholder}
        note={!hasGrades && <Note text={texts.structureNote} />}
      />
      <TextQuestion
        control={control}
        name="terminalOpportunitySize"
        text={texts.sizeQuestion}
        placeholder="A guess is fine!"
        keyboardType="number-pad"
      />
      {!hasGrades && <GroupingQuestion control={control} />}
      {!isTall && <SupportNote text={note} />}
    </SetUpLayout>
  );
};
