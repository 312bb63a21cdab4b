import type { ReactNode } from 'react';

import { FormSheet, Icons, Layout, OverlayHost, type HeaderProps } from '../../../components';
import { useCloseScreens } from '../../../routing';
import { Theme } from '../../../theme';
import type { Sketch } from '../../../utils';

type Props = { sketch?: Sketch; header: HeaderProps; footer?: ReactNode; children: ReactNode };

/** The frame of the profile and of its forms. */
export const ProfileLayout = ({ sketch, header, footer, children }: Props) => {
  const close = useCloseScreens(sketch);

  return (
    <OverlayHost>
      <FormSheet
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
      </FormSheet>
    </OverlayHost>
  );
};
