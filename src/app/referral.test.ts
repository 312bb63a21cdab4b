import { urls } from '../constants';
import type { AttributionParams } from '../platform/attribution';
import { standIns } from '../platform/standIns';
import { select } from '../store/selectors';
import { makeStore } from '../store/testing/store';
import { handleOpenReport } from './referral';

const invitation = `https://${urls.BRANCH[0]}/abc`;
const clicked = (minutesAgo: number, link = invitation) => ({
  '~referring_link': link,
  '+click_timestamp': Date.now() / 1000 - minutesAgo * 60,
});

const report = async (params: AttributionParams, firstReferral = {}, isFirst = true) => {
  const store = makeStore();
  standIns.firstReferral = firstReferral;

  if (!isFirst) {
    await store.dispatch(handleOpenReport({ params: null, error: null }));
  }

  await store.dispatch(handleOpenReport({ params, error: null }));
  expect(select.appState.isBranchIOInitialized(store.getState())).toBe(true);

  return select.appState.branchParams(store.getState())?.['~referring_link'];
};

it.each([
  ['a referral in the report itself', clicked(600), {}, true, invitation],
  ['an installation that followed its link by 59 minutes', {}, clicked(59), true, invitation],
  ['one that followed it by an hour', {}, clicked(60), true, undefined],
  ['a link of somebody else', clicked(1, 'https://elsewhere.example'), {}, true, undefined],
  ['a referral on a later opening', clicked(600), {}, false, invitation],
])('%s', async (_, params, firstReferral, isFirst, kept) => {
  expect(await report(params, firstReferral, isFirst)).toBe(kept);
});
