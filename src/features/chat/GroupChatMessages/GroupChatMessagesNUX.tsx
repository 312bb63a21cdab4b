import { NUXBullets, NUXSheet } from '../../../components';

const ideas = [
  ['🛼', 'Float ideas for events or activities'],
  ['💞', 'Share care during school closures'],
  ['📝', 'Share parenting resources'],
  ['🫶', 'Offer and ask for help'],
] as const;

type Props = { isVisible: boolean; onDismiss: () => void };

/** Shows when a family opens its first group chat. */
export const GroupChatMessagesNUX = ({ isVisible, onDismiss }: Props) => (
  <NUXSheet
    isVisible={isVisible}
    title="Ways to use group chat"
    info={<NUXBullets bullets={ideas} />}
    onDismiss={onDismiss}
    onTabOutside={onDismiss}
  />
);
