import { useState } from 'react';

import { FamilyPickerBar } from '../../../components';
import { allDirectories } from '../../../constants';
import { useAppSelector } from '../../../store';
import { getDirectoryToUseForEventCreation } from '../../../store/model';
import { select } from '../../../store/selectors';
import type { Directory, PseudoDirectory, VisibilitySelection } from '../../../types';
import { familiesOf, withListTicked, withRowTicked } from './selections';
import { useListedInvitees, type Playdate } from './useListedInvitees';
import { WhoWithList } from './WhoWithList';

type Props = {
  /** They stay selected whichever community is listed. */
  selections: readonly VisibilitySelection[];
  changeSelections: (changeFrom: (present: readonly VisibilitySelection[]) => VisibilitySelection[]) => void;
  playdate?: Playdate;
};

/** The families that can be invited, by community. */
export const WhoWithContent = ({ selections, changeSelections, playdate }: Props) => {
  const terminals = useAppSelector(select.selfUser.terminalDirectories);
  const groupings = useAppSelector(select.selfUser.macroDirectories);
  const directories = useAppSelector(select.selfUser.directories);
  const [chosen, setCommunity] = useState<Directory | PseudoDirectory>();
  // The family may leave it meanwhile.
  const community =
    [allDirectories, ...directories].find(({ id }) => id === chosen?.id) ??
    getDirectoryToUseForEventCreation(terminals, groupings);
  const listed = useListedInvitees(community.id, playdate);

  const toggle = (row: VisibilitySelection, isTicked: boolean) =>
    changeSelections(present => withRowTicked(present, row, isTicked));

  return (
    <>
      <FamilyPickerBar
        community={community}
        setCommunity={setCommunity}
        openIds={familiesOf(listed)}
        chosenIds={familiesOf(selections)}
        onSelectAll={areTicked => changeSelections(present => withListTicked(present, listed, areTicked))}
      />
      {/* Another community is read from its top. */}
      <WhoWithList key={community.id} listed={listed} selections={selections} onToggle={toggle} />
    </>
  );
};
