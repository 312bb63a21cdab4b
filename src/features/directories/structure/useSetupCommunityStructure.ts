import { useNavigation } from '@react-navigation/native';

import { EDirectorySourceType, EDirectoryType, RouteConstants } from '../../../constants';
import { useCloseScreens } from '../../../routing';
import { useAppDispatch, useSaving, type AppThunk } from '../../../store';
import { AppStateAction } from '../../../store/actions';
import { getDirectoriesByRoot, getTreeSetup, type Community } from '../../../store/model';
import { select } from '../../../store/selectors';
import type { Directory } from '../../../types';
import { GlobalSpinner, Sketch } from '../../../utils';
import { setUpCommunity, type CommunityAnswers } from '../../onboarding';

const sourceType = EDirectorySourceType.APP_SELF_FORMING;

/** What the wizard's first step asks for. */
export const newCommunity = new Sketch<Partial<CommunityAnswers>>();

/** Gives a way to send a drawn tree. It reports a failure itself, also one of `onCreated`. */
export const useSetupCommunityStructure = () => {
  const dispatch = useAppDispatch();
  const { save } = useSaving();

  return (
    nodes: Community[],
    joined: Community[],
    zipcode: string,
    buddyOf: Community | undefined,
    onCreated: (root: Directory) => void,
  ) =>
    save(async () => {
      const structure = getTreeSetup(nodes, joined, buddyOf, { zipcode, sourceType });
      GlobalSpinner.show();
      onCreated(await dispatch(setUpCommunity(newCommunity, structure)).finally(GlobalSpinner.hide));
    });
};

const selectOwnCommunity =
  (root: Directory): AppThunk =>
  (dispatch, getState) => {
    const joined = select.selfUser.directories(getState());
    const belowRoot = getDirectoriesByRoot(joined)[root.id] ?? [];
    const [first, second] = joined.filter(
      ({ id, isMacroDir, directoryType }) =>
        belowRoot.includes(id) && !isMacroDir && directoryType !== EDirectoryType.ADMIN_ONLY,
    );

    dispatch(AppStateAction.setSelectedDirectory(first && !second ? first : root, false));
  };

/** The tabs then show the family's only community in the new tree, or else its root. */
export const useSelectCommunityForCalendarNux = () => {
  const dispatch = useAppDispatch();

  return (root: Directory) => dispatch(selectOwnCommunity(root));
};

/** Gives the way from the wizard's step of this number to the feed of what it has created. Ends what the steps began. */
export const useFinishWizard = (step: number, sketchesOfSteps: Sketch[]) => {
  const navigation = useNavigation();
  const close = useCloseScreens(newCommunity);
  const selectCommunity = useSelectCommunityForCalendarNux();

  return (root: Directory) => {
    for (const sketch of sketchesOfSteps) sketch.end();
    close(step);
    navigation.navigate(RouteConstants.private.FEED);
    selectCommunity(root);
  };
};
