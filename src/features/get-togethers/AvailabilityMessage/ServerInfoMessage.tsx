import { AppConstants } from '../../../constants';
import type { ActionItem } from '../../../store/model';
import { changePhrases, Metadata } from './Metadata';
import { PastReaction } from './PastReaction';
import { TandrelInfoMessage } from './TandrelInfoMessage';

enum EMessageKind {
  TANDREL_MESSAGE = 'tandrel-message',
  REACTION = 'reaction',
  METADATA_UPDATE = 'metadata-update',
}

const answers: readonly string[] = Object.values(AppConstants.actorServerAvailabilityAction);

const kindOf = (actionType: string) => {
  if (changePhrases.has(actionType)) return EMessageKind.METADATA_UPDATE;
  return answers.includes(actionType) ? EMessageKind.REACTION : EMessageKind.TANDREL_MESSAGE;
};

/** An entry of a get-together's history. */
export const ServerInfoMessage = ({ data }: { data: ActionItem }) => {
  switch (kindOf(data.extraData.actionType)) {
    case EMessageKind.METADATA_UPDATE:
      return <Metadata data={data} />;
    case EMessageKind.REACTION:
      return <PastReaction data={data} />;
    case EMessageKind.TANDREL_MESSAGE:
      return <TandrelInfoMessage createdTs={data.sentAt} data={data.extraData} />;
  }
};
