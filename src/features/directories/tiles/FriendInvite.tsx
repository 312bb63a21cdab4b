import { Platform, StyleSheet, View } from 'react-native';

import { BaseButton, Ilustration, Text } from '../../../components';
import { useParameterizedSelector, useShouldShowInvitationButtonForADirectory } from '../../../store';
import { select } from '../../../store/selectors';
import { Theme } from '../../../theme';
import { tileSize } from './tileLook';

const LABEL = 'Invite a family';

type Props = { width: number; dirId?: number; onPress: () => void };

export const FriendInvite = ({ width, dirId, onPress }: Props) => {
  const directory = useParameterizedSelector(select.selfUser.directoryById, dirId);
  const [, hasNoLinkYet] = useShouldShowInvitationButtonForADirectory(directory);
  const dimmed = hasNoLinkYet && styles.dimmed;

  return (
    <BaseButton.TouchableOpacity
      accessibilityLabel={LABEL}
      disabled={hasNoLinkYet}
      onPress={onPress}
      style={[styles.tile, tileSize(width)]}
    >
      <View style={StyleSheet.absoluteFill}>
        <Ilustration index={3} width={width} />
      </View>
      <Text
        variant="smallEmphasized"
        color="burntOrange"
        style={[styles.prompt, Platform.OS === 'android' && dimmed]}
      >
        {'Complete\nyour community'}
      </Text>
      <View style={[styles.pill, dimmed]}>
        <Text variant="smallBold" color="white">
          {LABEL}
        </Text>
      </View>
    </BaseButton.TouchableOpacity>
  );
};

const styles = StyleSheet.create({
  tile: { alignItems: 'center', justifyContent: 'center' },
  prompt: { position: 'absolute', bottom: '50%', marginBottom: 20, textAlign: 'center' },
  pill: {
    minHeight: 32,
    justifyContent: 'center',
    paddingHorizontal: Theme.spacing(2),
    borderRadius: 16,
    backgroundColor: Theme.palette.color.lightOrange,
  },
  dimmed: { opacity: 0.5 },
});
