import { useEffect } from 'react';

import { EUploadToDirectory, RouteConstants } from '../../../constants';
import { useRouteParams } from '../../../routing';
import { createOnce } from '../../../services';
import { useAppDispatch, useSaving } from '../../../store';
import { FamilyMemberAction } from '../../../store/actions';
import { sketchesBy } from '../../../utils';
import { addChildFormValidationSchema } from '../../../validation';
import { useAddChildContext } from '../ChildCommunities/AddChildContext';
import { membershipActions } from '../ChildCommunities/choices';
import { useCommunitiesForChildren } from '../ChildCommunities/GroupMembership';
import { saveMember } from '../forms/saveMember';
import { useEditedMember } from '../forms/useEditedMember';
import { useProfileForm, type WithUpload } from '../forms/useProfileForm';
import { childBody, childValues, type ChildValues } from './childForm';

/** The community for which the child is added. */
const usePreSelected = () => {
  const wanted = useRouteParams(RouteConstants.private.ADD_CHILD_MEMBER_FORM)?.preSelectedDirectory;
  // One that has no box could not be unticked.
  const preSelected = useCommunitiesForChildren().find(({ id }) => id === wanted)?.id;

  const { setGroupArray } = useAddChildContext(preSelected);
  useEffect(() => () => setGroupArray?.([]), [setGroupArray]);

  return preSelected;
};

const formOf = sketchesBy<[childId?: number, communityId?: number], Partial<ChildValues>>();

export const useChildMemberForm = () => {
  const dispatch = useAppDispatch();
  const { save: attempt } = useSaving();
  const child = useEditedMember();
  const preSelected = usePreSelected();
  const offered = useCommunitiesForChildren();
  const stored = childValues(child, preSelected ? [{ directoryId: preSelected, value: true }] : []);
  const sketch = formOf(child?.id, preSelected);

  const send = async (values: WithUpload<ChildValues>) => {
    const saved = child
      ? await dispatch(saveMember(sketch, child, values, { stored, bodyOf: childBody }))
      : await createOnce(sketch, childBody(values), {
          create: (first, key) => dispatch(FamilyMemberAction.addFamilyMember(first, key)),
          correct: ({ id }, changed) => dispatch(FamilyMemberAction.updateMemberInfo(id, changed)),
        });
    const choices = values.communities.filter(({ directoryId }) =>
      offered.some(({ id }) => id === directoryId),
    );
    // The child is saved by now, so the form closes whatever becomes of these.
    await attempt(() => Promise.all(membershipActions(saved, choices).map(action => dispatch(action))));
  };

  return {
    child,
    profile: useProfileForm({
      sketch,
      schema: addChildFormValidationSchema(!!child),
      stored,
      photoFolder: EUploadToDirectory.FAMILY_MEMBER,
      send,
    }),
  };
};
