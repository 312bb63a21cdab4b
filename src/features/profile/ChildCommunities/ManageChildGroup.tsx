import { ScrollView, StyleSheet } from 'react-native';

import { Button, BUTTON_ROOM, ClosingHeader, SheetScreen, Text } from '../../../components';
import { FamilyMemberType, RouteConstants } from '../../../constants';
import { useSketch } from '../../../hooks';
import { useCancelOnBack, useCloseScreens, useRouteParams } from '../../../routing';
import { useAppDispatch, useAppSelector, useParameterizedSelector, useSaving } from '../../../store';
import { select } from '../../../store/selectors';
import { Theme } from '../../../theme';
import type { FamilyMember } from '../../../types';
import { sketchesBy } from '../../../utils';
import { isInCommunity, membershipActions } from './choices';
import { MemberRadioForGroup } from './MemberRadioForGroup';

/** Which children are said to belong to a community, or not to. */
const childrenIn = sketchesBy<[directoryId: number], Partial<Record<number, boolean>>>();

/** Asks which of the family's children belong to one community. */
export const ManageChildGroup = () => {
  const dispatch = useAppDispatch();
  const { directoryId } = useRouteParams(RouteConstants.private.MANAGE_CHILD_GROUP);
  const sketch = childrenIn(directoryId);
  const close = useCloseScreens(sketch);
  useCancelOnBack(close);
  const { saveUnderSpinner } = useSaving();
  const community = useParameterizedSelector(select.selfUser.directoryById, directoryId);
  const name = useParameterizedSelector(select.selfUser.communityName, community);
  const children = useAppSelector(select.selfUser.children);
  const [answers = {}, setAnswers] = useSketch(sketch);

  const isMember = (child: FamilyMember) => isInCommunity(child, directoryId);
  const isTicked = (child: FamilyMember) => answers[child.id] ?? isMember(child);

  const save = () =>
    saveUnderSpinner(async () => {
      const actions = children.flatMap(child =>
        membershipActions(child, [{ directoryId, value: isTicked(child) }]),
      );
      await Promise.all(actions.map(action => dispatch(action)));
      close();
    });

  return (
    <SheetScreen
      header={<ClosingHeader title={name} sketch={sketch} />}
      button={
        <Button.Primary
          label="Done"
          disabled={!children.some(child => isMember(child) || isTicked(child))}
          onPress={() => (children.every(child => isTicked(child) === isMember(child)) ? close() : save())}
        />
      }
    >
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.list}>
        <Text variant="default" style={styles.question}>
          Which kid(s) are associated with this community?
        </Text>
        {children.map(child => (
          <MemberRadioForGroup
            key={child.id}
            member={{ name: child.name, photo: child.photoUrl, isChildInTheDirectory: isTicked(child) }}
            onChange={value => setAnswers({ ...answers, [child.id]: value })}
            containerStyle={styles.row}
          />
        ))}
        <Button.Member type={FamilyMemberType.CHILD} label="Add a child" preSelectedDirectory={directoryId} />
      </ScrollView>
    </SheetScreen>
  );
};

const styles = StyleSheet.create({
  list: { paddingHorizontal: Theme.spacing(2.5), paddingBottom: BUTTON_ROOM },
  question: { marginBottom: Theme.spacing(2) },
  row: { borderBottomWidth: 1, borderBottomColor: Theme.palette.color.lightCamel },
});
