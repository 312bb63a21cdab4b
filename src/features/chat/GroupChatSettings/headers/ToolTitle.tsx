import { BaseButton, Icons, Text } from '../../../../components';
import { Theme } from '../../../../theme';
import { GroupChatIcon } from '../../ChatIcons';
import { iconWidths, sharedStyles } from './sharedStyles';

const { darkCream, lightOrange } = Theme.palette.color;

type Props = { groupChatId: number; title?: string | null; onPress: () => void };

/** The sign of a get-together or an FYI, and its title, which opens the details. */
export const ToolTitle = ({ groupChatId, title, onPress }: Props) => (
  <>
    <GroupChatIcon groupChatId={groupChatId} width={iconWidths.sign} borderColor={darkCream} />
    {!!title && (
      <BaseButton.TouchableOpacity onPress={onPress} style={sharedStyles.topicRow}>
        <Text numberOfLines={1} style={[sharedStyles.topic, { color: lightOrange }]}>
          {title}
        </Text>
        <Icons.WideCaret stroke={lightOrange} />
      </BaseButton.TouchableOpacity>
    )}
  </>
);
