import { View } from 'react-native';

import { TextLine } from '../../../components';
import { useAppSelector } from '../../../store';
import type { ActionItem } from '../../../store/model';
import { select } from '../../../store/selectors';
import { TextUtil } from '../../../utils';
import { messageStyles } from './messageParts';
import { announcesCurrentAnswer, getPastAnswerSubject, withoutBoldNames } from './serverMessages';
import { useServerMessage } from './useServerMessage';

/** An answer that its family has replaced or taken along since. */
export const PastReaction = ({ data: { sentAt, extraData } }: { data: ActionItem }) => {
  const { availabilityId, actionUser } = extraData;
  const text = useServerMessage(extraData, { shortWeekday: false });
  const subject = useAppSelector(state => {
    const availability = select.availabilities.byId(state, availabilityId);

    return availability && !announcesCurrentAnswer(availability, actionUser, sentAt)
      ? getPastAnswerSubject(availability, actionUser, select.selfUser.data(state))
      : undefined;
  });
  if (subject === undefined) return null;

  return (
    <View style={messageStyles.line}>
      <TextLine.Html
        text={`<h>${TextUtil.escapeMarkup(subject)}</h>${withoutBoldNames(text)}`}
        baseStyle={messageStyles.lineText}
        containerTextStyle={messageStyles.lineText}
      />
    </View>
  );
};
