import { StyleSheet, View } from 'react-native';

import { Text } from '../../../components';
import { useAppSelector, useParameterizedSelector } from '../../../store';
import type { CareGiftItem } from '../../../store/model';
import { select } from '../../../store/selectors';
import { Theme } from '../../../theme';
import { TextUtil } from '../../../utils';
import { WarmTitle } from '../WarmTitle';

/** Tells that a swap was accepted without care in return. */
export const CareSwapGiftCard = ({ data }: { data: CareGiftItem }) => {
  const selfId = useAppSelector(select.selfUser.id);
  const giver = useParameterizedSelector(select.users.byId, data.extraData.careSwap.fulfilledBy);
  if (!giver) return null;
  const name = giver.id === selfId ? 'You' : TextUtil.upperFirst(giver.familyName.toLowerCase());

  return (
    <View style={styles.box}>
      <Text aria-hidden style={styles.emoji}>
        🎁
      </Text>
      <WarmTitle text={`A gift from ${name}`} />
      <Text variant="default" style={styles.line}>{`${name} do not need a care swap in return`}</Text>
    </View>
  );
};

const styles = StyleSheet.create({
  box: {
    alignItems: 'center',
    gap: Theme.spacing(1),
    marginTop: Theme.spacing(2),
    marginHorizontal: Theme.spacing(2.5),
    padding: Theme.spacing(2.5),
    borderWidth: 1,
    borderColor: Theme.palette.color.darkCream,
    borderRadius: Theme.spacing(2),
    backgroundColor: Theme.palette.color.white,
  },
  emoji: { fontSize: 40, lineHeight: 48 },
  line: { textAlign: 'center' },
});
