import { ScrollView, StyleSheet } from 'react-native';

import { Button, BUTTON_ROOM, EIRLHeaderMode, IRLHeader, SheetScreen } from '../../../components';
import { RouteConstants } from '../../../constants';
import { useCloseScreens, useRouteParams } from '../../../routing';
import { createOnce } from '../../../services';
import { useAppDispatch, useSaving } from '../../../store';
import { FamilyMemberAction } from '../../../store/actions';
import { Sketch } from '../../../utils';
import { useAddChildContext } from './AddChildContext';
import { membershipActions, withChoice } from './choices';
import { GroupMembership } from './GroupMembership';

const sketch = new Sketch();

/** Creates the child that the screen beneath has described, in the communities ticked here. */
export const ManageChildGroups = () => {
  const dispatch = useAppDispatch();
  const close = useCloseScreens(sketch);
  const { save, saveUnderSpinner } = useSaving();
  const { groupArray = [], setGroupArray } = useAddChildContext();
  const { id, data, familyMember, familyMemberPhoto } = useRouteParams(
    RouteConstants.private.MANAGE_CHILD_GROUPS,
  );

  const addChild = async () => {
    const child = await createOnce(sketch, familyMember, {
      create: (member, key) =>
        dispatch(FamilyMemberAction.addFamilyMember(member, key, familyMemberPhoto?.uri)),
    });
    const hasJoined = await save(() =>
      Promise.all(membershipActions(child, groupArray).map(action => dispatch(action))),
    );
    if (hasJoined) setGroupArray?.([]);
    close(2);
  };

  return (
    <SheetScreen
      header={<IRLHeader mode={EIRLHeaderMode.BACK_AND_TITLE} title={`${data.name}'s groups`} />}
      button={<Button.Primary label="Save" onPress={() => saveUnderSpinner(addChild)} />}
    >
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
        <GroupMembership
          id={id}
          isAddChild
          callback={choice => setGroupArray?.(withChoice(groupArray, choice))}
        />
      </ScrollView>
    </SheetScreen>
  );
};

const styles = StyleSheet.create({
  content: { paddingBottom: BUTTON_ROOM },
});
