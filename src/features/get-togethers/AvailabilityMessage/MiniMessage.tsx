import { Image } from 'expo-image';
import { useState } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { ExpandableImageView, Text, TextLine } from '../../../components';
import type { ReactionItem } from '../../../store/model';
import { Theme } from '../../../theme';
import { AnswerAvatar, messageStyles, MessageTime } from './messageParts';

type Props = {
  data: ReactionItem & { photo?: string | null; isInstigator?: boolean };
  style?: StyleProp<ViewStyle>;
};

const Photo = ({ uri }: { uri: string }) => {
  const [isGone, setIsGone] = useState(false);

  return isGone ? (
    <Text variant="smallMedium" color="lightBrown">
      This photo has been automatically deleted after 180 days
    </Text>
  ) : (
    <ExpandableImageView imageUri={uri} style={styles.photo}>
      <Image source={{ uri }} accessibilityLabel="" onError={() => setIsGone(true)} style={styles.photo} />
    </ExpandableImageView>
  );
};

/** A family's words and photo, without the menu and the reactions of a post. */
export const MiniMessage = ({ data: { sentAt, text, photo, isInstigator, extraData }, style }: Props) => (
  <View style={[messageStyles.row, style]}>
    <AnswerAvatar user={extraData.user} />
    <View style={messageStyles.column}>
      <View style={messageStyles.heading}>
        <Text
          variant="smallEmphasized"
          color="lightOrange"
          style={messageStyles.name}
          text={extraData.name}
        />
        <MessageTime sentAt={sentAt} />
      </View>
      {!!text && (
        <TextLine.Link>
          <Text selectable ownDirection color={isInstigator ? 'burntOrange' : 'darkBrown'}>
            {text}
          </Text>
        </TextLine.Link>
      )}
      {!!photo && <Photo key={photo} uri={photo} />}
    </View>
  </View>
);

const styles = StyleSheet.create({ photo: { width: 200, height: 200, borderRadius: Theme.spacing(1.5) } });
