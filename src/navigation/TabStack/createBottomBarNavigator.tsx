import {
  createNavigatorFactory,
  TabActions,
  TabRouter,
  useNavigationBuilder,
  type DefaultNavigatorOptions,
  type NavigationProp,
  type ParamListBase,
  type TabActionHelpers,
  type TabNavigationState,
  type TabRouterOptions,
  type TypedNavigator,
} from '@react-navigation/native';
import { useEffect, useRef, useState, type ReactNode } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import Animated, {
  useAnimatedStyle,
  useSharedValue,
  withTiming,
  type SharedValue,
} from 'react-native-reanimated';

import { useMonitoredEffect } from '../../hooks';
import { outOfReach } from '../../utils';
import { BottomBar, type BottomBarOptions } from './BottomBar';

const MS_PER_TAB = 125;

type State = TabNavigationState<ParamListBase>;
type Events = {
  tabPress: { data: undefined; canPreventDefault: true };
};
type Props = DefaultNavigatorOptions<
  ParamListBase,
  string | undefined,
  State,
  BottomBarOptions,
  Events,
  unknown
> &
  TabRouterOptions;

type PageProps = {
  index: number;
  isFocused: boolean;
  /** The index of the page in view; between two while they slide. */
  position: SharedValue<number>;
  children: ReactNode;
};

const Page = ({ index, isFocused, position, children }: PageProps) => {
  const { width } = useWindowDimensions();
  const [isMounted, setIsMounted] = useState(isFocused);
  const place = useAnimatedStyle(() => ({ transform: [{ translateX: (index - position.get()) * width }] }));

  if (isFocused && !isMounted) setIsMounted(true);

  // The focused page has the first paint to itself. A frame's callback runs before that paint, a timer after it.
  useEffect(() => {
    let timer: ReturnType<typeof setTimeout> | undefined;
    const frame = requestAnimationFrame(() => (timer = setTimeout(() => setIsMounted(true))));

    return () => {
      cancelAnimationFrame(frame);
      clearTimeout(timer);
    };
  }, []);

  return (
    <Animated.View {...(isFocused ? undefined : outOfReach)} style={[StyleSheet.absoluteFill, place]}>
      {isMounted && children}
    </Animated.View>
  );
};

/** All pages stay mounted side by side, so that each keeps what was typed and how far it was scrolled. */
const BottomBarNavigator = (props: Props) => {
  const { state, descriptors, navigation, render } = useNavigationBuilder<
    State,
    TabRouterOptions,
    TabActionHelpers<ParamListBase>,
    BottomBarOptions,
    Events
  >(TabRouter, props);
  const position = useSharedValue(state.index);
  const previousIndex = useRef(state.index);

  useMonitoredEffect(
    'BottomBarNavigator.AnimateSlide',
    () => {
      const distance = Math.abs(state.index - previousIndex.current);
      previousIndex.current = state.index;

      if (distance > 0) {
        position.set(withTiming(state.index, { duration: MS_PER_TAB * distance }));
      }
    },
    [state.index],
  );

  const tabs = state.routes.map((route, index) => ({
    key: route.key,
    name: route.name,
    options: descriptors[route.key]?.options ?? {},
    isFocused: index === state.index,
  }));

  const open = ({ key, name }: { key: string; name: string }) => {
    const event = navigation.emit({ type: 'tabPress', target: key, canPreventDefault: true });

    if (!event.defaultPrevented) {
      navigation.dispatch({ ...TabActions.jumpTo(name), target: state.key });
    }
  };

  return render(
    <View style={styles.window}>
      {tabs.map(({ key, isFocused }, index) => (
        <Page key={key} index={index} isFocused={isFocused} position={position}>
          {descriptors[key]?.render()}
        </Page>
      ))}
      <BottomBar tabs={tabs} onOpen={open} />
    </View>,
  );
};

type TypeBag<Params extends ParamListBase> = {
  ParamList: Params;
  NavigatorID: undefined;
  State: TabNavigationState<Params>;
  ScreenOptions: BottomBarOptions;
  EventMap: Events;
  NavigationList: {
    [Name in keyof Params]: NavigationProp<
      Params,
      Name,
      undefined,
      TabNavigationState<Params>,
      BottomBarOptions,
      Events
    >;
  };
  Navigator: typeof BottomBarNavigator;
};

export const createBottomBarNavigator = <Params extends ParamListBase>() =>
  createNavigatorFactory(BottomBarNavigator)() as unknown as TypedNavigator<TypeBag<Params>>;

const styles = StyleSheet.create({ window: { flex: 1, overflow: 'hidden' } });
