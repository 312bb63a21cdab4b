import { useEffect, useRef, useState } from 'react';
import { StyleSheet, useWindowDimensions } from 'react-native';

import { Button, EPrimaryButtonType, HalfSheet } from '../../../components';
import { EActionSheetIds, type EDirectoryRole } from '../../../constants';
import { SheetRegistry } from '../../../routing';
import { useAppDispatch, useAppSelector, useSaving } from '../../../store';
import { select } from '../../../store/selectors';
import { Theme } from '../../../theme';
import type { DirectoryRole } from '../../../types';
import { ObjectUtil } from '../../../utils';
import { BuddyRoleManager } from './BuddyRoleManager';
import { noRoleChanges, roleActions, roleChangesTo, withRoleChanges } from './roleActions';

type Request = { directoryRole: EDirectoryRole; removeRoleCB?: (removed: DirectoryRole[]) => void };

declare module 'react-native-actions-sheet' {
  interface Sheets {
    [EActionSheetIds.EDIT_DIRECTORY_ROLES]: { payload: Request; returnValue: undefined };
  }
}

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
  const held = member?.directoryRoles ?? [];
  const [changes, setChanges] = useState(noRoleChanges);

  const update = async (memberId: number) => {
    const isSaved = await saveUnderSpinner(() =>
      Promise.all([
        ...roleActions(memberId, changes).map(action => dispatch(action)),
        hide().then(() => request?.removeRoleCB?.(changes.removed)),
      ]),
    );
    if (isSaved) setChanges(noRoleChanges);
  };

  return (
    <HalfSheet.Regular
      id={EActionSheetIds.EDIT_DIRECTORY_ROLES}
      label="Quillet buddy"
      maxHeight={0.66 * height}
      gap={Theme.spacing(2)}
      onBeforeShow={setRequest}
      footer={
        <Button.Primary
          type={EPrimaryButtonType.FLAT}
          label="Update"
          disabled={ObjectUtil.isEqual(changes, noRoleChanges)}
          onPress={() => member && update(member.id)}
        />
      }
    >
      <BuddyRoleManager
        userDirectoryRoles={withRoleChanges(held, changes)}
        setDirectoryRoles={roles => setChanges(roleChangesTo(roles, held))}
        style={styles.card}
      />
    </HalfSheet.Regular>
  );
};

const styles = StyleSheet.create({ card: { paddingVertical: 0, paddingHorizontal: 0 } });
