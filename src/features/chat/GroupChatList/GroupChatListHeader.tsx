import { TabHeader, TabsPill } from '../../../components';

export const GroupChatListHeader = () => <TabHeader pill={<TabsPill.Chat />} />;
