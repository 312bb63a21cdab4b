import { useNavigation } from '@react-navigation/native';
import { useEffect, useState, type ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { AnimatedTitle, BaseButton, CloseButton, Icons, Text } from '../../../components';
import { useParameterizedSelector } from '../../../store';
import { select } from '../../../store/selectors';
import { Theme } from '../../../theme';

const { burntOrange, darkBrown, lightBrown, white } = Theme.palette.color;

const HEIGHT = 75;
const HINT_MS = 15_000;

export type ChatHeaderProps = {
  chatId?: number;
  title?: string;
  /** Of the title, as that of `Text`. */
  ownDirection?: boolean;
  /** Without it there is no second line, not even for the hint. */
  subtitle?: string;
  /** Stands before the title. */
  photo?: ReactNode;
  /** First tells what a press on the title does. */
  showSubtitleAction?: boolean;
  showBackButton?: boolean;
  showCloseButton?: boolean;
  /** A press on the title. */
  onHeaderPressed?: () => void;
  onHeaderPressedDisabled?: boolean;
  headerTextContainerStyle?: StyleProp<ViewStyle>;
};

const useHint = (isWanted: boolean) => {
  const [isOver, setIsOver] = useState(false);

  useEffect(() => {
    if (!isWanted) return;
    const timer = setTimeout(() => setIsOver(true), HINT_MS);

    return () => clearTimeout(timer);
  }, [isWanted]);

  return isWanted && !isOver;
};

export const ChatViewHeader = ({
  chatId,
  title,
  ownDirection,
  subtitle,
  photo,
  showSubtitleAction = false,
  showBackButton,
  showCloseButton,
  onHeaderPressed,
  onHeaderPressedDisabled,
  headerTextContainerStyle,
}: ChatHeaderProps) => {
  const navigation = useNavigation();
  const { top } = useSafeAreaInsets();
  const isReviewChannel = useParameterizedSelector(select.groupChats.isReviewChannel, chatId);
  const isHintShown = useHint(showSubtitleAction);
  const hint = isReviewChannel ? 'Tap to see Quillet instructions' : 'Tap for chat settings';

  const close = () => requestAnimationFrame(() => navigation.goBack());

  return (
    <View style={[styles.header, { minHeight: HEIGHT + top, paddingTop: top }]}>
      {showBackButton && (
        <BaseButton.TouchableOpacity accessibilityLabel="Back" hitSlop={Theme.spacing(1.75)} onPress={close}>
          <Icons.BackArrow width={24} height={24} stroke={darkBrown} />
        </BaseButton.TouchableOpacity>
      )}
      <View style={[styles.block, headerTextContainerStyle]}>
        {photo}
        <View style={styles.texts}>
          <Text
            variant="defaultBold"
            ownDirection={ownDirection}
            numberOfLines={1}
            accessibilityRole="header"
            style={styles.title}
          >
            {title}
          </Text>
          {!!subtitle &&
            (showSubtitleAction ? (
              <AnimatedTitle
                title={
                  isHintShown ? { text: hint, color: burntOrange } : { text: subtitle, color: darkBrown }
                }
                style={styles.subtitle}
              />
            ) : (
              <Text numberOfLines={1} style={styles.subtitle}>
                {subtitle}
              </Text>
            ))}
        </View>
        {/* Lies over the block, not around it, where a screen reader would no longer find the heading. */}
        {onHeaderPressed && !onHeaderPressedDisabled && (
          <BaseButton.TouchableOpacity
            accessibilityLabel="Chat settings"
            onPress={onHeaderPressed}
            style={StyleSheet.absoluteFill}
          />
        )}
      </View>
      {showCloseButton && <CloseButton color={lightBrown} onPress={close} />}
    </View>
  );
};

const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Theme.spacing(1.5),
    paddingHorizontal: Theme.spacing(2.5),
    backgroundColor: white,
  },
  block: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: Theme.spacing(1.5) },
  texts: { flex: 1 },
  title: { textAlign: 'left' },
  subtitle: Theme.typography.smallMedium,
});
