import { StyleSheet, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';

import { Radio, Text } from '../../../components';
import { useParameterizedSelector } from '../../../store';
import { select } from '../../../store/selectors';
import { Theme } from '../../../theme';

type Props = {
  directoryId: number;
  selected: boolean;
  onSelect: () => void;
  containerStyle?: StyleProp<ViewStyle>;
  labelStyle?: StyleProp<TextStyle>;
  radioButtonStyle?: StyleProp<ViewStyle>;
};

export const AIBuddyRadio = ({
  directoryId,
  selected,
  onSelect,
  containerStyle,
  labelStyle,
  radioButtonStyle,
}: Props) => {
  const community = useParameterizedSelector(select.selfUser.directoryById, directoryId);
  const name = useParameterizedSelector(select.selfUser.communityName, community);
  if (!community) return null;

  return (
    <View style={containerStyle}>
      <Radio.Base
        value={selected}
        onChange={onSelect}
        text={
          <Text variant="defaultEmphasized" style={[styles.name, labelStyle]}>
            {name}
          </Text>
        }
        style={[styles.row, radioButtonStyle]}
      />
    </View>
  );
};

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row-reverse',
    gap: Theme.spacing(1),
    marginBottom: 0,
    padding: Theme.spacing(2),
    borderRadius: 15,
    backgroundColor: Theme.palette.color.white,
  },
  name: { flex: 1 },
});
