import { createContext, use, useState, type ReactNode } from 'react';

import type { TabItem } from './Tab';
import { Tabs } from './Tabs';

type ActiveTab = { activeTabId?: string; handleTabChange?: (value: string) => void };

export const TabListContext = createContext<ActiveTab>({});

export const useTabListContext = () => use(TabListContext);

type Props = {
  tabs: readonly TabItem[];
  /** The tab to begin with; the first one when absent. */
  activeTab?: string;
  onChange?: (value: string) => void;
  children?: ReactNode;
};

export const TabList = ({ tabs, activeTab, onChange, children }: Props) => {
  const [activeTabId, setActiveTabId] = useState(activeTab ?? tabs[0]?.value);

  const handleTabChange = (value: string) => {
    setActiveTabId(value);
    onChange?.(value);
  };

  return (
    <>
      <Tabs tabs={tabs} activeTabId={activeTabId} handleChange={handleTabChange} />
      <TabListContext value={{ activeTabId, handleTabChange }}>{children}</TabListContext>
    </>
  );
};

/** Shows its children while its tab is the active one. */
export const TabPanel = ({ tabId, children }: { tabId: string; children?: ReactNode }) =>
  useTabListContext().activeTabId === tabId ? children : null;
