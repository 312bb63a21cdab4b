import { Platform, StyleSheet, TextInput, View, type StyleProp, type TextStyle } from 'react-native';

import { useAppDispatch } from '../../store';
import { Theme } from '../../theme';
import { BaseButton } from '../BaseButton';
import { Text } from '../Text';
import { copyText } from './copyText';

type Props = {
  text?: string;
  style?: StyleProp<TextStyle>;
  numberOfLines?: number;
  /** Behind the text field of iOS. */
  backgroundColor?: string;
  /** A plain text on iOS, which offers to copy the whole but not a part. */
  useTextComponentForIOS?: boolean;
  /** On Android a tap copies the whole, in place of selecting. */
  useTouchableComponentForAndroid?: boolean;
};

/** A text that can be taken out of the app, in the way each platform does it best. */
export const SelectableText = ({
  text = '',
  style,
  numberOfLines,
  backgroundColor = Theme.palette.color.white,
  useTextComponentForIOS,
  useTouchableComponentForAndroid,
}: Props) => {
  const dispatch = useAppDispatch();

  if (Platform.OS === 'ios' && !useTextComponentForIOS) {
    return (
      <TextInput
        value={text}
        editable={false}
        multiline
        autoFocus
        scrollEnabled={false}
        numberOfLines={numberOfLines}
        style={[styles.text, { backgroundColor }, style]}
      />
    );
  }

  if (Platform.OS === 'android' && useTouchableComponentForAndroid) {
    return (
      <BaseButton.TouchableWithoutFeedback
        accessibilityRole="button"
        accessibilityHint="Copies the text"
        onPress={() => dispatch(copyText(text))}
      >
        <View>
          <Text ownDirection numberOfLines={numberOfLines} style={[styles.text, style]}>
            {text}
          </Text>
        </View>
      </BaseButton.TouchableWithoutFeedback>
    );
  }

  return (
    <Text selectable ownDirection numberOfLines={numberOfLines} style={[styles.text, style]}>
      {text}
    </Text>
  );
};

const styles = StyleSheet.create({ text: { margin: 0, padding: 0, paddingTop: 0 } });
