import { useNavigation } from '@react-navigation/native';
import type { Ref } from 'react';

import { HalfSheet, useSheetClosing, type SheetHandle } from '../../../components';
import { RouteConstants } from '../../../constants';

const { ADD_ADULT_MEMBER_FORM, ADD_CHILD_MEMBER_FORM } = RouteConstants.private;

export const AddMembersSheet = ({ ref }: { ref: Ref<SheetHandle> }) => {
  const navigation = useNavigation();
  const { sheet, close, afterSheet, onClose } = useSheetClosing(ref);

  const choices = [
    { label: 'Add a parent or caregiver', route: ADD_ADULT_MEMBER_FORM },
    { label: 'Add a child', route: ADD_CHILD_MEMBER_FORM },
  ].map(({ label, route }) => ({ label, onPress: afterSheet(() => navigation.navigate(route)) }));

  return (
    <HalfSheet.Action ref={sheet} label="Add a family member" onClose={onClose}>
      <HalfSheet.Choices groups={[choices]} onCancel={close} />
    </HalfSheet.Action>
  );
};
