import { useRoute } from '@react-navigation/native';
import { useState } from 'react';

import { useParameterizedSelector } from '../../../store';
import { select } from '../../../store/selectors';

/**
 * The own member that the route's `id` names, as it was when the form opened; absent while one is added.
 * Deleting the member thus does not turn its form into the one for adding.
 */
export const useEditedMember = () => {
  const { params = {} } = useRoute();
  const member = useParameterizedSelector(
    select.familyMembers.byId,
    'id' in params ? Number(params.id) : null,
  );

  return useState(member)[0];
};
