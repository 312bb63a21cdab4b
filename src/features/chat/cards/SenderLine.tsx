import { StyleSheet, View } from 'react-native';

import { BaseButton, Icons, Text } from '../../../components';
import { useAppSelector } from '../../../store';
import { getCreatorRepr } from '../../../store/model';
import { select } from '../../../store/selectors';
import { Theme } from '../../../theme';
import type { FamilyMember, KnownUser } from '../../../types';
import { cardStyles } from './cardStyles';
import { SentTime } from './SentTime';

type Props = {
  sender?: KnownUser;
  familyMember?: FamilyMember;
  sentAt: string;
  /** Not with the backend yet. */
  isPending?: boolean;
  familyNameOnly?: boolean;
  /** Makes the name a button. */
  onPress?: () => void;
};

/** Who wrote a post, and when. */
export const SenderLine = ({
  sender,
  familyMember,
  sentAt,
  isPending,
  familyNameOnly = false,
  onPress,
}: Props) => {
  const selfId = useAppSelector(select.selfUser.id);
  const signedInMember = useAppSelector(select.selfUser.signedInMember);
  const isOwn = !!sender && sender.id === selfId;
  const isByMe = isOwn && !!familyMember && familyMember.id === signedInMember?.id;
  const name = (
    <Text
      numberOfLines={1}
      color="lightOrange"
      variant={isOwn ? 'smallBold' : 'smallEmphasized'}
      style={styles.name}
    >
      {getCreatorRepr(sender?.familyName ?? '', familyMember?.name, isByMe, familyNameOnly)}
    </Text>
  );

  return (
    <View style={cardStyles.header}>
      {onPress ? (
        <BaseButton.TouchableOpacity onPress={onPress} style={styles.name}>
          {name}
        </BaseButton.TouchableOpacity>
      ) : (
        name
      )}
      {isPending ? (
        <Icons.Clock width={16} height={16} stroke={Theme.palette.color.lightOrange} />
      ) : (
        <SentTime sentAt={sentAt} />
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  name: { flexShrink: 1 },
});
