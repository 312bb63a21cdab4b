import { useNavigation } from '@react-navigation/native';
import { StyleSheet } from 'react-native';

import { RouteConstants } from '../../constants';
import { Theme } from '../../theme';
import { BaseButton } from '../BaseButton';
import { Icons } from '../Icons';
import { Text } from '../Text';

/** The foot of the Directory tab's list. */
export const CreateCommunityRow = ({ closeList }: { closeList: () => void }) => {
  const navigation = useNavigation();

  return (
    <BaseButton.TouchableOpacity
      onPress={() => {
        closeList();
        navigation.navigate(RouteConstants.private.NEW_COMMUNITY_PREVIEW, { isClosable: true });
      }}
      style={styles.row}
    >
      <Icons.AddDirectory size={20} />
      <Text variant="defaultEmphasized" color="darkBrown" style={styles.label}>
        Create a new community
      </Text>
    </BaseButton.TouchableOpacity>
  );
};

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Theme.spacing(0.5),
    marginTop: Theme.spacing(1),
    paddingTop: 12,
    borderTopWidth: 1,
    borderTopColor: Theme.palette.color.darkCamel,
  },
  label: { flexShrink: 1 },
});
