/*
 * Builds the sheet that introduces community FYIs, with an icon and a title in gradient colors
 * above two bullets. It keeps no state: the caller decides when it is visible and has to hide it
 * once onDismiss is called.
 */
import { StyleSheet, View } from 'react-native';

import { Avatar, GradientText, Icons, NUXBullets, NUXSheet } from '../../../components';
import { Theme } from '../../../theme';

const { buff, lightOrange, warmOrange } = Theme.palette.color;

/**
 * Each entry is a pair of an emoji and its text, in which the b tags mark the bold lead.
 */
const bullets = [
  [
    '📅',
    '<b>Share what matters.</b> Contribute FYIs to help build a lightweight, shared calendar (think: school and community events, sign-up deadlines).',
  ],
  ['🙋🏽', '<b>Anyone can edit.</b> Help out by keeping FYIs up-to-date.'],
] as const;

type Props = { isVisible: boolean; onDismiss: () => void };

/**
 * A tap outside the sheet counts as a dismissal like any other, so the caller can't tell the two
 * apart.
 */
const FyiOnboardingNux = ({ isVisible, onDismiss }: Props) => (
  <NUXSheet
    isVisible={isVisible}
    label="Community FYIs"
    title={
      <View style={styles.title}>
        <Avatar
          icon={Icons.Fyi}
          color={buff}
          width={64}
          iconProps={{ width: 32, height: 32 }}
          overrideAndroidImplementation
        />
        <GradientText role="heading" colors={[lightOrange, warmOrange]} style={Theme.typography.header1}>
          Community FYIs
        </GradientText>
      </View>
    }
    info={<NUXBullets bullets={bullets} />}
    onDismiss={onDismiss}
    onTabOutside={onDismiss}
  />
);

export const Nuxes = { FyiOnboarding: FyiOnboardingNux };

const styles = StyleSheet.create({ title: { alignItems: 'center', gap: Theme.spacing(1) } });
