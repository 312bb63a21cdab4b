import { useId, type ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { Touchable } from '../../constants';
import { Theme } from '../../theme';
import { BaseButton } from '../BaseButton';
import { Icons } from '../Icons';
import { LiveText, Text } from '../Text';

type Props = {
  icon?: ReactNode;
  title?: string;
  /** Stands at the right of the title. */
  accessory?: ReactNode;
  /** With it the header has an info button. */
  learnMore?: () => void;
  /** The rows along the bottom edge. */
  band?: ReactNode;
  /** Stands under the card. */
  error?: string | false;
  style?: StyleProp<ViewStyle>;
  contentStyle?: StyleProp<ViewStyle>;
  children?: ReactNode;
};

/** The white card of the profile's pages and forms. */
export const ProfileCard = ({
  icon,
  title,
  accessory,
  learnMore,
  band,
  error,
  style,
  contentStyle,
  children,
}: Props) => {
  const titleId = useId();

  // Named by its title: with a label of its own, a screen reader on Android would stop at the card as well.
  return (
    <View role="group" aria-labelledby={titleId} style={style}>
      <View style={styles.card}>
        <View style={[styles.content, contentStyle]}>
          <View style={styles.row}>
            {icon}
            <Text
              variant="defaultBold"
              color="lightBrown"
              accessibilityRole="header"
              id={titleId}
              style={styles.wide}
            >
              {title}
            </Text>
            {accessory}
            {learnMore && (
              <BaseButton.TouchableOpacity
                accessibilityLabel={`Learn more: ${title}`}
                hitSlop={Touchable.hitSlop}
                onPress={learnMore}
              >
                <Icons.Info />
              </BaseButton.TouchableOpacity>
            )}
          </View>
          {children}
        </View>
        {band && <View style={styles.band}>{band}</View>}
      </View>
      {!!error && <LiveText weight="Medium" color="red" style={styles.error} text={error} />}
    </View>
  );
};

export const SectionTitle = ({ text }: { text: string }) => (
  <Text variant="header2" accessibilityRole="header" text={text} style={styles.sectionTitle} />
);

const { darkBrown, darkCream, white } = Theme.palette.color;

export const cardStyles = StyleSheet.create({
  /** Cards, one beneath the other. */
  stack: { gap: Theme.spacing(2) },
  text: { ...Theme.typography.default, color: darkBrown },
  // The card shows what is being answered; the browser would draw a frame of its own.
  input: { ...Theme.typography.default, color: darkBrown, padding: 0, outlineColor: 'transparent' },
  choice: { minHeight: 44, gap: Theme.spacing(1.5), marginBottom: 0 },
  choiceLabel: { flex: 1 },
});

const styles = StyleSheet.create({
  card: { borderRadius: 16, overflow: 'hidden', backgroundColor: white },
  content: {
    gap: Theme.spacing(1.5),
    paddingVertical: Theme.spacing(2.5),
    paddingHorizontal: Theme.spacing(3),
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: Theme.spacing(1.5) },
  wide: { flex: 1 },
  band: {
    gap: Theme.spacing(1.5),
    paddingVertical: Theme.spacing(1.5),
    paddingHorizontal: Theme.spacing(3),
    backgroundColor: darkCream,
  },
  error: { fontSize: 16, lineHeight: 20, textAlign: 'center' },
  sectionTitle: { marginTop: Theme.spacing(1.5), marginLeft: Theme.spacing(1) },
});
