import { CommonActions } from '@react-navigation/native';
import { act, screen } from '@testing-library/react-native/pure';

import { type EActionSheetIds, RouteConstants } from '../src/constants';
import {
  type CareAskFlowParams,
  type CareOfferFlowParams,
  HalfSheetsManager,
  navigationRef,
  type RouteParams,
  type SwapAcceptanceParams,
  type SwapFlowParams,
} from '../src/routing';
import { CommonUtil } from '../src/utils';
import { expectNoFaults, press, runApp, until } from './app';

const { auth, private: routes } = RouteConstants;

/** Who holds the phone, and where the app lands for them. */
const phones = {
  classLeader: { number: '(200) 300-0001', landing: routes.DIRECTORY },
  schoolFounder: { number: '(200) 300-0005', landing: routes.FEED },
  newcomer: { number: '(200) 300-0041', landing: auth.CONFIRM_COMMUNITY },
  stranger: { number: '(200) 300-0077', landing: auth.JOIN_TANDREL },
  nobody: { number: undefined, landing: auth.SIGNUP_WITH_PHONE },
};

type Params = RouteParams & CareAskFlowParams & CareOfferFlowParams & SwapFlowParams & SwapAcceptanceParams;

/** These draw nothing of their own. */
type Container =
  | (typeof RouteConstants.public)['AUTH' | 'CAROUSEL' | 'MAIN' | 'PROFILE']
  | (typeof routes)['BOTTOM_NAVIGATOR' | 'TABS' | 'PLUS_BUTTON_FAKE_TAB']
  | (typeof routes)['CARE_ASK_STACK' | 'CARE_OFFER_STACK' | 'SWAP_STACK' | 'SWAP_ACCEPTANCE_STACK'];

type IdWithoutSheet =
  | EActionSheetIds.CHAT_EVENT_PICKER
  | EActionSheetIds.DEV_TOOLS
  | EActionSheetIds.EVENT_CREATION_GOING_OPEN_CHILD_SHEET
  | EActionSheetIds.OPEN_TO
  | EActionSheetIds.ROAD_BLOCKS
  | EActionSheetIds.TIME_SLOT_PICKER;

type Visit = {
  /** The class leader's, unless told otherwise. */
  phone?: keyof typeof phones;
  /** Tells the visits of one place apart. */
  as?: string;
  open?: () => unknown;
  /** The names of the buttons that are pressed then. */
  press?: (string | RegExp)[];
  /** A text, or the name of something drawn, by which it is known. */
  shows: string | RegExp;
};

/** A screen is opened by its route's name, unless `open` does it. */
type ScreenVisit<Route extends keyof Params> = Visit & { params?: () => Params[Route]; within?: Container };

type OneOrMore<Item> = Item | [Item, ...Item[]];

/** Does not compile while a screen or a sheet id has no visit. */
export type Table = {
  screens: { [Route in Exclude<keyof Params, Container>]: OneOrMore<ScreenVisit<Route>> };
  sheets: Record<Exclude<EActionSheetIds, IdWithoutSheet>, OneOrMore<Visit>> &
    Record<string, OneOrMore<Visit>>;
};

/** Lets the effects and the first requests of a new screen finish. */
const SETTLING_TIME_MS = 300;

/** On iOS a text that can be selected is a field. */
const countShown = (text: string | RegExp) =>
  screen.queryAllByText(text).length ||
  screen.queryAllByDisplayValue(text).length ||
  screen.queryAllByLabelText(text).length;

type Row = Visit & { place: string; params?: () => object | undefined; within?: Container };

const rowsOf = (part: Record<string, OneOrMore<Omit<Row, 'place'>>>): Row[] =>
  Object.entries(part).flatMap(([place, visits]) => [visits].flat().map(visit => ({ ...visit, place })));

/** Returns when the screen is drawn and its sheets listen. */
export const goTo = (route: string, params?: object) => {
  act(() => navigationRef.dispatch(CommonActions.navigate(route, params)));
};

const personalNames = /\b(first|last|family|profile) name\b/i;

/** "Linh" would become "Link". */
const expectNamesAsTyped = () => {
  const corrected = screen
    .queryAllByLabelText(personalNames)
    .filter(({ props }) => props.onChangeText && props.autoCorrect !== false);

  expect(corrected.map(({ props }) => props.accessibilityLabel)).toEqual([]);
};

const openRoute = ({ place, params, within }: Row) =>
  within ? goTo(within, { screen: place, params: params?.() }) : goTo(place, params?.());

/** Makes those of the table's visits that are for this phone, each from the route on which it lands. */
export const visitAll = (phone: keyof typeof phones, { screens, sheets }: Partial<Table>) => {
  const { number, landing } = phones[phone];
  const currentRoute = () => navigationRef.current?.getCurrentRoute()?.name;
  const rows = [...rowsOf(screens ?? {}), ...rowsOf(sheets ?? {})]
    .filter(row => (row.phone ?? 'classLeader') === phone)
    .map(row => [row.as ? `${row.place} as ${row.as}` : row.place, row] as const);

  runApp(number);

  beforeAll(() => until(() => expect(currentRoute()).toBe(landing)));

  it.each(rows)('opens %s', async (_name, row) => {
    const before = navigationRef.getRootState();
    const isScreen = !!screens && row.place in screens;

    try {
      await (row.open ?? (() => isScreen && openRoute(row)))();
      for (const name of row.press ?? []) await press(name);
      await until(() => expect(countShown(row.shows)).toBeGreaterThan(0));
      // The screens underneath are still drawn, and may hold the same text.
      if (isScreen) expect(currentRoute()).toBe(row.place);
      expectNamesAsTyped();
      await CommonUtil.sleep(SETTLING_TIME_MS);
    } finally {
      // Also when the text never came: a fault tells more about why.
      expectNoFaults();
      await HalfSheetsManager.hideAll();
      // Drawn at once, or the next visit might find its text on this one's screen.
      act(() => navigationRef.resetRoot(before));
    }
  });
};
