import { StyleSheet, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';

import { Avatar, Radio, Text } from '../../../components';
import { Theme } from '../../../theme';
import { smallHexagonCroppedImage, TextUtil } from '../../../utils';

type Props = {
  member: { name: string; photo?: string | null; isChildInTheDirectory: boolean };
  onChange: (isMember: boolean) => void;
  containerStyle?: StyleProp<ViewStyle>;
  labelStyle?: StyleProp<TextStyle>;
  radioButtonStyle?: StyleProp<ViewStyle>;
};

/** Says whether a child is in a community. */
export const MemberRadioForGroup = ({
  member: { name, photo, isChildInTheDirectory },
  onChange,
  containerStyle,
  labelStyle,
  radioButtonStyle,
}: Props) => (
  <View style={containerStyle}>
    <Radio.Base
      value={isChildInTheDirectory}
      onChange={onChange}
      style={[styles.row, radioButtonStyle]}
      text={
        <View style={styles.child}>
          <Avatar
            width={40.26}
            photo={smallHexagonCroppedImage(photo)}
            text={TextUtil.formatNonUserName(name)}
          />
          <Text variant="defaultEmphasized" numberOfLines={1} text={name} style={[styles.name, labelStyle]} />
        </View>
      }
    />
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row-reverse', marginBottom: 0, paddingVertical: Theme.spacing(1.5) },
  child: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: Theme.spacing(1) },
  name: { flex: 1 },
});
