import { View, type StyleProp, type ViewStyle } from 'react-native';

import { IconNode, Text, TextLine } from '../../../components';
import type { ReactionItem } from '../../../store/model';
import { Theme } from '../../../theme';
import { quoted } from '../../../utils';
import { AnswerAvatar, messageStyles, MessageTime } from './messageParts';
import { formatAnswerLine } from './serverMessages';

type Props = { data: ReactionItem; style?: StyleProp<ViewStyle> };

/** A family's present answer. */
export const InfoMessage = ({ data: { sentAt, extraData }, style }: Props) => {
  const { name, user, info, infoType, comment } = extraData;

  return (
    <View style={[messageStyles.row, style]}>
      <AnswerAvatar user={user} />
      {infoType === 'cycle' ? (
        <>
          <View style={messageStyles.column}>
            <TextLine.Html text={info} />
            <MessageTime sentAt={sentAt} />
          </View>
          <IconNode.InfoMessage type={infoType} />
        </>
      ) : (
        <View style={messageStyles.column}>
          <View style={messageStyles.heading}>
            <Text
              variant="smallEmphasized"
              color="lightOrange"
              numberOfLines={1}
              style={messageStyles.name}
              text={name}
            />
            {infoType === 'fingers' && (
              <IconNode.Thumbs isActive size={14} color={Theme.palette.color.lightOrange} />
            )}
            <MessageTime sentAt={sentAt} style={messageStyles.time} />
          </View>
          <TextLine.Html
            ownDirection
            text={formatAnswerLine(info, comment && quoted(comment))}
            linkTextEnabled
          />
        </View>
      )}
    </View>
  );
};
