import type { ComponentType } from 'react';

import { ECommunitySheetMode, RouteConstants } from '../../../constants';
import { useGuard, useRouteParams } from '../../../routing';
import { useAppSelector, useParameterizedSelector } from '../../../store';
import { select } from '../../../store/selectors';
import { AddMacro, AddTerminal, EditMacro, EditRoot, EditTerminal, type EditFormProps } from './forms';

type EditingProps = Pick<EditFormProps, 'reservedCommunityNames'> & {
  directoryId: number;
  Form: ComponentType<EditFormProps>;
};

const Editing = ({ Form, directoryId, reservedCommunityNames }: EditingProps) => {
  const directory = useParameterizedSelector(select.selfUser.directoryById, directoryId);
  const friends = useAppSelector(select.friends.mapByDirectoryId)[directoryId] ?? [];
  const hasChildren = directoryId in useAppSelector(select.selfUser.directoriesByParentMap(true, true));
  useGuard(directory);
  if (!directory) return null;

  const isMember = !directory.notPartOf;

  return (
    <Form
      header={{ title: 'Details', subtitle: `${friends.length + Number(isMember)} members` }}
      directory={directory}
      isDeletable={!hasChildren && !isMember && !friends.some(({ isActive }) => isActive)}
      reservedCommunityNames={reservedCommunityNames}
    />
  );
};

/** Adds or changes one node of a school or club. */
export const CommunityDetailsScreen = () => {
  const params = useRouteParams(RouteConstants.private.COMMUNITY_DETAILS);

  switch (params.mode) {
    case ECommunitySheetMode.ADD_MACRO:
      return <AddMacro {...params} header={{ title: 'Add grouping' }} />;
    case ECommunitySheetMode.ADD_TERMINAL:
      return <AddTerminal {...params} header={{ title: 'Add community' }} />;
    case ECommunitySheetMode.EDIT_MACRO:
      return <Editing {...params} Form={EditMacro} />;
    case ECommunitySheetMode.EDIT_TERMINAL:
      return <Editing {...params} Form={EditTerminal} />;
    case ECommunitySheetMode.EDIT_ROOT:
      return <Editing {...params} Form={EditRoot} />;
    default:
      return null;
  }
};
