import { useRoute } from '@react-navigation/native';
import { useState } from 'react';

import { useGuard } from '../../../routing';
import { useParameterizedSelector } from '../../../store';
import { select } from '../../../store/selectors';

/**
 * The own member that the route's `id` names; absent while one is added. The form of a member who is deleted closes,
 * and does not turn into the one for adding meanwhile.
 */
export const useEditedMember = () => {
  const { params = {} } = useRoute();
  const stored = useParameterizedSelector(
    select.familyMembers.byId,
    'id' in params ? Number(params.id) : null,
  );
  const [member, setMember] = useState(stored);
  if (stored && stored !== member) setMember(stored);
  useGuard(stored, !member);

  return member;
};
