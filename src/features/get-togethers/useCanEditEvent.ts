import { useAppSelector } from '../../store';
import { canEditEvent, type ResolvedAvailability } from '../../store/model';
import { select } from '../../store/selectors';

export const useCanEditEvent = (availability: ResolvedAvailability | undefined): boolean =>
  useAppSelector(state => !!availability && canEditEvent(availability, select.selfUser.id(state)));
