import { useState, type Dispatch, type SetStateAction } from 'react';

import { ERadioState, FamilyPickerBar } from '../../../components';
import { useAppSelector } from '../../../store';
import { getDirectoryToUseForEventCreation } from '../../../store/model';
import { select } from '../../../store/selectors';
import type { VisibilitySelection } from '../../../types';
import { getSelectAllState, withRowTicked } from './selections';
import { useListedInvitees, type Playdate } from './useListedInvitees';
import { WhoWithList } from './WhoWithList';

type Props = {
  /** They stay selected whichever community is listed. */
  selections: readonly VisibilitySelection[];
  setSelections: Dispatch<SetStateAction<VisibilitySelection[]>>;
  playdate?: Playdate;
};

/** The families that can be invited, by community. */
export const WhoWithContent = ({ selections, setSelections, playdate }: Props) => {
  const terminals = useAppSelector(select.selfUser.terminalDirectories);
  const groupings = useAppSelector(select.selfUser.macroDirectories);
  const [community, setCommunity] = useState(() => getDirectoryToUseForEventCreation(terminals, groupings));
  const listed = useListedInvitees(community?.id, playdate);
  const selectAllState = getSelectAllState(listed, selections);

  const toggle = (row: VisibilitySelection, isTicked: boolean) =>
    setSelections(present => withRowTicked(present, row, isTicked));

  return (
    <>
      <FamilyPickerBar
        community={community}
        setCommunity={setCommunity}
        selectAllState={selectAllState}
        onSelectAll={() => setSelections(selectAllState === ERadioState.SELECTED ? [] : listed)}
      />
      {/* Another community is read from its top. */}
      <WhoWithList key={community?.id} listed={listed} selections={selections} onToggle={toggle} />
    </>
  );
};
