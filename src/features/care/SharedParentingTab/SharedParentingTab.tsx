import { Image, StyleSheet, View } from 'react-native';

import { Images } from '../../../assets';
import { Background, GradientText, ScreenLayout, Text } from '../../../components';
import { Theme } from '../../../theme';

const { color } = Theme.palette;

const background = <Background.Picture source={Images.Onboarding} color={color.lightBuff} />;

/** Announces the tools that are not there yet; no tab shows it at present. */
export const SharedParentingTab = () => (
  <ScreenLayout background={background} contentStyle={styles.content}>
    <Text variant="header1" accessibilityRole="header" style={styles.centered}>
      Shared parenting
    </Text>
    <GradientText
      colors={[color.flatOrange, color.darkOrange]}
      start={{ x: 0, y: 0 }}
      end={{ x: 0, y: 1 }}
      style={styles.soon}
    >
      coming soon!
    </GradientText>
    <Text variant="default" style={[styles.centered, styles.paragraph]}>
      We are building more tools to help families share after-care, carpooling and activities.
    </Text>
    <View style={styles.pictures}>
      {[Images.CoffeeMan, Images.IceCream, Images.RollerSkating].map(source => (
        <Image key={source} source={source} style={styles.picture} resizeMode="contain" />
      ))}
    </View>
  </ScreenLayout>
);

const styles = StyleSheet.create({
  content: { paddingTop: Theme.spacing(6) },
  centered: { textAlign: 'center' },
  soon: { ...Theme.typography.header1, ...Theme.fontsPresets.Bold, textAlign: 'center' },
  paragraph: { marginVertical: Theme.spacing(3) },
  pictures: { flexDirection: 'row', justifyContent: 'space-between' },
  picture: { width: '31%', height: 160 },
});
