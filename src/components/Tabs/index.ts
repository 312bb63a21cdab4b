export { Tab } from './Tab';
export { TabList, TabListContext, TabPanel, useTabListContext } from './TabList';
export { Tabs } from './Tabs';
