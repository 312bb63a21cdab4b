import {
  createNavigationContainerRef,
  createNavigatorFactory,
  type DefaultNavigatorOptions,
  NavigationContainer,
  type ParamListBase,
  type TabNavigationState,
  TabRouter,
  useNavigationBuilder,
  useRoute,
} from '@react-navigation/native';
import { act, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';

import { createAppNativeStack } from './createAppNativeStack';

type TabProps = DefaultNavigatorOptions<
  ParamListBase,
  undefined,
  TabNavigationState<ParamListBase>,
  object,
  Record<string, never>,
  unknown
>;

const TabNavigator = (props: TabProps) => {
  const { state, descriptors, render: draw } = useNavigationBuilder(TabRouter, props);

  return draw(state.routes.map(route => descriptors[route.key]?.render()));
};

const Root = createAppNativeStack();
const Main = createAppNativeStack({ chat: { about: ['id'] }, flow: { about: ['chatId', 'toolId'] } });
const Tabs = createNavigatorFactory(TabNavigator)();
const ref = createNavigationContainerRef<ParamListBase>();

const Page = () => {
  const { name, params } = useRoute();

  return <Text>{`${name} ${JSON.stringify(params ?? {})}`}</Text>;
};

const TabPages = () => (
  <Tabs.Navigator>
    <Tabs.Screen name="feed" component={Page} />
    <Tabs.Screen name="chats" component={Page} />
  </Tabs.Navigator>
);

const MainPages = () => (
  <Main.Navigator screenOptions={{ headerShown: false }}>
    <Main.Screen name="tabs" component={TabPages} />
    <Main.Screen name="chat" component={Page} />
    <Main.Screen name="profile" component={Page} />
    <Main.Screen name="flow" component={Page} />
  </Main.Navigator>
);

const openRoutes = () => {
  const main = ref.getRootState()?.routes[0]?.state;

  return main?.routes.map(route => route.name);
};

const go = (navigate: () => void) => act(async () => navigate());

beforeEach(() => {
  render(
    <NavigationContainer ref={ref} navigationInChildEnabled>
      <Root.Navigator screenOptions={{ headerShown: false }}>
        <Root.Screen name="main" component={MainPages} />
        <Root.Screen name="sheet" component={Page} />
      </Root.Navigator>
    </NavigationContainer>,
  );
});

it('returns to the open screen about the same thing, with new parameters', async () => {
  await go(() => ref.navigate('chat', { id: 1 }));
  await go(() => ref.navigate('chat', { id: 2 }));
  await go(() => ref.navigate('profile'));
  await go(() => ref.navigate('chat', { id: 1, isTyping: true }));

  expect(openRoutes()).toEqual(['tabs', 'chat']);
  expect(screen.getByText('chat {"id":1,"isTyping":true}')).toBeTruthy();
});

it('opens another screen for another thing, and leaves the open one as it is', async () => {
  await go(() => ref.navigate('chat', { id: 1 }));
  await go(() => ref.navigate('chat', { id: 2 }));
  await go(() => ref.navigate('flow', { screen: 'review', params: { chatId: 1, toolId: 3 } }));
  await go(() => ref.navigate('flow', { screen: 'slots', params: { chatId: 1 } }));

  expect(openRoutes()).toEqual(['tabs', 'chat', 'chat', 'flow', 'flow']);
  await go(() => ref.navigate('flow', { screen: 'slots', params: { chatId: 1, toolId: 3 } }));
  expect(openRoutes()).toEqual(['tabs', 'chat', 'chat', 'flow']);
});

it('reaches a tab by its name from a screen above the tabs', async () => {
  await go(() => ref.navigate('profile'));
  await go(() => ref.navigate('sheet'));
  await go(() => ref.navigate('chats', { filter: 'unread' }));

  expect(ref.getCurrentRoute()).toMatchObject({ name: 'chats', params: { filter: 'unread' } });
  expect(ref.getRootState()?.routes).toHaveLength(1);
  expect(openRoutes()).toEqual(['tabs']);
});
