import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useMediaSource } from '../../hooks';
import { Theme } from '../../theme';
import { Button, EPrimaryButtonType } from '../Button';
import type { DialogControl } from '../Dialogs';
import { LightBox, useCloseOnNavigation } from '../LightBox';
import { Text } from '../Text';
import { PdfViewer } from './PdfViewer';
import { openNoEarlierFile } from './useFileOpener';

type Props = DialogControl & { label: string; url?: string | null; localUri?: string; singlePage?: boolean };

/** A PDF on the full screen. */
export const PdfLightBox = ({ label, url, localUri, singlePage, showDialog, dismissDialog }: Props) => {
  const { top } = useSafeAreaInsets();
  const { uri, fallBack } = useMediaSource(localUri, url);
  const [hasFailed, setHasFailed] = useState(false);
  useCloseOnNavigation(dismissDialog);
  useEffect(openNoEarlierFile, []);

  return (
    <LightBox label={label} open={showDialog} onClose={dismissDialog}>
      <View style={[styles.page, { paddingTop: top }]}>
        {uri && !hasFailed ? (
          <PdfViewer
            source={{ uri, cache: true }}
            singlePage={singlePage}
            fitPolicy={singlePage ? 0 : undefined}
            onError={() => setHasFailed(!fallBack())}
            style={styles.document}
          />
        ) : (
          <View style={styles.failure}>
            <Text variant="defaultEmphasized">{"Couldn't load this file"}</Text>
            <Button.Primary
              type={EPrimaryButtonType.FLAT}
              label="Try again"
              onPress={() => setHasFailed(false)}
              style={styles.retry}
            />
          </View>
        )}
      </View>
    </LightBox>
  );
};

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Theme.palette.color.lightBuff },
  document: { flex: 1 },
  failure: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: Theme.spacing(2) },
  retry: { width: '50%' },
});
