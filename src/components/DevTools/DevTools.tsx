import { useRef } from 'react';
import { StyleSheet } from 'react-native';

import { appConfig } from '../../config';
import { useMonitoredEffect } from '../../hooks';
import { shake } from '../../platform/shake';
import { useAppDispatch, useAppSelector, useSaving } from '../../store';
import { AppDataAction, UserFlagsAction } from '../../store/actions';
import { select } from '../../store/selectors';
import { BaseButton } from '../BaseButton';
import { HalfSheet, type HalfSheetHandle } from '../HalfSheet';
import { Text } from '../Text';

/** For testers, who open it by shaking the phone; the production app never listens. */
export const DevTools = () => {
  const dispatch = useAppDispatch();
  const { saveUnderSpinner } = useSaving();
  const sheet = useRef<HalfSheetHandle>(null);
  const isHistoryEnabled = useAppSelector(select.userFlags.historyEnabled);
  const { environment } = appConfig.AppInfo;
  const isDebuggingEnabled = environment === 'staging' || environment === 'development';

  useMonitoredEffect(
    'DevTools.OpenOnShake',
    () => {
      if (!isDebuggingEnabled) return;
      const subscription = shake.subscribe(() => sheet.current?.show());

      return () => subscription.remove();
    },
    [isDebuggingEnabled],
  );

  const toggleHistory = () => {
    sheet.current?.hide();

    return saveUnderSpinner(async () => {
      await dispatch(UserFlagsAction.toggleHistoryFlag());
      await dispatch(AppDataAction.fetchAllData());
    });
  };

  return (
    <HalfSheet.Regular ref={sheet} label="Testers’ tools">
      <BaseButton.TouchableOpacity onPress={toggleHistory} style={styles.option}>
        <Text variant="defaultEmphasized">{`${isHistoryEnabled ? 'Disable' : 'Enable'} history`}</Text>
      </BaseButton.TouchableOpacity>
    </HalfSheet.Regular>
  );
};

const styles = StyleSheet.create({
  option: { minHeight: 60, alignItems: 'center', justifyContent: 'center' },
});
