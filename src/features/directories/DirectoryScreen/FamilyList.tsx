import { startTransition, useEffect, useState } from 'react';
import { Keyboard, Pressable, StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';

import { inputStyles, ScrollableView, SearchInput } from '../../../components';
import { EAdditionalDirectoryIDs } from '../../../constants';
import { useDidUpdate, useKeyboard } from '../../../hooks';
import { useAppRefresh, useAppSelector } from '../../../store';
import { select } from '../../../store/selectors';
import { Theme } from '../../../theme';
import { TextUtil } from '../../../utils';
import { GatheringsView } from '../HexagonGrid/GatheringsView';
import { SEARCH_MARGIN } from './searchBand';
import { useGridScrolling } from './useGridScrolling';

const SEARCH_DELAY_MS = 300;
const PLACEHOLDER_LENGTH = 35;

/** The search field and the grid, which scroll as one. */
export const FamilyList = () => {
  const community = useAppSelector(select.selfUser.selectedDirectory);
  const { isFetchingData, fetchData } = useAppRefresh();
  const { isKeyboardUp } = useKeyboard();
  const [typed, setTyped] = useState('');
  const [applied, setApplied] = useState('');
  const [isTyping, setIsTyping] = useState(false);
  const { listProps, searchPlace, mountedBand, stayPut, showTop } = useGridScrolling(isTyping || !!typed);

  useEffect(() => {
    const timer = setTimeout(() => startTransition(() => setApplied(typed)), SEARCH_DELAY_MS);

    return () => clearTimeout(timer);
  }, [typed]);

  // Far down the grid of a school, that of a class would show its end.
  useDidUpdate(() => showTop(!!typed), [community.id]);
  // So would that of the few families that are found.
  useDidUpdate(() => showTop(true), [applied]);

  // Android's back button hides the keyboard and leaves the focus.
  useDidUpdate(() => {
    if (!isKeyboardUp) setIsTyping(false);
  }, [isKeyboardUp]);

  const startTyping = () => {
    stayPut();
    setIsTyping(true);
  };

  const directoryId = community.id === EAdditionalDirectoryIDs.ALL_GROUPS ? undefined : community.id;
  const placeholder = directoryId ? `Find a family in ${community.name}` : 'Find a family';

  return (
    <ScrollableView
      {...listProps}
      showsVerticalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      refreshing={isFetchingData}
      onRefresh={fetchData}
      style={styles.content}
    >
      <Animated.View style={[styles.search, searchPlace]}>
        <SearchInput
          value={typed}
          placeholder={TextUtil.clip(placeholder, PLACEHOLDER_LENGTH)}
          autoCorrect={false}
          onChangeText={setTyped}
          onFocus={startTyping}
          onBlur={() => setIsTyping(false)}
          inputStyle={inputStyles.longPlaceholder}
        />
      </Animated.View>
      <View>
        <GatheringsView directoryId={directoryId} searchValue={applied} mountedBand={mountedBand} />
        {isTyping && <Pressable aria-hidden tabIndex={-1} onPress={Keyboard.dismiss} style={styles.cover} />}
      </View>
    </ScrollableView>
  );
};

const styles = StyleSheet.create({
  // The ghosts reach beyond both edges.
  content: { overflow: 'hidden' },
  search: { zIndex: 1, marginHorizontal: Theme.spacing(2.5), marginBottom: SEARCH_MARGIN },
  /** A tap beside the field closes the keyboard and opens no tile. Android's gestures pass through what has no colour. */
  cover: { ...StyleSheet.absoluteFill, backgroundColor: '#00000001' },
});
