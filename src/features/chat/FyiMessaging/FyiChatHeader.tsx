import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';

import { Separator, Text, TextLine, ToolIcon } from '../../../components';
import { RouteConstants } from '../../../constants';
import { useKeyboard } from '../../../hooks';
import { useCloseScreens } from '../../../routing';
import { useParameterizedSelector } from '../../../store';
import { getTimeRepresentation, type ResolvedFyi } from '../../../store/model';
import { select } from '../../../store/selectors';
import { Theme } from '../../../theme';
import { Credit, FlowingText, FYICreatorRow } from '../../feed';
import { ToolChatHeader } from '../ChatView';

export const FyiChatHeader = ({ fyi, chatId }: { fyi: ResolvedFyi; chatId?: number }) => {
  const navigation = useNavigation();
  const close = useCloseScreens();
  const { isKeyboardUp } = useKeyboard();
  const community = useParameterizedSelector(select.selfUser.communityName, fyi.directory);

  return (
    <ToolChatHeader
      icon={<ToolIcon kind="fyi" />}
      title={
        <FlowingText
          text={fyi.title ?? ''}
          selectable={false}
          linkTextEnabled
          baseStyle={Theme.typography.defaultBold}
        />
      }
      hint={chatId ? 'Tap for chat settings' : 'Tap here for settings once chat has started'}
      onPress={
        chatId ? () => navigation.navigate(RouteConstants.private.GROUP_CHAT_SETTINGS, { chatId }) : undefined
      }
      onClose={() => close()}
    >
      {/* Between the whole panel and a keyboard, a small phone has no room for the chat. */}
      {!isKeyboardUp && (
        <>
          <Separator />
          <Text variant="smallBold" style={styles.time} text={getTimeRepresentation(fyi)} />
          {!!fyi.location && (
            <TextLine.Html
              text={fyi.location}
              anchors="addressed"
              ownDirection
              linkTextEnabled
              baseStyle={styles.location}
            />
          )}
          <View style={styles.credits}>
            <FYICreatorRow fyiId={fyi.id} />
            <Credit label="For community" name={community} isAtEnd />
          </View>
        </>
      )}
    </ToolChatHeader>
  );
};

const styles = StyleSheet.create({
  time: { lineHeight: 18 },
  location: { fontSize: 14, lineHeight: 18, color: Theme.palette.color.lightBrown },
  credits: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    gap: Theme.spacing(2),
    marginTop: Theme.spacing(1),
  },
});
