import { Text } from '../../../components';
import { useAppSelector } from '../../../store';
import type { ActionItem } from '../../../store/model';
import { select } from '../../../store/selectors';
import { messageStyles } from './messageParts';

export const changePhrases: ReadonlyMap<string, string> = new Map([
  ['UPDATED_DESC', 'changed the description of the event'],
  ['UPDATED_TIME', 'changed the time of the event'],
  ['UPDATED_DESC_AND_TIME', 'changed the time and description of the event'],
  ['UPDATED_LOCATION', 'changed the location of the event'],
  ['UPDATED_LOCATION_AND_DESC', 'changed the location and description of the event'],
  ['UPDATED_LOCATION_AND_TIME', 'changed the time and location of the event'],
  ['UPDATED_LOCATION_AND_DESC_AND_TIME', 'changed the time, location and description of the event'],
  ['MEMBER_EXITED', 'left'],
]);

/** What a family changed, or that it left. */
export const Metadata = ({ data }: { data: ActionItem }) => {
  const { actionType, actionUser } = data.extraData;
  const isSelf = useAppSelector(select.selfUser.id) === actionUser?.id;
  const phrase = changePhrases.get(actionType);
  const subject = isSelf ? 'You' : (actionUser?.familyName ?? 'Somebody');

  return (
    <Text style={[messageStyles.line, messageStyles.lineText]} text={phrase ? `${subject} ${phrase}` : ''} />
  );
};
