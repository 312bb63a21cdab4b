import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { cardStyles, ProfileCard, SectionTitle, SelectableText, Text } from '../../../components';
import { Theme } from '../../../theme';

export type ListLook = { shouldShowSectionTitle?: boolean; style?: StyleProp<ViewStyle> };

type Props = ListLook & { icon: ReactNode; title: string; sentence: string; labels: readonly string[] };

/** A sentence and the communities it leads to; nothing at all without them. */
export const CommunityList = ({ sentence, labels, shouldShowSectionTitle, ...card }: Props) =>
  labels.length > 0 && (
    <>
      {shouldShowSectionTitle && <SectionTitle text="About" />}
      <ProfileCard {...card}>
        <Text variant="default" color="lightBrown" text={sentence} />
        <View style={styles.list}>
          {labels.map((label, index) => (
            <SelectableText
              key={index}
              text={label}
              numberOfLines={1}
              style={[cardStyles.text, styles.label]}
            />
          ))}
        </View>
      </ProfileCard>
    </>
  );

const styles = StyleSheet.create({
  list: { gap: Theme.spacing(0.5) },
  label: { writingDirection: 'ltr' },
});
