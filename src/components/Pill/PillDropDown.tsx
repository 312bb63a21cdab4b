import { useRef, useState, type ReactNode } from 'react';
import {
  ScrollView,
  StyleSheet,
  useWindowDimensions,
  View,
  type StyleProp,
  type ViewStyle,
} from 'react-native';

import { allDirectories } from '../../constants';
import { useAppSelector } from '../../store';
import { getCommunityName } from '../../store/model';
import { select } from '../../store/selectors';
import { Theme } from '../../theme';
import { ListLayer } from '../LightBox';
import { Separator } from '../Separator';
import { PillDropDownRow } from './PillDropDownRow';
import type { BadgeMap, DirectoryEntry, DirectoryFilter, PillFilterEntry, PillFrame } from './types';

const { darkCamel, lightCamel, white } = Theme.palette.color;

const MAX_HEIGHT = 8 * 57.3 + 50;
const INDENT = 16;
/** Keeps the last row clear of the system's bar. */
const BOTTOM_MARGIN = 48;
/** What the list is scrolled by for each row above the selected one. */
const SCROLL_STEP = 33;

type ListProps = {
  directoryFilters: readonly DirectoryFilter[];
  showAllCommunitiesRow?: boolean;
  selectedDirectoryFilter?: DirectoryEntry;
  setSelectedDirectoryFilter: (directory: DirectoryEntry) => void;
  notDirectoryFilters?: readonly PillFilterEntry[];
  selectedNotDirectoryFilter?: { id: number };
  setSelectedNotDirectoryFilter?: (filter: PillFilterEntry) => void;
  shouldAutoScrollToSelectedDirectoryFilter?: boolean;
  showBadges?: boolean;
  badgeMap?: BadgeMap;
  shouldDisableDirectoryFilter?: (directory: DirectoryEntry) => boolean;
  footer?: ReactNode;
  pillDropDownStyle?: StyleProp<ViewStyle>;
  /** The top of the list; absent until the pill has been measured. */
  yPosition?: number;
};

/** Absent until the pill has been measured. */
export const topBelow = (pill: PillFrame | undefined) => pill && pill.y + pill.height + 4;

const indentedBy = (offset: number) => ({ paddingLeft: offset * INDENT });

const List = ({
  directoryFilters,
  showAllCommunitiesRow,
  selectedDirectoryFilter,
  setSelectedDirectoryFilter,
  notDirectoryFilters = [],
  selectedNotDirectoryFilter,
  setSelectedNotDirectoryFilter,
  shouldAutoScrollToSelectedDirectoryFilter,
  showBadges,
  badgeMap,
  shouldDisableDirectoryFilter,
  footer,
  pillDropDownStyle,
  yPosition,
}: ListProps) => {
  const directoryMap = useAppSelector(select.selfUser.directoryMap);
  const notJoined = useAppSelector(select.selfUser.directoriesNotPartOf);
  const list = useRef<ScrollView>(null);
  const [height, setHeight] = useState(0);
  const isAtMaxHeight = Math.floor(height) >= Math.floor(MAX_HEIGHT);
  // Under a pill far down the screen there is no room.
  const lowestTop = Math.max(0, useWindowDimensions().height - BOTTOM_MARGIN - height);
  // Worked out once: the list must not move under a finger.
  const [startOffset] = useState(() => {
    const index = directoryFilters.findIndex(({ id }) => id === selectedDirectoryFilter?.id);

    return shouldAutoScrollToSelectedDirectoryFilter && index >= 0
      ? (index + (showAllCommunitiesRow ? 1 : 0)) * SCROLL_STEP
      : 0;
  });
  const hasDirectories = directoryFilters.length > 0;
  const badges = { showBadges, badgeMap };

  return (
    <View
      onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
      style={[
        styles.box,
        { top: Math.min(yPosition ?? 0, lowestTop), opacity: yPosition === undefined ? 0 : 1 },
        pillDropDownStyle,
      ]}
    >
      <ScrollView
        ref={list}
        showsVerticalScrollIndicator={false}
        onLayout={() => list.current?.scrollTo({ y: startOffset, animated: false })}
        contentContainerStyle={[
          styles.content,
          { paddingBottom: (footer ? 12 : 0) + (isAtMaxHeight ? 16 : 0) },
        ]}
      >
        {hasDirectories && showAllCommunitiesRow && (
          <PillDropDownRow
            {...badges}
            id={allDirectories.id}
            name={allDirectories.name}
            isSelected={selectedDirectoryFilter?.id === allDirectories.id}
            onSelect={() => setSelectedDirectoryFilter(allDirectories)}
          />
        )}
        {directoryFilters.map(filter => {
          const directory = directoryMap[filter.id] ?? filter;

          return (
            <PillDropDownRow
              {...badges}
              key={filter.id}
              id={filter.id}
              name={directory.name}
              accessibilityLabel={getCommunityName(directory, directoryMap)}
              isSelected={filter.id === selectedDirectoryFilter?.id}
              onSelect={() => setSelectedDirectoryFilter(directory)}
              showDisabled={notJoined.some(({ id }) => id === filter.id)}
              disabled={shouldDisableDirectoryFilter?.(directory)}
              rowLabelContainer={indentedBy(filter.offset)}
            />
          );
        })}
        {hasDirectories && notDirectoryFilters.length > 0 && <Separator color={darkCamel} />}
        {notDirectoryFilters.map(filter => (
          <PillDropDownRow
            {...badges}
            key={filter.id}
            id={filter.id}
            name={filter.name}
            isSelected={filter.id === selectedNotDirectoryFilter?.id}
            onSelect={() => setSelectedNotDirectoryFilter?.(filter)}
            rowLabelContainer={indentedBy(filter.offset)}
          />
        ))}
        {footer}
      </ScrollView>
    </View>
  );
};

type Props = ListProps & { isDropDownOpen: boolean; setIsDropDownOpen: (isOpen: boolean) => void };

export const PillDropDown = ({ isDropDownOpen, setIsDropDownOpen, ...list }: Props) =>
  isDropDownOpen && (
    <ListLayer close={() => setIsDropDownOpen(false)}>
      <List {...list} />
    </ListLayer>
  );

const styles = StyleSheet.create({
  box: {
    position: 'absolute',
    alignSelf: 'center',
    width: '70%',
    maxHeight: MAX_HEIGHT,
    borderWidth: 1,
    borderColor: lightCamel,
    borderRadius: 15,
    backgroundColor: white,
    overflow: 'hidden',
    ...Theme.dropShadow.eventCard,
  },
  content: { paddingTop: Theme.spacing(0.5), paddingHorizontal: Theme.spacing(2) },
});
