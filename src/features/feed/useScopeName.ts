import { useAppSelector } from '../../store';
import type { ResolvedFyi } from '../../store/model';
import { select } from '../../store/selectors';

/** The community or grouping that an FYI was addressed to. */
export const useScopeName = (fyi: ResolvedFyi | null): string =>
  useAppSelector(state =>
    select.selfUser.communityName(
      state,
      select.selfUser.directoryById(state, fyi?.dedupeScope) ?? fyi?.directory,
    ),
  );
