import { FlatList, Keyboard, StyleSheet } from 'react-native';

import { ClosingHeader, SearchInput, SheetScreen, UserRow } from '../../../components';
import { RouteConstants } from '../../../constants';
import { useListSearch } from '../../../hooks';
import { useRouteParams } from '../../../routing';
import { useAppSelector } from '../../../store';
import { select } from '../../../store/selectors';
import { Theme } from '../../../theme';
import type { KnownUser } from '../../../types';
import { filterByFamilyName } from './filterByFamilyName';

const keyOf = ({ id }: KnownUser) => String(id);

const getItemLayout = (_: unknown, index: number) => {
  const length = UserRow.getItemHeight();

  return { length, offset: length * index, index };
};

/** Finds a family by its name. What follows a choice, closing included, is up to the screen that asked. */
export const SearchPage = () => {
  const { title, subtitle, searchItems, onSelect } = useRouteParams(RouteConstants.private.SEARCH_PAGE);
  const items = useAppSelector(state => searchItems ?? select.users.data(state));
  const { list, query, setQuery, searched } = useListSearch<KnownUser>();

  return (
    <SheetScreen header={<ClosingHeader title={title} subtitle={subtitle} />}>
      <SearchInput
        value={query}
        onChangeText={setQuery}
        placeholder="Search by family name"
        autoCorrect={false}
        containerStyle={styles.search}
      />
      <FlatList
        ref={list}
        data={filterByFamilyName(items, searched)}
        keyExtractor={keyOf}
        getItemLayout={getItemLayout}
        renderItem={({ item }) => <UserRow userId={item.id} onClick={onSelect && (() => onSelect(item))} />}
        keyboardShouldPersistTaps="handled"
        // A dismiss mode would, in a browser, also answer the scroll to the top of what is found.
        onScrollBeginDrag={Keyboard.dismiss}
        automaticallyAdjustKeyboardInsets
        contentContainerStyle={styles.list}
      />
    </SheetScreen>
  );
};

const styles = StyleSheet.create({
  search: {
    marginHorizontal: Theme.spacing(2.5),
    marginBottom: Theme.spacing(1.5),
    backgroundColor: Theme.palette.color.lightBuff,
  },
  list: { paddingHorizontal: Theme.spacing(2.5) },
});
