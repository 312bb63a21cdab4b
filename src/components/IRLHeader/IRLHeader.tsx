import { StackActions, useNavigation } from '@react-navigation/native';
import { StyleSheet } from 'react-native';

import { Theme } from '../../theme';
import { Icons } from '../Icons';
import { Layout, type HeaderProps } from '../Layout';

const { darkBrown, lightBrown, lightOrange } = Theme.palette.color;

export enum EIRLHeaderMode {
  EDIT,
  CLOSE_ONLY,
  TITLE_ONLY,
  BACK_AND_TITLE,
}

type Props = Pick<
  HeaderProps,
  | 'title'
  | 'titleStyle'
  | 'subtitle'
  | 'subtitleStyle'
  | 'renderLeft'
  | 'renderRight'
  | 'leftOnPress'
  | 'rightOnPress'
  | 'style'
> & {
  /** Absent shows all three: the way back, the title and the cross. */
  mode?: EIRLHeaderMode;
  hideBackButton?: boolean;
};

const slots: Record<EIRLHeaderMode, { back?: true; title?: true; close?: true }> = {
  [EIRLHeaderMode.EDIT]: { title: true, close: true },
  [EIRLHeaderMode.CLOSE_ONLY]: { close: true },
  [EIRLHeaderMode.TITLE_ONLY]: { title: true },
  [EIRLHeaderMode.BACK_AND_TITLE]: { back: true, title: true },
};

/** The header of screens that open as sheets. */
export const IRLHeader = ({ mode, hideBackButton, renderLeft, renderRight, style, ...props }: Props) => {
  const navigation = useNavigation();
  const shows = mode === undefined ? { back: true, title: true, close: true } : slots[mode];

  const closeFlow = () => {
    const stack = navigation.getState();
    // On its first screen, the stack would pass the action on to the one around it.
    if (stack && stack.index > 0) navigation.dispatch({ ...StackActions.popToTop(), target: stack.key });
    if (navigation.canGoBack()) navigation.goBack();
  };

  const title: HeaderProps = {
    title: props.title,
    titleStyle: [styles.title, props.titleStyle],
    subtitle: props.subtitle,
    subtitleStyle: [styles.subtitle, props.subtitleStyle],
  };
  const close: HeaderProps = renderRight
    ? { renderRight }
    : {
        rightIcon: Icons.Close,
        rightIconColor: darkBrown,
        rightIconW: 2.5,
        rightIconSize: Theme.spacing(3.5),
        rightOnPress: props.rightOnPress ?? closeFlow,
      };
  const back: HeaderProps = renderLeft
    ? { renderLeft }
    : {
        leftIcon: Icons.Arrow,
        leftIconColor: lightOrange,
        leftOnPress: props.leftOnPress ?? (() => navigation.goBack()),
      };

  return (
    <Layout.Header
      {...(shows.title && title)}
      {...(shows.close && close)}
      {...(shows.back && !hideBackButton && back)}
      style={style}
    />
  );
};

const styles = StyleSheet.create({
  title: {
    ...Theme.fontsPresets.SemiBold,
    fontSize: 20,
    lineHeight: 24,
    color: darkBrown,
    textAlign: 'center',
  },
  subtitle: { ...Theme.fontsPresets.SemiBold, fontSize: 14, color: lightBrown, textAlign: 'center' },
});
