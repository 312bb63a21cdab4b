import { useEffect, useState } from 'react';
import { Keyboard } from 'react-native';

import { EUploadToDirectory, RouteConstants } from '../../../constants';
import { useMonitoredMemo } from '../../../hooks';
import { useCloseScreens, useRouteParams } from '../../../routing';
import { useAppDispatch, useParameterizedSelector, useSaving } from '../../../store';
import { FamilyMemberAction } from '../../../store/actions';
import { select } from '../../../store/selectors';
import { ObjectUtil } from '../../../utils';
import { addChildFormValidationSchema } from '../../../validation';
import { useAddChildContext } from '../ChildCommunities/AddChildContext';
import { changesFor, membershipActions, withChoice, type CommunityChoice } from '../ChildCommunities/choices';
import { useCommunitiesForChildren } from '../ChildCommunities/GroupMembership';
import { useEditedMember } from '../forms/useEditedMember';
import { useProfileForm } from '../forms/useProfileForm';
import { childBody, childValues } from './childForm';

const useCommunityChoices = () => {
  const wanted = useRouteParams(RouteConstants.private.ADD_CHILD_MEMBER_FORM)?.preSelectedDirectory;
  // One that has no box could not be unticked.
  const preSelected = useCommunitiesForChildren().find(({ id }) => id === wanted)?.id;
  const [choices, setChoices] = useState(preSelected ? [{ directoryId: preSelected, value: true }] : []);

  const { setGroupArray } = useAddChildContext(preSelected);
  useEffect(() => () => setGroupArray?.([]), [setGroupArray]);

  return {
    preSelected,
    choices,
    choose: (choice: CommunityChoice) => setChoices(earlier => withChoice(earlier, choice)),
  };
};

export const useChildMemberForm = () => {
  const dispatch = useAppDispatch();
  const close = useCloseScreens();
  const { save: attempt, saveUnderSpinner } = useSaving();
  const child = useEditedMember();
  const stored = useParameterizedSelector(select.familyMembers.byId, child?.id);
  const { preSelected, choices, choose } = useCommunityChoices();
  const { form, opening, values, isReady, onPhotoPicked, newPhotoName } = useProfileForm(
    addChildFormValidationSchema(!!child),
    () => childValues(child),
    EUploadToDirectory.FAMILY_MEMBER,
  );

  const areCommunitiesChanged = useMonitoredMemo(
    'ChildMemberFormScreen.groupSelected',
    () => changesFor(stored, choices).length > 0,
    [stored, choices],
  );
  const areFieldsChanged = useMonitoredMemo(
    'ChildMemberFormScreen.formDataChanged',
    () => !ObjectUtil.isEqual(values, opening),
    [values, opening],
  );
  const saveDisabled = useMonitoredMemo(
    'ChildMemberFormScreen.saveDisabled',
    () => !(areCommunitiesChanged || areFieldsChanged) || !isReady,
    [areCommunitiesChanged, areFieldsChanged, isReady],
  );

  const save = form.handleSubmit(submitted => {
    Keyboard.dismiss();

    return saveUnderSpinner(async () => {
      const current = stored ? ObjectUtil.keepNews(submitted, opening, childValues(stored)) : submitted;
      const body = childBody(current, await newPhotoName());
      const saved = await dispatch(
        child
          ? FamilyMemberAction.updateMemberInfo(child.id, body)
          : FamilyMemberAction.addFamilyMember(body),
      );
      // The child is saved by now, so the form closes whatever becomes of these.
      await attempt(() => Promise.all(membershipActions(saved, choices).map(action => dispatch(action))));
      close();
    });
  });

  return { form, child, preSelected, choose, onPhotoPicked, saveDisabled, save };
};
