import { useEffect, useRef, useState } from 'react';
import { StyleSheet, useWindowDimensions } from 'react-native';

import { Button, EPrimaryButtonType, HalfSheet } from '../../../components';
import { EActionSheetIds, type EDirectoryRole } from '../../../constants';
import { SheetRegistry } from '../../../routing';
import { useAppDispatch, useAppSelector, useSaving } from '../../../store';
import { withoutRoles } from '../../../store/model';
import { select } from '../../../store/selectors';
import { Theme } from '../../../theme';
import type { DirectoryRole } from '../../../types';
import { ObjectUtil } from '../../../utils';
import { BuddyRoleManager } from './BuddyRoleManager';
import { roleActions } from './roleActions';

type Request = { directoryRole: EDirectoryRole; removeRoleCB?: (removed: DirectoryRole[]) => void };

declare module 'react-native-actions-sheet' {
  interface Sheets {
    [EActionSheetIds.EDIT_DIRECTORY_ROLES]: { payload: Request; returnValue: undefined };
  }
}

/** Begins anew whenever the member's own roles change. */
const useWorkingList = (held: DirectoryRole[]) => {
  const [list, setList] = useState({ from: held, roles: held });
  if (!ObjectUtil.isEqual(list.from, held)) setList({ from: held, roles: held });

  return [list.roles, (roles: DirectoryRole[]) => setList({ from: held, roles })] as const;
};

/** A role that is given up can take the sheet's screen along, and the sheet then never says that it has closed. */
const useHide = () => {
  const onGone = useRef<() => void>(undefined);
  useEffect(() => () => onGone.current?.(), []);

  return () =>
    new Promise<void>((resolve, reject) => {
      onGone.current = resolve;
      SheetRegistry.hide(EActionSheetIds.EDIT_DIRECTORY_ROLES).then(resolve, reject);
    });
};

/** Where the signed-in adult is a Quillet buddy. */
export const EditDirectoryRolesSheet = () => {
  const dispatch = useAppDispatch();
  const { saveUnderSpinner } = useSaving();
  const { height } = useWindowDimensions();
  const hide = useHide();
  const member = useAppSelector(select.selfUser.signedInMember);
  const [request, setRequest] = useState<Request>();
  const held = (member?.directoryRoles ?? []).filter(({ type }) => type === request?.directoryRole);
  const [roles, setRoles] = useWorkingList(held);
  const added = withoutRoles(roles, held);
  const removed = withoutRoles(held, roles);

  const update = (memberId: number) =>
    saveUnderSpinner(() =>
      Promise.all([
        ...roleActions(memberId, { added, removed }).map(action => dispatch(action)),
        hide().then(() => request?.removeRoleCB?.(removed)),
      ]),
    );

  return (
    <HalfSheet.Regular
      id={EActionSheetIds.EDIT_DIRECTORY_ROLES}
      gap={Theme.spacing(2)}
      onBeforeShow={setRequest}
    >
      <BuddyRoleManager
        userDirectoryRoles={roles}
        setDirectoryRoles={setRoles}
        style={styles.card}
        listStyle={{ maxHeight: 0.66 * height - 250 }}
      />
      <Button.Primary
        type={EPrimaryButtonType.FLAT}
        label="Update"
        disabled={added.length + removed.length === 0}
        onPress={() => member && update(member.id)}
      />
    </HalfSheet.Regular>
  );
};

const styles = StyleSheet.create({ card: { paddingVertical: 0, paddingHorizontal: 0 } });
