import { StyleSheet, useWindowDimensions, View, type StyleProp, type ViewStyle } from 'react-native';

import { AvatarGroup, BaseButton, DetailSheet, Icons, Text } from '../../../components';
import { useAppSelector } from '../../../store';
import { getChildrenName, getFacepileData, type EventPeople, type Invitee } from '../../../store/model';
import { select } from '../../../store/selectors';
import { Theme } from '../../../theme';
import { TextUtil } from '../../../utils';
import { useInstigatorDetails, type HeaderDetails } from '../headerDetails';
import { faceLook, Person } from './Person';

const DEFAULT_GAP = 48;

type Props = {
  data: EventPeople;
  style?: StyleProp<ViewStyle>;
  /** By how much the host's names stay short of half the screen's width. */
  gap?: number;
  showTitles?: boolean;
  onChangeOrganizerButtonPressed?: () => void;
  inviteesCallback?: () => void;
};

const describeInvitee = ({ user, familyMember: child }: Invitee, selfId: number): HeaderDetails => {
  const familyName = user?.familyName ?? '';

  return {
    title: child?.name ?? (user?.id === selfId ? 'You' : familyName),
    subtitle: child ? familyName : getChildrenName(user?.familyMembers ?? []),
    photo: child?.photoUrl || user?.profilePhotoUrl,
    photoAlt: child?.name ?? familyName,
  };
};

const Invitees = ({ data, textWidth }: { data: EventPeople; textWidth: number }) => {
  const selfId = useAppSelector(select.selfUser.id);
  const users = useAppSelector(select.people.users);
  const invitees = data.visibilitySelections ?? [];
  const [first] = invitees;

  return first && invitees.length === 1 ? (
    <Person details={describeInvitee(first, selfId)} textWidth={textWidth} />
  ) : (
    <View accessible role="img" aria-label={TextUtil.count(invitees.length, 'invitee')}>
      <AvatarGroup
        {...faceLook}
        photoOrInitials={getFacepileData(data, users, { includeHost: false, dropWaves: false })}
        maxShownAvatars={3}
        gap={-16}
        thumbBadgeSize={9}
        useAvatarInLastPosition
        style={styles.faces}
      />
    </View>
  );
};

/** The host beside those who are invited. */
export const Participants = ({
  data,
  style,
  gap = DEFAULT_GAP,
  showTitles,
  onChangeOrganizerButtonPressed,
  inviteesCallback,
}: Props) => {
  const half = useWindowDimensions().width / 2;
  const { instigatorDetails } = useInstigatorDetails(data);

  const invitees = (
    <>
      {showTitles && (
        <View style={styles.label}>
          <Text variant="smallEmphasized" color={inviteesCallback ? 'lightOrange' : 'lightBrown'}>
            Invitees
          </Text>
          {inviteesCallback && <Icons.CaretSmall size={14} color={Theme.palette.color.lightOrange} />}
        </View>
      )}
      <Invitees data={data} textWidth={half - DEFAULT_GAP} />
    </>
  );

  return (
    <View style={[styles.row, showTitles && styles.underTitles, style]}>
      <View style={[styles.column, styles.host]}>
        {showTitles && (
          <View style={[styles.label, styles.hostLabel]}>
            <Text variant="smallEmphasized" color="lightBrown">
              Host
            </Text>
            {onChangeOrganizerButtonPressed && (
              <DetailSheet.EditLink label="Change" onPress={onChangeOrganizerButtonPressed} />
            )}
          </View>
        )}
        {instigatorDetails && <Person details={instigatorDetails} textWidth={half - gap} />}
      </View>
      {inviteesCallback ? (
        <BaseButton.TouchableOpacity aria-label="Invitees" onPress={inviteesCallback} style={styles.column}>
          {invitees}
        </BaseButton.TouchableOpacity>
      ) : (
        <View style={styles.column}>{invitees}</View>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: Theme.spacing(1) },
  underTitles: { alignItems: 'flex-start' },
  column: { maxWidth: '50%', flexShrink: 1, gap: Theme.spacing(0.5) },
  label: { flexDirection: 'row', alignItems: 'center', gap: Theme.spacing(0.5) },
  host: { flexGrow: 1 },
  // In large type, "Change" goes below "Host", or it would cover "Invitees".
  hostLabel: { flexWrap: 'wrap' },
  faces: { alignSelf: 'flex-start' },
});
