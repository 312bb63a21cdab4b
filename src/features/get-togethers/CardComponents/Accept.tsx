import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { IconNode, Text } from '../../../components';
import { EDirection } from '../../../constants';
import { useAppSelector } from '../../../store';
import { getAnswerStatus, type AnswerStatus, type ResolvedAvailability } from '../../../store/model';
import { select } from '../../../store/selectors';
import { Theme } from '../../../theme';
import { useHasEnded } from '../useHasEnded';

export const ACCEPT_HEIGHT = 33;

type Props = { data: ResolvedAvailability; style?: StyleProp<ViewStyle> };

const { darkCamel, lightBrown, vibrantBrown } = Theme.palette.color;

const colorOf = ({ isPast, isJoining }: AnswerStatus) => {
  if (isPast) return darkCamel;
  return isJoining ? vibrantBrown : lightBrown;
};

/** The strip that tells who is coming. */
export const Accept = ({ data, style }: Props) => {
  const selfId = useAppSelector(select.selfUser.id);
  const status = getAnswerStatus(data, selfId, useHasEnded(data));
  if (!status) return null;
  const { isPast, isJoining, isDeclined, text, names } = status;
  const ink = isPast ? 'darkCoffee' : 'white';
  const look = { variant: 'smallBold', color: ink } as const;

  return (
    <View style={[styles.strip, { backgroundColor: colorOf(status) }, style]}>
      {(isJoining || isDeclined) && (
        <IconNode.Thumbs
          isActive
          direction={isJoining ? undefined : EDirection.DOWN}
          size={16}
          color={Theme.palette.color[ink]}
        />
      )}
      <View accessible style={styles.texts}>
        {!!names && <Text {...look} numberOfLines={1} style={[styles.text, styles.names]} text={names} />}
        <Text {...look} style={styles.text} text={text.slice(names.length)} />
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  strip: {
    minHeight: ACCEPT_HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: Theme.spacing(1),
    paddingHorizontal: Theme.spacing(1.5),
  },
  texts: { flexShrink: 1, flexDirection: 'row' },
  text: { flexShrink: 0, lineHeight: 18 },
  names: { flexShrink: 1 },
});
