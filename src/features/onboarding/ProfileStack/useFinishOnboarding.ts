import { RouteConstants } from '../../../constants';
import { resetRoot } from '../../../routing';
import { useAppDispatch } from '../../../store';
import { finishOnboarding } from './finishOnboarding';

export const openTabs = () => resetRoot({ index: 0, routes: [{ name: RouteConstants.public.MAIN }] });

export const useFinishOnboarding = () => {
  const dispatch = useAppDispatch();

  return async () => {
    await dispatch(finishOnboarding());
    await openTabs();
  };
};
