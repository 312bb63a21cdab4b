import { StyleSheet } from 'react-native';

import { Button, EPrimaryButtonIconPosition, EPrimaryButtonType, IconNode, Icons } from '../../../components';
import { EDirection } from '../../../constants';
import { Theme } from '../../../theme';

type Props = { isJoiner: boolean; isWaver: boolean; canJoinEvent: boolean; onPressEvent: () => void };

const { cream, lightOrange, white } = Theme.palette.color;

/** Opens the question whether the family joins, and shows its answer. */
export const EventActionButtons = ({ isJoiner, isWaver, canJoinEvent, onPressEvent }: Props) => {
  const isSettled = isJoiner || isWaver || !canJoinEvent;

  return (
    <Button.Primary
      type={EPrimaryButtonType.FLAT}
      label="RSVP"
      iconPos={isSettled ? EPrimaryButtonIconPosition.CENTER : EPrimaryButtonIconPosition.RIGHT}
      icon={
        isSettled && (
          <IconNode.Thumbs
            isActive
            direction={isJoiner ? undefined : EDirection.DOWN}
            size={20}
            color={lightOrange}
          />
        )
      }
      content={<Icons.CaretSmall size={14} color={isSettled ? lightOrange : white} style={styles.upwards} />}
      onPress={onPressEvent}
      style={[styles.button, isSettled && styles.settled]}
    />
  );
};

const styles = StyleSheet.create({
  button: { minHeight: 44, gap: Theme.spacing(0.5), paddingHorizontal: Theme.spacing(1.5), borderRadius: 22 },
  settled: { backgroundColor: cream },
  upwards: { transform: [{ rotate: '-90deg' }] },
});
