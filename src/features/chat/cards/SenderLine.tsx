import dayjs from 'dayjs';
import { StyleSheet, View } from 'react-native';

import { Icons, Text } from '../../../components';
import { TimeFormat } from '../../../constants';
import { useAppSelector } from '../../../store';
import { getCreatorRepr } from '../../../store/model';
import { select } from '../../../store/selectors';
import { Theme } from '../../../theme';
import type { FamilyMember, KnownUser } from '../../../types';

type Props = {
  sender?: KnownUser;
  familyMember?: FamilyMember;
  sentAt: string;
  /** Not with the backend yet. */
  isPending?: boolean;
  familyNameOnly?: boolean;
};

/** Who wrote a post, and when. */
export const SenderLine = ({ sender, familyMember, sentAt, isPending, familyNameOnly = false }: Props) => {
  const selfId = useAppSelector(select.selfUser.id);
  const signedInMember = useAppSelector(select.selfUser.signedInMember);
  const isOwn = !!sender && sender.id === selfId;
  const isByMe = isOwn && !!familyMember && familyMember.id === signedInMember?.id;

  return (
    <View style={styles.line}>
      <Text
        numberOfLines={1}
        color="lightOrange"
        variant={isOwn ? 'smallBold' : 'smallEmphasized'}
        style={styles.name}
      >
        {getCreatorRepr(sender?.familyName ?? '', familyMember?.name, isByMe, familyNameOnly)}
      </Text>
      {isPending ? (
        <Icons.Clock width={16} height={16} stroke={Theme.palette.color.lightOrange} />
      ) : (
        <Text variant="extraSmallMedium" color="lightBrown">
          {dayjs(sentAt).format(TimeFormat.CLIENT)}
        </Text>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  line: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: Theme.spacing(1),
    minHeight: Theme.spacing(2.25),
  },
  name: { flexShrink: 1 },
});
