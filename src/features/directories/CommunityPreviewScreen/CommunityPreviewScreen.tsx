import { useNavigation } from '@react-navigation/native';

import { EDirectorySourceType, EDirectoryType, RouteConstants } from '../../../constants';
import { useCloseScreens, useRouteParams } from '../../../routing';
import { useAppDispatch, useSaving } from '../../../store';
import { AppStateAction, UserAction } from '../../../store/actions';
import { getBranchSetup } from '../../../store/model';
import { CommunityQuestions, SetUpLayout, useCommunityQuestions, setUpCommunity } from '../../onboarding';
import { newCommunity } from '../structure/useSetupCommunityStructure';
import { getEditorTexts } from '../structure/wizardTexts';

const { NEW_COMMUNITY_PREVIEW, NEW_COMMUNITY_STRUCTURE } = RouteConstants.private;
const sourceType = EDirectorySourceType.APP_SELF_FORMING;

/** The wizard's first step, and the only one of a friend group. */
export const CommunityPreviewScreen = () => {
  const params = useRouteParams(NEW_COMMUNITY_PREVIEW);
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const close = useCloseScreens(newCommunity);
  const { saveUnderSpinner } = useSaving();

  const { control, button } = useCommunityQuestions(
    newCommunity,
    async ({ type, rootName: name, zipcode }) => {
      if (type !== EDirectoryType.FRIEND) {
        navigation.navigate(NEW_COMMUNITY_STRUCTURE, { name, type, zipcode, ...getEditorTexts(type) });
        return;
      }

      const isSaved = await saveUnderSpinner(async () => {
        const group = await dispatch(
          setUpCommunity(newCommunity, getBranchSetup([name], type, { zipcode, sourceType })),
        );
        await dispatch(UserAction.fetchMyUserInfo());
        dispatch(AppStateAction.setSelectedDirectory(group, false));
      });
      if (isSaved) close();
    },
  );

  return (
    <SetUpLayout
      title="Create a new community"
      hideBackButton
      onClose={params?.isClosable ? () => close() : undefined}
      button={button}
    >
      <CommunityQuestions control={control} />
    </SetUpLayout>
  );
};
