import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { Avatar, BaseButton, FamilyName, GradientText, IconNode, MaxFontScale, Text } from '../../components';
import { EDirection, EOpenToResponseType, EReactionType, RouteConstants } from '../../constants';
import { HalfSheetsManager, pushFriendProfile } from '../../routing';
import { useAppSelector, useFamily, useParameterizedSelector } from '../../store';
import { getAnswerOf, type ResolvedAvailability } from '../../store/model';
import { select } from '../../store/selectors';
import { Theme } from '../../theme';
import { smallHexagonCroppedImage, TextUtil } from '../../utils';

const { lightBrown, lightOrange, warmOrange } = Theme.palette.color;
const { DECLINED, JOINED, NO_RESPONDED } = EOpenToResponseType;

const answerOf = (event: ResolvedAvailability | null | undefined, userId: number): EOpenToResponseType => {
  const latest = event && getAnswerOf(event, userId);
  if (!latest) return NO_RESPONDED;

  return latest.type === EReactionType.FINGERS_CROSSED ? JOINED : DECLINED;
};

const Answer = ({ answer, isSeenByHost }: { answer: EOpenToResponseType; isSeenByHost: boolean }) => {
  if (answer === NO_RESPONDED) {
    return (
      isSeenByHost && (
        // Its longest word fills the column.
        <MaxFontScale value={1.1}>
          <Text variant="smallMedium" color="lightBrown" style={styles.waiting}>
            Not yet responded
          </Text>
        </MaxFontScale>
      )
    );
  }

  const joins = answer === JOINED;

  return (
    <View accessible role="img" aria-label={joins ? 'Joining' : "Can't make it"}>
      <IconNode.Thumbs
        isActive
        size={Theme.spacing(3)}
        direction={joins ? EDirection.UP : EDirection.DOWN}
        color={joins ? lightOrange : lightBrown}
      />
    </View>
  );
};

type Props = {
  eventId: number;
  userId: number;
  style?: StyleProp<ViewStyle>;
  borderVisible?: boolean;
  borderColor?: string;
  isGradient?: boolean;
};

/** The host of a get-together, or an invited family with its answer. */
export const OpenToUserRow = ({ eventId, userId, style, ...avatarLook }: Props) => {
  const navigation = useNavigation();
  const selfId = useAppSelector(select.selfUser.id);
  const event = useParameterizedSelector(select.availabilities.byId, eventId);
  const { user, name, isSelf, isFriend, isActiveFriend, isFavorite, isStaff } = useFamily(userId);
  const child = event?.visibilitySelections?.find(invitee => invitee.user?.id === userId)?.familyMember;

  const openProfile = async () => {
    if (!isSelf) return pushFriendProfile(userId);
    // The own profile is a tab, and the sheet that holds this row would stay over it.
    await HalfSheetsManager.hideAll();
    navigation.navigate(RouteConstants.private.PROFILE, { isSelfUser: true });
  };

  const content = (
    <>
      <Avatar
        {...avatarLook}
        photo={smallHexagonCroppedImage(child ? child.photoUrl : user?.profilePhotoUrl)}
        text={TextUtil.formatNonUserName(name)}
        isFavoriteVisible={isFavorite}
      />
      <View style={styles.name}>
        <FamilyName name={name} isStaff={isStaff} />
      </View>
      <View style={styles.state}>
        {event?.user === userId ? (
          <GradientText colors={[lightOrange, warmOrange]} style={Theme.typography.defaultBold}>
            Host
          </GradientText>
        ) : (
          <Answer answer={answerOf(event, userId)} isSeenByHost={event?.user === selfId} />
        )}
      </View>
    </>
  );

  return isSelf || isFriend ? (
    <BaseButton.TouchableOpacity
      disabled={!isSelf && !isActiveFriend}
      onPress={openProfile}
      style={[styles.row, style]}
    >
      {content}
    </BaseButton.TouchableOpacity>
  ) : (
    <View style={[styles.row, styles.stranger, style]}>{content}</View>
  );
};

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Theme.spacing(1.5),
    paddingVertical: Theme.spacing(1),
  },
  stranger: { opacity: 0.5 },
  name: { flex: 1 },
  state: { width: Theme.spacing(9.5), alignItems: 'flex-end' },
  waiting: { textAlign: 'right' },
});
