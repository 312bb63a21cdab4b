import { useEffect, useState } from 'react';

import { logError } from '../../errors';
import { appState } from '../../platform/appState';
import { PermissionService } from '../../services';
import { useAppDispatch } from '../../store';

/** Asks once, and looks again whenever the app returns, as from the settings. Absent until it is known. */
export const useCameraAccess = () => {
  const dispatch = useAppDispatch();
  const [isGranted, setIsGranted] = useState<boolean>();

  useEffect(() => {
    const follow = (question: Promise<{ isGranted: boolean }>) => {
      question.then(answer => setIsGranted(answer.isGranted)).catch(error => dispatch(logError(error)));
    };
    follow(PermissionService.requestCameraPermission());
    const subscription = appState.subscribe(state => {
      if (state === 'active') follow(PermissionService.getCameraPermission());
    });

    return () => subscription.remove();
  }, [dispatch]);

  return isGranted;
};
