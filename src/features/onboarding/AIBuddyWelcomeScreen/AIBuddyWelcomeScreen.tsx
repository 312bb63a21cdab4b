import { shallowEqual } from 'react-redux';

import { EHTMLTag } from '../../../constants';
import { useAppSelector, type RootState, useSaving } from '../../../store';
import { isStaffOrAdminType } from '../../../store/model';
import { select } from '../../../store/selectors';
import { Theme } from '../../../theme';
import { TextUtil } from '../../../utils';
import { messageOfAnswer } from '../ProfileStack/messageOfAnswer';
import { SetUpCard } from '../ProfileStack/SetUpCard';
import { SetUpLayout } from '../ProfileStack/SetUpLayout';
import { Lead, Note, Paragraph } from '../ProfileStack/texts';
import { useFinishOnboarding } from '../ProfileStack/useFinishOnboarding';

const styleMap = { [EHTMLTag.HIGHLIGHTED]: { color: Theme.palette.color.burntOrange } };

/** Whose e-mails the buddy oversees; the staff get those of the whole school. */
const selectNames = (state: RootState) => {
  const [own] = select.selfUser.aiBuddyTerminalDirectories(state);
  if (!own) return { group: 'community', school: 'community' };

  const root = select.selfUser.rootForDirectoryId(state, own.id) ?? own;

  return {
    group: TextUtil.escapeMarkup(isStaffOrAdminType(own.directoryType) ? root.name : own.name),
    school: TextUtil.escapeMarkup(root.name),
  };
};

export const AIBuddyWelcomeScreen = () => {
  const { saveUnderSpinner } = useSaving(messageOfAnswer);
  const finishOnboarding = useFinishOnboarding();
  const { group, school } = useAppSelector(selectNames, shallowEqual);

  return (
    <SetUpLayout
      button={{ label: 'Finish', onPress: () => saveUnderSpinner(finishOnboarding) }}
      aboveButton={
        <Note
          styleMap={styleMap}
          text={
            `Quillet, Tandrel’s community assistant, extracts dates, details and to-dos from your <b>${school}</b> emails to keep your <b>${school}</b>’s Tandrel Calendar always up-to-date. (You can sync the Tandrel Calendar to any calendar app.)\n\n` +
            'You get to oversee Quillet’s magic as a <h>Quillet buddy.</h> Bonus: you’ll never have to add a date to your calendar again!'
          }
        />
      }
    >
      <SetUpCard>
        <Lead styleMap={styleMap} text="<b>Heads up: you are a</b> <h>Quillet buddy</h>" />
        <Paragraph
          text={`You can help turn your <b>${group}</b> emails into a useful shared calendar & to-do list.`}
        />
        <Paragraph text="Go to your <b>Chat tab</b> and follow the instructions from <b>Team Tandrel</b> on setting up Quillet." />
      </SetUpCard>
    </SetUpLayout>
  );
};
