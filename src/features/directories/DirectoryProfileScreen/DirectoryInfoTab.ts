import { FilesTab, LinksTab } from './entryTabs';
import { InfoTab } from './InfoTab';

export const DirectoryInfoTab = { Info: InfoTab, Links: LinksTab, Files: FilesTab };

export type TabName = keyof typeof DirectoryInfoTab;
