import { useState } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import { ScrollView } from 'react-native-actions-sheet';

import { DeviceConstants, EActionSheetIds } from '../../constants';
import { handleError } from '../../errors';
import { SheetRegistry } from '../../routing';
import { useAppDispatch } from '../../store';
import { Theme } from '../../theme';
import { CommonUtil, TextUtil } from '../../utils';
import { HalfSheet } from '../HalfSheet';
import { CloseButton } from '../IconNode';
import { Layout } from '../Layout';
import { SelectableText } from '../SelectableText';
import { Text } from '../Text';

declare module 'react-native-actions-sheet' {
  interface Sheets {
    [EActionSheetIds.SELECT_TEXT]: {
      payload: { text?: string; isAsTyped?: boolean };
      returnValue: undefined;
    };
  }
}

const { darkBrown, lightBuff } = Theme.palette.color;

/** Shows a whole message without its markup, if it has any, so that any part of it can be selected. */
export const SelectTextSheet = () => {
  const dispatch = useAppDispatch();
  const [text, setText] = useState('');
  const [viewKey, setViewKey] = useState('');

  const close = () =>
    SheetRegistry.hide(EActionSheetIds.SELECT_TEXT).catch(error => dispatch(handleError(error)));

  return (
    <HalfSheet.Regular
      id={EActionSheetIds.SELECT_TEXT}
      label="Select Text"
      scrollsItself
      height={DeviceConstants.SCREEN_HEIGHT - Theme.spacing(12.5)}
      color={lightBuff}
      onBeforeShow={({ text: whole = '', isAsTyped } = {}) =>
        setText(isAsTyped ? whole : TextUtil.toPlainText(whole))
      }
      onOpen={() => {
        // Android would keep the last selection, and then select nothing new.
        if (Platform.OS === 'android') setViewKey(CommonUtil.generateKeyFromDate(text));
      }}
    >
      <Layout.Row style={styles.header}>
        <View style={styles.side} />
        <View style={styles.titles}>
          <Text variant="header2" accessibilityRole="header">
            Select Text
          </Text>
          <Text variant="smallEmphasized" color="lightOrange" style={styles.hint}>
            Long press below to select
          </Text>
        </View>
        <CloseButton strokeWidth={Theme.spacing(0.3)} onPress={close} style={styles.side} />
      </Layout.Row>
      <ScrollView style={styles.body}>
        <SelectableText key={viewKey} text={text} backgroundColor={lightBuff} style={styles.text} />
      </ScrollView>
    </HalfSheet.Regular>
  );
};

const styles = StyleSheet.create({
  header: { justifyContent: 'space-between', alignItems: 'center', marginBottom: Theme.spacing(2) },
  side: { width: 24, height: 24 },
  body: { flex: 1 },
  titles: { flexShrink: 1, alignItems: 'center' },
  hint: { textAlign: 'center' },
  text: { ...Theme.typography.default, color: darkBrown, backgroundColor: lightBuff },
});
