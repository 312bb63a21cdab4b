import { useDeferredValue, useRef, useState } from 'react';
import { FlatList, Modal, Pressable, StyleSheet, View } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { SafeAreaView } from 'react-native-safe-area-context';

import { countries, type Country } from '../../constants';
import { LocationInfoService } from '../../services';
import { Theme } from '../../theme';
import { TextUtil, toggled } from '../../utils';
import { BaseButton } from '../BaseButton';
import { Icons } from '../Icons';
import { SearchInput } from '../Inputs';
import { Layout } from '../Layout';
import { MaxFontScale, Text } from '../Text';

const { color } = Theme.palette;
const ROW_HEIGHT = Theme.spacing(7);

const byName = [...countries].sort((first, second) => first.name.localeCompare(second.name, 'en'));

/** The two letters of the code, as the signs that together make a flag. */
const flagOf = ({ code }: Country) =>
  String.fromCodePoint(...[...code].map(letter => 0x1f1e6 - 65 + letter.charCodeAt(0)));

const initialOf = ({ name }: Country) => name.normalize('NFD').charAt(0);
const initials = [...new Set(byName.map(initialOf))];

/** "St. Kitts & Nevis" is also found by "St Kitts and", and "Guinea-Bissau" by "Guinea Bissau". */
const readable = (text: string) =>
  TextUtil.toSearchable(text)
    .replace(/[.()]/g, '')
    .replaceAll('&', 'and')
    .replace(/[\s-]+/g, ' ')
    .trim();

const search = (query: string) => {
  const words = readable(query);
  const beginsWithWords = ({ name, otherNames = [] }: Country) =>
    [name, ...otherNames].some(each => readable(each).startsWith(words));
  const mentionsWords = ({ name, code, dial_code }: Country) =>
    readable(name).includes(words) || code.toLowerCase() === words || dial_code.includes(words);
  return [
    ...byName.filter(beginsWithWords),
    ...byName.filter(country => !beginsWithWords(country) && mentionsWords(country)),
  ];
};

type ListProps = {
  countryCode: string;
  withFlag?: boolean;
  withCallingCode?: boolean;
  withAlphaFilter?: boolean;
  withFilter?: boolean;
  onSelect: (country: Country) => void;
};

const CountryList = ({ countryCode, onSelect, ...shows }: ListProps) => {
  const list = useRef<FlatList<Country>>(null);
  const [query, setQuery] = useState('');
  const searched = useDeferredValue(query);
  const found = search(searched);
  const chosen = byName.findIndex(({ code }) => code === countryCode);

  return (
    <>
      {shows.withFilter && (
        <View style={styles.search}>
          <SearchInput value={query} onChangeText={setQuery} placeholder="Search" autoCorrect={false} />
        </View>
      )}
      <View style={styles.content}>
        <FlatList
          // What is found shows from its top, and the list of all from the chosen country.
          key={searched}
          ref={list}
          data={found}
          keyExtractor={country => country.code}
          getItemLayout={(_, index) => ({ length: ROW_HEIGHT, offset: ROW_HEIGHT * index, index })}
          initialNumToRender={16}
          initialScrollIndex={searched ? 0 : Math.max(0, chosen)}
          keyboardShouldPersistTaps="handled"
          ListEmptyComponent={
            <Text variant="default" color="lightBrown" text="No country found" style={styles.none} />
          }
          renderItem={({ item }) => (
            <BaseButton.TouchableOpacity
              {...toggled(item.code === countryCode)}
              onPress={() => onSelect(item)}
              style={styles.row}
            >
              {shows.withFlag && <Text style={styles.flag}>{flagOf(item)}</Text>}
              <Text
                variant="default"
                weight={item.code === countryCode ? 'Bold' : undefined}
                numberOfLines={1}
                style={styles.name}
              >
                {item.name}
              </Text>
              {shows.withCallingCode && (
                <Text variant="default" color="lightBrown">
                  {item.dial_code}
                </Text>
              )}
            </BaseButton.TouchableOpacity>
          )}
        />
        {shows.withAlphaFilter && !searched.trim() && (
          // Larger letters would not all fit between the search field and the lower edge.
          <MaxFontScale value={1}>
            <View style={styles.alphabet}>
              {initials.map(initial => (
                <Pressable
                  key={initial}
                  accessibilityRole="button"
                  accessibilityLabel={`Countries with ${initial}`}
                  hitSlop={{ left: 12, right: 12 }}
                  onPress={() =>
                    list.current?.scrollToIndex({
                      index: found.findIndex(country => initialOf(country) === initial),
                      animated: false,
                    })
                  }
                >
                  <Text variant="extraSmall" color="lightOrange" style={styles.initial}>
                    {initial}
                  </Text>
                </Pressable>
              ))}
            </View>
          </MaxFontScale>
        )}
      </View>
    </>
  );
};

type Props = Partial<Omit<ListProps, 'onSelect'>> & {
  visible?: boolean;
  /** Shows the country's flag as a button that opens the picker. */
  withFlagButton?: boolean;
  onSelect?: (country: Country) => void;
  /** Also called after a country was chosen. */
  onClose?: () => void;
};

export const CountryPicker = ({
  countryCode = LocationInfoService.defaultCountryCode,
  visible = false,
  withFlagButton = false,
  onSelect,
  onClose,
  ...shows
}: Props) => {
  const [isOpenedByFlag, setIsOpenedByFlag] = useState(false);
  const country = countries.find(({ code }) => code === countryCode);
  const close = () => {
    setIsOpenedByFlag(false);
    onClose?.();
  };
  return (
    <>
      {withFlagButton && country && (
        <BaseButton.TouchableOpacity
          accessibilityLabel={country.name}
          onPress={() => setIsOpenedByFlag(true)}
        >
          <Text style={styles.flag}>{flagOf(country)}</Text>
        </BaseButton.TouchableOpacity>
      )}
      <Modal
        visible={visible || isOpenedByFlag}
        aria-label="Choose a country"
        animationType="slide"
        onRequestClose={close}
      >
        {/* On Android a modal is a window of its own, which the app's gesture root does not reach. */}
        <GestureHandlerRootView>
          <SafeAreaView style={styles.screen}>
            <Layout.Header
              title="Choose a country"
              rightIcon={Icons.Close}
              rightIconColor={color.darkBrown}
              rightIconW={2.5}
              rightOnPress={close}
            />
            <CountryList
              {...shows}
              countryCode={countryCode}
              onSelect={chosen => {
                onSelect?.(chosen);
                close();
              }}
            />
          </SafeAreaView>
        </GestureHandlerRootView>
      </Modal>
    </>
  );
};

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: color.lightBuff },
  search: { paddingHorizontal: Theme.spacing(2.5), paddingBottom: Theme.spacing(1) },
  content: { flex: 1, flexDirection: 'row' },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    height: ROW_HEIGHT,
    paddingHorizontal: Theme.spacing(2.5),
  },
  none: { marginTop: Theme.spacing(3), textAlign: 'center' },
  flag: { fontSize: 24, lineHeight: 30, marginRight: Theme.spacing(1.5) },
  name: { flex: 1, marginRight: Theme.spacing(1) },
  alphabet: { justifyContent: 'center', paddingHorizontal: Theme.spacing(1) },
  initial: { lineHeight: 18, textAlign: 'center' },
});
