import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { BaseButton, Separator, ToolIcon } from '../../components';
import { chatScreen, openChat, useAvailabilityGuard } from '../../routing';
import { PREVIEW_EVENT_ID, type ResolvedAvailability } from '../../store/model';
import { Theme } from '../../theme';
import { ChatType } from '../../types';
import { CardComponents } from './CardComponents';

type Props = {
  data: ResolvedAvailability;
  containerStyle?: StyleProp<ViewStyle>;
  /** Offers "Change" beside the host. */
  handleHostSelectionPressed?: () => void;
};

export const EventPreviewCard = ({ data, containerStyle, handleHostSelectionPressed }: Props) => {
  const { shouldRender } = useAvailabilityGuard(data.id);
  if (!shouldRender) return null;

  const content = (
    <>
      <View style={styles.heading}>
        <ToolIcon kind="event" />
        <CardComponents.Title title={data.description} titleStyle={styles.title} />
      </View>
      <Separator />
      <CardComponents.DateAndLocation data={data} style={styles.when} />
      <CardComponents.Participants
        data={data}
        showTitles
        gap={100}
        onChangeOrganizerButtonPressed={handleHostSelectionPressed}
      />
    </>
  );

  // No disabled button, within which a screen reader would not find "Change".
  return data.id === PREVIEW_EVENT_ID ? (
    <View role="article" style={[styles.card, containerStyle]}>
      {content}
    </View>
  ) : (
    <BaseButton.Pressable
      onPress={() => openChat(chatScreen[ChatType.EVENT](data.id))}
      style={[styles.card, containerStyle]}
    >
      {content}
    </BaseButton.Pressable>
  );
};

const styles = StyleSheet.create({
  card: {
    padding: Theme.spacing(2),
    borderRadius: Theme.spacing(2),
    backgroundColor: Theme.palette.color.white,
    ...Theme.dropShadow.eventCard,
  },
  heading: { flexDirection: 'row', alignItems: 'center', gap: Theme.spacing(1) },
  title: { flex: 1 },
  // Room for the date, or choosing one would move what stands below the card.
  when: {
    gap: Theme.spacing(0.5),
    minHeight: Theme.typography.smallBold.lineHeight,
    marginBottom: Theme.spacing(2),
  },
});
