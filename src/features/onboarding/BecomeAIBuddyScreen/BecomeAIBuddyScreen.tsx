import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { GenericPill } from '../../../components';
import { EDirectorySourceType, EDirectoryType, RouteConstants } from '../../../constants';
import { useRouteParams } from '../../../routing';
import { useAppDispatch, useSaving } from '../../../store';
import { getTreeSetup, type Community } from '../../../store/model';
import { Theme } from '../../../theme';
import { Sketch, TextUtil } from '../../../utils';
import { Question } from '../NewCommunity/Question';
import { setUpCommunity } from '../NewCommunity/setUpCommunity';
import { SetUpLayout } from '../ProfileStack/SetUpLayout';
import { Note, Paragraph } from '../ProfileStack/texts';

const { ACCOUNT_SETUP_INFORMATION, BECOME_AI_BUDDY } = RouteConstants.auth;
const sourceType = EDirectorySourceType.NEW_USER_SELF_FORMING;
const sketch = new Sketch();

/** From the pill's top to the list's, and from the list's end to the screen's. */
const ROOM_AROUND_LIST = Theme.spacing(18.6);
const PILL_WITH_GAP = 48;

const toOption = (node: Community) => ({ id: node.id, val: node.name ?? '', indentation: node.level() - 1 });

/** Creates a tree with the parent as Quillet buddy of one of the family's classes. */
export const BecomeAIBuddyScreen = () => {
  const {
    communityStructureAsArray: nodes,
    communityMemberships: joined,
    zipcode,
  } = useRouteParams(BECOME_AI_BUDDY);
  const navigation = useNavigation();
  const { bottom } = useSafeAreaInsets();
  const dispatch = useAppDispatch();
  const { saveUnderSpinner } = useSaving();
  const [chosen, setChosen] = useState<ReturnType<typeof toOption>>();

  const isJoined = ({ id }: Community) => joined.some(own => own.id === id);
  const type = nodes[0]?.type;
  const isSchool = type === EDirectoryType.ELEMENTARY || type === EDirectoryType.PRESCHOOL;

  const finish = async () => {
    const structure = getTreeSetup(nodes, joined, chosen, { zipcode, sourceType });
    if (!(await saveUnderSpinner(() => dispatch(setUpCommunity(sketch, structure))))) return;

    sketch.end();
    navigation.navigate(ACCOUNT_SETUP_INFORMATION, { hideBackButton: true });
  };

  return (
    <SetUpLayout
      title="Setup your parent community"
      button={{ label: 'Finish community setup', disabled: !chosen, onPress: finish }}
    >
      <Question text="Stay on top of dates and to-dos">
        <Paragraph
          text={`Quillet, Tandrel’s community assistant, pulls dates and to-dos from your ${isSchool ? 'school' : 'club'} emails to keep your Tandrel calendar always up-to-date.\n\nNever add another date to your calendar!`}
        />
      </Question>
      <Question text="Oversee Quillet’s magic in:">
        <GenericPill
          initialStateLabel={isSchool ? 'Select a classroom' : 'Select a class/team'}
          options={nodes.filter(node => [node, ...node.getAllTerminals()].some(isJoined)).map(toOption)}
          disabledOptionIds={nodes.filter(node => !isJoined(node)).map(({ id }) => id)}
          selectedOption={chosen}
          setSelectedOption={setChosen}
          shouldDropDownInheritWidth
          footerHeight={ROOM_AROUND_LIST - PILL_WITH_GAP + bottom}
        />
        {chosen && (
          <Note
            text={`After onboarding, go to your <b>Chat tab</b> and follow the instructions from <b>Team Tandrel</b> on setting up <b>Quillet</b> for <h>${TextUtil.escapeMarkup(chosen.val)}</h>.`}
          />
        )}
      </Question>
    </SetUpLayout>
  );
};
