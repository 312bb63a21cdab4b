import { AppConstants } from '../../../constants';
import type { ActionItem } from '../../../store/model';
import { changePhrases, Metadata } from './Metadata';
import { PastReaction } from './PastReaction';
import { TandrelInfoMessage } from './TandrelInfoMessage';

const answers: readonly string[] = Object.values(AppConstants.actorServerAvailabilityAction);

/** An entry of a get-together's history. */
export const ServerInfoMessage = ({ data }: { data: ActionItem }) => {
  const { actionType } = data.extraData;
  if (changePhrases.has(actionType)) return <Metadata data={data} />;
  if (answers.includes(actionType)) return <PastReaction data={data} />;

  return <TandrelInfoMessage createdTs={data.sentAt} data={data.extraData} />;
};
