import { StyleSheet } from 'react-native';

import { Images } from '../../../assets';
import { Background, GradientText, Layout, ScreenLayout, Text } from '../../../components';
import { Theme } from '../../../theme';

type Props = { mainTitle: string; mainTitleGradient?: boolean; secondaryTitle?: string };

const { color } = Theme.palette;

const background = <Background.Picture source={Images.Interstitial} color={color.camel} />;

/** The product's name over a slogan, for moments when something is still on its way. */
export const InterstitialScreen = ({ mainTitle, mainTitleGradient = false, secondaryTitle }: Props) => (
  <ScreenLayout background={background} contentStyle={styles.content}>
    <Layout.Column>
      <Text weight="Bold" color="white" style={styles.productName}>
        Tandrel
      </Text>
      {mainTitleGradient ? (
        <GradientText
          colors={[color.lightOrange, color.warmOrange]}
          start={{ x: 0, y: 0 }}
          end={{ x: 0, y: 1 }}
          style={styles.title}
        >
          {mainTitle}
        </GradientText>
      ) : (
        <Text style={styles.title}>{mainTitle}</Text>
      )}
      {!!secondaryTitle && <Text style={styles.title}>{secondaryTitle}</Text>}
    </Layout.Column>
  </ScreenLayout>
);

const styles = StyleSheet.create({
  content: { paddingTop: Theme.spacing(7), paddingHorizontal: Theme.spacing(4) },
  productName: { fontSize: 33, lineHeight: 41 },
  title: { ...Theme.fontsPresets.Bold, fontSize: 24, lineHeight: 28, color: color.lightOrange },
});
