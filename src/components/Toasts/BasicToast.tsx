import { Image } from 'expo-image';
import type { ReactNode } from 'react';
import {
  StyleSheet,
  View,
  type ImageSourcePropType,
  type ImageStyle,
  type StyleProp,
  type TextStyle,
  type ViewStyle,
} from 'react-native';

import { EHTMLTag } from '../../constants';
import { shadow, Theme } from '../../theme';
import { BaseButton } from '../BaseButton';
import { Button, EPrimaryButtonType } from '../Button';
import { Text } from '../Text';
import { TextLine } from '../TextLine';

const { white } = Theme.palette.color;

export type BasicToastProps = {
  title?: string;
  /** May carry the display markup. */
  message?: string;
  /** Of the message. */
  maxLines?: number;
  /** The address of a remote picture, or a picture shipped with the app. */
  icon?: string | ImageSourcePropType;
  /** Draws what stands in place of `icon`. */
  renderIcon?: () => ReactNode;
  onPress?: () => void;
  /** The button then takes the press, and the body does not. */
  showActionButton?: boolean;
  actionButtonLabel?: string;
  onActionButtonPress?: () => void;
  extraStyles?: {
    container?: StyleProp<ViewStyle>;
    button?: StyleProp<ViewStyle>;
    contentContainer?: StyleProp<ViewStyle>;
    iconContainer?: StyleProp<ViewStyle>;
    icon?: StyleProp<ImageStyle>;
    body?: StyleProp<ViewStyle>;
    title?: StyleProp<TextStyle>;
    message?: { plain?: StyleProp<TextStyle>; bold?: StyleProp<TextStyle> };
    actionButtonLabel?: StyleProp<TextStyle>;
  };
};

export const BasicToast = ({
  title,
  message,
  maxLines = 6,
  icon,
  renderIcon,
  onPress,
  showActionButton,
  actionButtonLabel,
  onActionButtonPress,
  extraStyles = {},
}: BasicToastProps) => {
  const picture = icon ? (
    <Image
      accessibilityLabel=""
      source={icon as string}
      contentFit="contain"
      style={[styles.icon, extraStyles.icon]}
    />
  ) : (
    renderIcon?.()
  );
  return (
    <View style={[styles.container, extraStyles.container]}>
      <BaseButton.TouchableOpacity
        disabled={showActionButton}
        onPress={onPress}
        style={[styles.button, extraStyles.button]}
      >
        <View style={[styles.contentContainer, extraStyles.contentContainer]}>
          {picture && (
            <View aria-hidden style={[styles.iconContainer, extraStyles.iconContainer]}>
              {picture}
            </View>
          )}
          <View style={[styles.body, extraStyles.body]}>
            {!!title && <Text style={[styles.title, extraStyles.title]}>{title}</Text>}
            {!!message && (
              <TextLine.Html
                text={message}
                numberOfLines={maxLines}
                selectable={false}
                baseStyle={styles.message}
                styleMap={{
                  [EHTMLTag.PLAIN]: extraStyles.message?.plain,
                  [EHTMLTag.BOLD]: extraStyles.message?.bold,
                }}
              />
            )}
          </View>
        </View>
      </BaseButton.TouchableOpacity>
      {showActionButton && (
        <View style={styles.action}>
          <Button.Primary
            type={EPrimaryButtonType.LABEL}
            label={actionButtonLabel}
            labelStyle={[styles.actionLabel, extraStyles.actionButtonLabel]}
            onPress={() => {
              onActionButtonPress?.();
              onPress?.();
            }}
          />
        </View>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  container: {
    width: '92%',
    maxWidth: 480,
    borderRadius: 20,
    ...shadow(0, 4, 8, 0.15),
  },
  button: { paddingVertical: Theme.spacing(1.75), paddingHorizontal: Theme.spacing(2.25) },
  contentContainer: { flexDirection: 'row', alignItems: 'center' },
  iconContainer: { marginRight: Theme.spacing(1.5) },
  icon: { width: 25, height: 25 },
  body: { flex: 1 },
  title: { ...Theme.fontsPresets.Bold, fontSize: 16, lineHeight: 21, color: white },
  message: { ...Theme.fontsPresets.Regular, fontSize: 16, lineHeight: 21, color: white },
  action: {
    alignItems: 'flex-end',
    paddingHorizontal: Theme.spacing(2.25),
    paddingBottom: Theme.spacing(1.75),
  },
  actionLabel: { ...Theme.fontsPresets.Bold, fontSize: 16, lineHeight: 20, color: white },
});
