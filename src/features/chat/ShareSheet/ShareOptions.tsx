import { ScrollView, StyleSheet, View } from 'react-native';

import { Icons, Text } from '../../../components';
import { useAppDispatch, useAppSelector, useParameterizedSelector } from '../../../store';
import { select } from '../../../store/selectors';
import { Theme } from '../../../theme';
import { smallHexagonCroppedImage, TextUtil } from '../../../utils';
import { getShareSections, type ShareContext, type ShareOption } from './shareSections';
import { SheetOption } from './SheetOption';

type Props = Pick<ShareContext, 'isGlobal' | 'media'> & {
  groupChatId?: number;
  onChoose: (option: ShareOption, context: ShareContext) => void;
};

/** What stands in an open share sheet. */
export const ShareOptions = ({ isGlobal, media, groupChatId, onChoose }: Props) => {
  const dispatch = useAppDispatch();
  const self = useAppSelector(select.selfUser.data);
  const chat = useParameterizedSelector(select.groupChats.normalizedById, groupChatId) ?? undefined;
  if (!self) return null;

  const context: ShareContext = { isGlobal, media, chat, self, dispatch };
  const family = {
    photo: smallHexagonCroppedImage(self.profilePhotoUrl),
    initials: TextUtil.formatNonUserName(self.familyName),
  };

  return (
    <ScrollView bounces={false} contentContainerStyle={styles.sections}>
      {getShareSections(context).map(({ title, options }) => (
        <View key={title} style={styles.section}>
          <Text accessibilityRole="header" variant="defaultBold">
            {title}
          </Text>
          {options.map(option => (
            <SheetOption
              key={option.title}
              title={option.title}
              subtitle={option.subtitle}
              {...(option.icon ? { icon: Icons[option.icon] } : { photoOrInitials: [family] })}
              onPress={() => onChoose(option, context)}
            />
          ))}
        </View>
      ))}
    </ScrollView>
  );
};

const styles = StyleSheet.create({
  sections: { gap: Theme.spacing(2.5) },
  section: { gap: Theme.spacing(1) },
});
