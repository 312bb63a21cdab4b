import { useState, type ComponentProps } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

import { useAppSelector } from '../../store';
import { getIsAllCommunitiesEnabled } from '../../store/model';
import { select } from '../../store/selectors';
import { Pill, type PillStyles } from './Pill';
import { PillDropDown, topBelow } from './PillDropDown';
import type { DirectoryEntry, DirectoryFilter, PillFrame } from './types';

type Props = Omit<PillStyles, 'pillContainerStyle'> &
  Pick<
    ComponentProps<typeof PillDropDown>,
    'setSelectedDirectoryFilter' | 'shouldDisableDirectoryFilter' | 'pillDropDownStyle'
  > & {
    directories: readonly DirectoryFilter[];
    selectedDirectory?: DirectoryEntry;
    disabled?: boolean;
    /** Offers "All communities" to families for whom it makes a difference. */
    shouldShowAllCommunities?: boolean;
    /** While no community is selected. */
    initialStateLabel?: string;
    shouldDropDownInheritWidth?: boolean;
    pillStyle?: StyleProp<ViewStyle>;
  };

/** Chooses a community in a form; the tabs keep theirs. */
export const CommunityPill = ({
  directories,
  selectedDirectory,
  setSelectedDirectoryFilter,
  shouldShowAllCommunities = false,
  shouldDropDownInheritWidth,
  shouldDisableDirectoryFilter,
  pillStyle,
  pillDropDownStyle,
  ...pill
}: Props) => {
  const [isDropDownOpen, setIsDropDownOpen] = useState(false);
  const [frame, setFrame] = useState<PillFrame>();
  const terminals = useAppSelector(select.selfUser.terminalDirectories);
  const groupings = useAppSelector(select.selfUser.macroDirectories);

  return (
    <>
      <Pill
        {...pill}
        isInForm
        isDropDownOpen={isDropDownOpen}
        setIsDropDownOpen={setIsDropDownOpen}
        selectedDirectoryFilter={selectedDirectory}
        setPillPosition={setFrame}
        pillContainerStyle={pillStyle}
      />
      <PillDropDown
        isDropDownOpen={isDropDownOpen}
        setIsDropDownOpen={setIsDropDownOpen}
        yPosition={topBelow(frame)}
        directoryFilters={directories}
        showAllCommunitiesRow={shouldShowAllCommunities && getIsAllCommunitiesEnabled(terminals, groupings)}
        selectedDirectoryFilter={selectedDirectory}
        setSelectedDirectoryFilter={directory => {
          setIsDropDownOpen(false);
          setSelectedDirectoryFilter(directory);
        }}
        shouldDisableDirectoryFilter={shouldDisableDirectoryFilter}
        pillDropDownStyle={[shouldDropDownInheritWidth && { width: frame?.width }, pillDropDownStyle]}
      />
    </>
  );
};
