import { useId, useRef, type ReactNode } from 'react';
import { Keyboard, StyleSheet, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';

import { EAdditionalDirectoryIDs } from '../../constants';
import { useParameterizedSelector } from '../../store';
import { select } from '../../store/selectors';
import { Theme, type PaletteColor } from '../../theme';
import { describedBy } from '../../utils';
import { BaseButton } from '../BaseButton';
import { Icons } from '../Icons';
import { MaxFontScale, Text } from '../Text';
import { closeKeyboard } from './closeKeyboard';
import { ShakingView } from './ShakingView';
import type { DirectoryEntry, PillFrame } from './types';
import { UNREAD, UnreadDot } from './UnreadDot';

const { color } = Theme.palette;

export type PillStyles = {
  pillContainerStyle?: StyleProp<ViewStyle>;
  pillContentStyle?: StyleProp<ViewStyle>;
  directoryLabelStyle?: StyleProp<TextStyle>;
  directoryLabelContainerStyle?: StyleProp<ViewStyle>;
  caretColor?: PaletteColor;
};

type Props = PillStyles & {
  /** A form moves as the keyboard goes, and its pill with it. */
  isInForm?: boolean;
  isDropDownOpen: boolean;
  setIsDropDownOpen: (isOpen: boolean) => void;
  selectedDirectoryFilter?: DirectoryEntry;
  /** Shown beside the community, or in place of "All communities". */
  selectedNotDirectoryFilter?: { name: string; shortName?: string };
  /** While no community is selected. */
  initialStateLabel?: string;
  isShakingAnimationEnabled?: boolean;
  isDropShadowEnabled?: boolean;
  /** Marks a pill that narrows its tab to one community. */
  isOrangeOutlineEnabled?: boolean;
  /** Receives the pill's place after each press. */
  setPillPosition?: (frame: PillFrame) => void;
  disabled?: boolean;
  hasUnreadDot?: boolean;
  rightIcon?: ReactNode;
};

export const Pill = ({
  isInForm,
  isDropDownOpen,
  setIsDropDownOpen,
  selectedDirectoryFilter,
  selectedNotDirectoryFilter,
  initialStateLabel,
  isShakingAnimationEnabled = false,
  isDropShadowEnabled,
  isOrangeOutlineEnabled,
  setPillPosition,
  disabled,
  hasUnreadDot,
  rightIcon,
  pillContainerStyle,
  pillContentStyle,
  directoryLabelStyle,
  directoryLabelContainerStyle,
  caretColor = 'burntOrange',
}: Props) => {
  const view = useRef<View>(null);
  const dotId = useId();
  const isAllCommunities = selectedDirectoryFilter?.id === EAdditionalDirectoryIDs.ALL_GROUPS;
  const communityName = useParameterizedSelector(select.selfUser.communityName, selectedDirectoryFilter);
  const community =
    selectedNotDirectoryFilter && isAllCommunities ? undefined : communityName || initialStateLabel;
  const filter = community
    ? (selectedNotDirectoryFilter?.shortName ?? selectedNotDirectoryFilter?.name)
    : selectedNotDirectoryFilter?.name;
  const chip = community && filter ? styles.chip : undefined;
  const isNarrowed = isOrangeOutlineEnabled && selectedDirectoryFilter && !isAllCommunities;

  const press = async () => {
    if (isInForm && Keyboard.isVisible()) await closeKeyboard();
    setIsDropDownOpen(!isDropDownOpen);
    view.current?.measureInWindow((x, y, width, height) => setPillPosition?.({ x, y, width, height }));
  };

  return (
    <ShakingView enabled={isShakingAnimationEnabled} containerStyle={[styles.container, pillContainerStyle]}>
      <BaseButton.Pressable
        ref={view}
        disabled={disabled}
        onPress={press}
        accessibilityLabel={[community, filter].filter(Boolean).join(', ')}
        aria-expanded={isDropDownOpen}
        {...(hasUnreadDot && describedBy(dotId, UNREAD))}
        style={[
          styles.pill,
          isDropShadowEnabled && Theme.dropShadow.directorySwitcher,
          isNarrowed && styles.outline,
          pillContentStyle,
        ]}
      >
        {!disabled && (
          <Icons.CaretSmall
            width={24}
            height={24}
            stroke={color[caretColor]}
            strokeWidth={1.75}
            style={isDropDownOpen && styles.turned}
          />
        )}
        {/* Beside a larger filter, nothing of the community's name would be left. */}
        <MaxFontScale value={chip && 1.1}>
          {!!community && (
            <View style={[styles.shrinking, chip, directoryLabelContainerStyle]}>
              <Text numberOfLines={1} style={[styles.label, directoryLabelStyle]}>
                {community}
              </Text>
            </View>
          )}
          {!!filter && (
            <View style={community ? [chip, styles.second] : styles.shrinking}>
              <Text numberOfLines={1} style={styles.label}>
                {filter}
              </Text>
            </View>
          )}
        </MaxFontScale>
        {hasUnreadDot && <UnreadDot id={dotId} style={styles.second} />}
        {rightIcon}
      </BaseButton.Pressable>
    </ShakingView>
  );
};

const styles = StyleSheet.create({
  container: { maxWidth: '100%' },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 42.4,
    paddingLeft: Theme.spacing(0.75),
    paddingRight: Theme.spacing(1.5),
    borderRadius: 16,
    backgroundColor: color.buff,
  },
  outline: { borderWidth: 1, borderColor: color.lightOrange },
  turned: { transform: [{ rotate: '90deg' }] },
  shrinking: { flexShrink: 1 },
  chip: {
    paddingVertical: Theme.spacing(0.625),
    paddingHorizontal: Theme.spacing(1),
    borderRadius: 12,
    backgroundColor: color.lightBuff,
  },
  second: { marginLeft: 6 },
  label: {
    ...Theme.fontsPresets.SemiBold,
    fontSize: 16,
    lineHeight: 18,
    letterSpacing: -0.24,
    // Or the tight spacing cuts the last letter.
    paddingRight: 1,
    color: color.burntOrange,
  },
});
