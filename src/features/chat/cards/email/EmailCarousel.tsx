import { useRef, useState } from 'react';
import { FlatList, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import {
  BaseButton,
  DocumentViewer,
  Icons,
  LightBox,
  Text,
  useCloseOnNavigation,
  type DialogControl,
} from '../../../../components';
import { DeviceConstants } from '../../../../constants';
import { Theme } from '../../../../theme';
import type { EmailContent } from '../../../../types';
import { outOfReach } from '../../../../utils';

const { darkBrown, white } = Theme.palette.color;

type StepProps = { isBack?: boolean; disabled: boolean; onPress: () => void };

const Step = ({ isBack, ...button }: StepProps) => (
  <BaseButton.TouchableOpacity
    {...button}
    accessibilityLabel={isBack ? 'Previous page' : 'Next page'}
    useThrottling={false}
    style={styles.step}
  >
    <View style={[isBack && styles.turned, button.disabled && styles.disabled]}>
      <Icons.CaretSmall size={24} stroke={darkBrown} strokeWidth={2} />
    </View>
  </BaseButton.TouchableOpacity>
);

type Props = DialogControl & { label: string; pages: readonly EmailContent[]; firstPage: number };

/** The body and the attachments of an e-mail on the full screen. */
export const EmailCarousel = ({ label, pages, firstPage, showDialog, dismissDialog }: Props) => {
  const { width } = useWindowDimensions();
  const { bottom } = useSafeAreaInsets();
  const list = useRef<FlatList<EmailContent>>(null);
  const [page, setPage] = useState(firstPage);
  useCloseOnNavigation(dismissDialog);

  const turnTo = (index: number) => list.current?.scrollToIndex({ index });

  return (
    <LightBox label={label} open={showDialog} onClose={dismissDialog}>
      <FlatList
        ref={list}
        horizontal
        pagingEnabled
        showsHorizontalScrollIndicator={false}
        data={pages}
        extraData={page}
        keyExtractor={({ id }) => String(id)}
        initialScrollIndex={firstPage}
        initialNumToRender={1}
        windowSize={3}
        getItemLayout={(_, index) => ({ index, length: width, offset: index * width })}
        onScroll={({ nativeEvent }) => setPage(Math.round(nativeEvent.contentOffset.x / width))}
        scrollEventThrottle={32}
        renderItem={({ item: { fileType, fileUrl }, index }) => (
          <View {...(index !== page && outOfReach)} style={[styles.page, { width }]}>
            <View style={[styles.sheet, fileType === 'html' && styles.paper]}>
              <DocumentViewer
                fileType={fileType}
                source={{ uri: fileUrl, cache: true }}
                cacheEnabled
                style={styles.document}
              />
            </View>
          </View>
        )}
        style={styles.backdrop}
      />
      {/* A page that scrolls by itself may keep the swipe, and a screen reader has none. */}
      {pages.length > 1 && (
        <View style={[styles.steps, { bottom: bottom + Theme.spacing(1) }]}>
          <Step isBack disabled={page <= 0} onPress={() => turnTo(page - 1)} />
          <Text variant="smallEmphasized" text={`${page + 1} of ${pages.length}`} />
          <Step disabled={page >= pages.length - 1} onPress={() => turnTo(page + 1)} />
        </View>
      )}
    </LightBox>
  );
};

const styles = StyleSheet.create({
  backdrop: { backgroundColor: Theme.palette.derivedColor.black(0.8) },
  page: { height: DeviceConstants.SCREEN_HEIGHT, alignItems: 'center', justifyContent: 'center' },
  sheet: { width: '90%', height: '90%' },
  paper: { backgroundColor: white },
  document: { flex: 1 },
  steps: {
    position: 'absolute',
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'center',
    borderRadius: 22,
    backgroundColor: Theme.palette.color.buff,
  },
  step: { padding: Theme.spacing(1.25) },
  turned: { transform: [{ rotate: '180deg' }] },
  disabled: { opacity: 0.3 },
});
