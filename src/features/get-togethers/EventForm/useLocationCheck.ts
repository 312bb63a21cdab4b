import { useAppDispatch } from '../../../store';
import { showAlert } from '../../../store/actions';
import { validateEventLocation } from '../../../validation';

/** Gives the check that a press makes of the place's length; it tells the parent of a failure itself. */
export const useLocationCheck = () => {
  const dispatch = useAppDispatch();

  return (location: string) => {
    const fits = validateEventLocation(location);
    if (!fits) dispatch(showAlert({ type: 'error', message: 'Location has max length of 50 characters' }));

    return fits;
  };
};
