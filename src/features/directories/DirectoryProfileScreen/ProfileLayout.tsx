import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';

import {
  EKeyboardAwareWrapperType,
  Icons,
  Layout,
  OverlayHost,
  ScreenLayout,
  type HeaderProps,
} from '../../../components';
import { useCloseScreens } from '../../../routing';
import { Theme } from '../../../theme';
import type { Sketch } from '../../../utils';

type Props = { sketch?: Sketch; header: HeaderProps; footer?: ReactNode; children: ReactNode };

/** The frame of the profile and of its forms. */
export const ProfileLayout = ({ sketch, header, footer, children }: Props) => {
  const close = useCloseScreens(sketch);

  return (
    <OverlayHost>
      <ScreenLayout
        keyboardAwareType={EKeyboardAwareWrapperType.KeyboardAwareScrollView}
        scrollEnabled
        layoutStyle={styles.screen}
        contentStyle={styles.unpadded}
        scrollViewContentStyle={styles.content}
        header={
          <Layout.Header
            {...header}
            rightIcon={Icons.Close}
            rightIconColor={Theme.palette.color.darkBrown}
            rightOnPress={() => close()}
          />
        }
        footer={footer}
      >
        {children}
      </ScreenLayout>
    </OverlayHost>
  );
};

const styles = StyleSheet.create({
  screen: { backgroundColor: Theme.palette.color.lightBuff },
  // The margins lie inside the scrolling area, which would cut off the cards' shadows.
  unpadded: { paddingTop: 0, paddingHorizontal: 0 },
  content: { gap: Theme.spacing(2), padding: Theme.spacing(2.5), paddingTop: Theme.spacing(1) },
});
