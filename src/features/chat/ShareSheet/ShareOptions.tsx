import { StyleSheet, View } from 'react-native';

import { Icons } from '../../../components';
import { useAppSelector, useParameterizedSelector } from '../../../store';
import { select } from '../../../store/selectors';
import { Theme } from '../../../theme';
import { smallHexagonCroppedImage, TextUtil } from '../../../utils';
import type { CreateGroupChat } from '../ChatView/useSendPhotos';
import { ShareDocumentsAndPhotos } from './ShareDocumentsAndPhotos';
import { ShareSection, type Choose } from './ShareSection';
import { getShareSections, type ShareContext } from './shareSections';
import { SheetOption } from './SheetOption';

/** What a share sheet is opened with. */
export type ShareRequest = {
  isGlobalPlusBtn?: boolean;
  /** Absent while the chat is not created yet. */
  groupChatId?: number;
  createGroupChatCB?: CreateGroupChat;
};

type Props = ShareRequest & { onChoose: Choose };

/** What stands in an open share sheet. */
export const ShareOptions = ({
  isGlobalPlusBtn = false,
  groupChatId,
  createGroupChatCB,
  onChoose,
}: Props) => {
  const self = useAppSelector(select.selfUser.data);
  const chat = useParameterizedSelector(select.groupChats.normalizedById, groupChatId) ?? undefined;
  if (!self) return null;

  const context: ShareContext = { isGlobal: isGlobalPlusBtn, chat, self };
  const family = {
    photo: smallHexagonCroppedImage(self.profilePhotoUrl),
    initials: TextUtil.formatNonUserName(self.familyName),
  };

  return (
    <View style={styles.sections}>
      <ShareDocumentsAndPhotos
        groupChatId={chat?.id}
        createGroupChatCB={createGroupChatCB}
        onChoose={onChoose}
      />
      {getShareSections(context).map(({ title, options }) => (
        <ShareSection key={title} title={title}>
          {options.map(option => (
            <SheetOption
              key={option.title}
              title={option.title}
              subtitle={option.subtitle}
              {...(option.icon ? { icon: Icons[option.icon] } : { photoOrInitials: [family] })}
              onPress={() => onChoose(() => option.choose(context))}
            />
          ))}
        </ShareSection>
      ))}
    </View>
  );
};

const styles = StyleSheet.create({ sections: { gap: Theme.spacing(2.5) } });
