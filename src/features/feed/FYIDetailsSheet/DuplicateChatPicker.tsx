import { Modal, Platform, ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { BaseButton, Icons, Text, usePostCount } from '../../../components';
import { useAppSelector } from '../../../store';
import { select } from '../../../store/selectors';
import { Theme } from '../../../theme';
import type { CommunityFyi } from '../../../types';
import { TextUtil } from '../../../utils';

const { color, derivedColor } = Theme.palette;

const SHADOW_ROOM = Theme.spacing(1.5);

const CopyButton = ({ copy, onPress }: { copy: CommunityFyi; onPress: () => void }) => {
  const name = useAppSelector(state =>
    select.selfUser.communityName(state, select.selfUser.directoryById(state, copy.directory)),
  );
  const postCount = usePostCount(copy.toolChat);

  return (
    <BaseButton.TouchableOpacity
      aria-label={postCount > 0 ? `${name}, ${TextUtil.count(postCount, 'comment')}` : name}
      onPress={onPress}
      style={styles.button}
    >
      <Text variant="defaultEmphasized" style={styles.name} text={name} />
      {postCount > 0 && (
        <>
          <Text variant="smallBold" color="lightOrange" text={String(postCount)} />
          <Icons.CaretSmall size={16} color={color.lightOrange} />
        </>
      )}
    </BaseButton.TouchableOpacity>
  );
};

type Props = {
  isOpen: boolean;
  copies: readonly CommunityFyi[];
  chatButtonHeight: number;
  onPick: (fyiId: number) => void;
  onClose: () => void;
};

/** Asks in which community to talk; its buttons rise above the sheet's chat button. */
export const DuplicateChatPicker = ({ isOpen, copies, chatButtonHeight, onPick, onClose }: Props) => {
  const { top, bottom } = useSafeAreaInsets();
  // A sheet keeps some room below its content on a phone without an inset too.
  const belowButton = Platform.OS === 'android' ? bottom + 20 : Math.max(bottom, 20);

  return (
    <Modal
      visible={isOpen}
      aria-label="Communities"
      transparent
      animationType="fade"
      statusBarTranslucent
      navigationBarTranslucent
      onRequestClose={onClose}
    >
      <BaseButton.Pressable
        aria-label="Hide communities"
        onPress={onClose}
        onAccessibilityTap={onClose}
        style={styles.backdrop}
      />
      <View style={[styles.place, { top, bottom: belowButton + chatButtonHeight + 23 - SHADOW_ROOM }]}>
        <ScrollView style={styles.list} contentContainerStyle={styles.stack}>
          {copies.map(copy => (
            <CopyButton key={copy.id} copy={copy} onPress={() => onPick(copy.id)} />
          ))}
        </ScrollView>
      </View>
    </Modal>
  );
};

const styles = StyleSheet.create({
  backdrop: { ...StyleSheet.absoluteFill, backgroundColor: derivedColor.black(0.2) },
  place: {
    position: 'absolute',
    left: 0,
    right: 0,
    alignItems: 'center',
    justifyContent: 'flex-end',
    pointerEvents: 'box-none',
  },
  list: { flexGrow: 0 },
  stack: { flexDirection: 'column-reverse', gap: 10, padding: SHADOW_ROOM },
  button: {
    width: 230,
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: Theme.spacing(2),
    paddingVertical: Theme.spacing(1),
    borderRadius: 22,
    backgroundColor: color.white,
    ...Theme.dropShadow.directorySwitcher,
  },
  name: { flex: 1 },
});
