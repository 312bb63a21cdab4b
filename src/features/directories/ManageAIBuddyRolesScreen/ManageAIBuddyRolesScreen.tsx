import { StyleSheet } from 'react-native';

import { Button, ClosingHeader, FormSheet, TextLine } from '../../../components';
import { EDirectoryRole } from '../../../constants';
import { useSketch } from '../../../hooks';
import { useCloseScreens } from '../../../routing';
import { useAppDispatch, useAppSelector, useSaving } from '../../../store';
import { FamilyMemberAction } from '../../../store/actions';
import { isFullOfBuddies } from '../../../store/model';
import { select } from '../../../store/selectors';
import { Theme } from '../../../theme';
import { Sketch } from '../../../utils';
import { AIBuddyRadio } from './AIBuddyRadio';

const introduction = [
  "Quillet, Tandrel's community AI assistant, automatically extracts dates from emails you forward to it.",
  "As a <b>Quillet buddy</b>, you get to review and publish these dates as FYIs to your community's Tandrel Calendar.",
].join('\n');

const sketch = new Sketch<number[]>();

export const ManageAIBuddyRolesScreen = () => {
  const dispatch = useAppDispatch();
  const { saveUnderSpinner } = useSaving();
  const close = useCloseScreens(sketch);
  const member = useAppSelector(select.selfUser.signedInMember);
  const communities = useAppSelector(select.selfUser.terminalDirectories);
  const friendsIn = useAppSelector(select.friends.mapByDirectoryId);
  const [tickedIds = [], setTickedIds] = useSketch(sketch);
  const openIds = communities.flatMap(({ id }) => (isFullOfBuddies(friendsIn, id) ? [] : id));
  // One that has filled up meanwhile can no longer be unticked.
  const chosenIds = tickedIds.filter(id => openIds.includes(id));

  const toggle = (id: number) =>
    setTickedIds(chosenIds.includes(id) ? chosenIds.filter(other => other !== id) : [...chosenIds, id]);

  const becomeBuddy = (memberId: number) =>
    saveUnderSpinner(async () => {
      await Promise.all(
        chosenIds.map(id =>
          dispatch(FamilyMemberAction.addDirectoryRole(memberId, id, EDirectoryRole.AI_BUDDY)),
        ),
      );
      close();
    });

  return (
    <FormSheet
      header={<ClosingHeader title="Become a Quillet buddy" sketch={sketch} />}
      footer={
        <Button.Primary
          label="Done"
          disabled={chosenIds.length === 0}
          onPress={() => member && becomeBuddy(member.id)}
        />
      }
    >
      <TextLine.Html text={introduction} containerTextStyle={styles.paragraph} />
      <TextLine.Html
        text="Which communities do you want to be a <b>Quillet buddy</b> in?"
        containerTextStyle={styles.paragraph}
      />
      {openIds.map(id => (
        <AIBuddyRadio
          key={id}
          directoryId={id}
          selected={chosenIds.includes(id)}
          onSelect={() => toggle(id)}
        />
      ))}
    </FormSheet>
  );
};

const styles = StyleSheet.create({ paragraph: { marginBottom: Theme.spacing(1) } });
