import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Avatar, Text } from '../../../../components';
import { Theme } from '../../../../theme';
import type { KnownUser } from '../../../../types';
import { quoted, smallHexagonCroppedImage, TextUtil } from '../../../../utils';

type Props = {
  title?: string | null;
  creator?: Pick<KnownUser, 'profilePhotoUrl' | 'familyName'>;
  swapIcon?: ReactNode;
};

export const ExpiredToolCard = ({ title, creator, swapIcon }: Props) => (
  <View style={styles.card}>
    {swapIcon}
    <View style={styles.column}>
      <Text variant="defaultEmphasized" color="darkBrown" text={`${quoted(title ?? '')} (expired)`} />
      {creator && (
        <View style={styles.creator}>
          <Avatar
            width={48}
            photo={smallHexagonCroppedImage(creator.profilePhotoUrl)}
            text={TextUtil.formatNonUserName(creator.familyName)}
          />
          <Text variant="smallEmphasized" style={styles.name} text={creator.familyName} />
        </View>
      )}
    </View>
  </View>
);

const { buff, white } = Theme.palette.color;

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    gap: Theme.spacing(1.5),
    marginHorizontal: Theme.spacing(2),
    marginVertical: Theme.spacing(0.8),
    padding: Theme.spacing(2),
    borderWidth: 1,
    borderColor: buff,
    borderRadius: Theme.spacing(2),
    backgroundColor: white,
  },
  column: { flex: 1, gap: 15 },
  creator: { flexDirection: 'row', alignItems: 'center', gap: Theme.spacing(1.5) },
  name: { flex: 1 },
});
