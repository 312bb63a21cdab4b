import { StyleSheet, View } from 'react-native';

import { BaseButton, Text } from '../../../components';

type Props = { label: string; name: string; isAtEnd?: boolean; onPress?: () => void };

/** A name under what it has to do with the FYI. */
export const Credit = ({ label, name, isAtEnd, onPress }: Props) => {
  const side = isAtEnd && styles.atEnd;
  const nameText = (
    <Text
      variant="smallBold"
      color={onPress ? 'lightOrange' : 'darkBrown'}
      numberOfLines={2}
      style={[styles.line, side]}
      text={name}
    />
  );

  return (
    <View style={isAtEnd ? styles.last : styles.first}>
      <Text variant="extraSmallMedium" color="lightBrown" style={[styles.line, side]} text={label} />
      {onPress ? (
        <BaseButton.TouchableOpacity hitSlop={12} onPress={onPress}>
          {nameText}
        </BaseButton.TouchableOpacity>
      ) : (
        nameText
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  // If both gave way, a long name beside a short one would break that within a word.
  first: { maxWidth: '40%' },
  last: { flexShrink: 1 },
  line: { lineHeight: 18 },
  atEnd: { textAlign: 'right' },
});
