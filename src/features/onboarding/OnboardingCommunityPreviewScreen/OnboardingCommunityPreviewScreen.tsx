import { useNavigation } from '@react-navigation/native';

import { EDirectorySourceType, EDirectoryType, RouteConstants } from '../../../constants';
import { getBranchSetup } from '../../../store/model';
import { CommunityQuestions, useCommunityQuestions } from '../NewCommunity/CommunityQuestions';
import { getComplexStructureNote } from '../NewCommunity/SupportNote';
import { firstCommunity, useFirstCommunity } from '../NewCommunity/useFirstCommunity';
import { SetUpLayout } from '../ProfileStack/SetUpLayout';

const sourceType = EDirectorySourceType.NEW_USER_SELF_FORMING;

export const OnboardingCommunityPreviewScreen = () => {
  const navigation = useNavigation();
  const create = useFirstCommunity();

  const { control, button } = useCommunityQuestions(firstCommunity, ({ type, rootName, zipcode }) =>
    type === EDirectoryType.FRIEND
      ? create(getBranchSetup([rootName], type, { zipcode, sourceType }))
      : navigation.navigate(RouteConstants.auth.ONBOARDING_COMMUNITY_STRUCTURE, {
          name: rootName,
          note: getComplexStructureNote(type, type === EDirectoryType.PRESCHOOL ? 'Note:  ' : undefined),
          type,
          zipcode,
        }),
  );

  return (
    <SetUpLayout title="Setup your parent community" button={button}>
      <CommunityQuestions control={control} />
    </SetUpLayout>
  );
};
