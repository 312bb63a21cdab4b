import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';

import { useAppDispatch } from '../../../store';
import { reportQuietly, UserAction } from '../../../store/actions';

/** The other parent may be setting up the same household, and nothing tells of that before the tabs. */
export const useFreshHousehold = () => {
  const dispatch = useAppDispatch();
  useFocusEffect(
    useCallback(() => void dispatch(UserAction.fetchMyUserInfo()).catch(reportQuietly(dispatch)), [dispatch]),
  );
};
