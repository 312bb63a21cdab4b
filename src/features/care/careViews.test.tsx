import { act, screen } from '@testing-library/react-native';

import { renderInStack } from '../../components/testing/renderInStack';
import { press, renderOnScreen } from '../../components/testing/renderOnScreen';
import { EWhenType, TimeSlots } from '../../constants';
import { denormalizeCareOffer, getTimeSlotOptionsWithDate } from '../../store/model';
import { makeCareOffer, makeUser } from '../../store/testing/factories';
import { acceptanceOf, BaseOfferAcceptance } from './acceptance/AcceptanceForm';
import { previewGetting } from './acceptance/previews';
import { CareOfferCard } from './cards/CareCard';
import { IRLSlot } from './SlotSelection/IRLSlot';

jest.mock('../../store/store', () => ({}));
jest.mock('react-native-keyboard-controller', () =>
  jest.requireActual('react-native-keyboard-controller/jest'),
);

const self = makeUser({ id: 1 });
const osei = makeUser({ id: 2, familyName: 'Osei' });
const iyer = makeUser({ id: 3, familyName: 'Iyer' });

const offerOn = (slotDate: string, fulfilledBy?: number) =>
  denormalizeCareOffer(
    makeCareOffer({
      creator: 2,
      fulfilledBy,
      slotOptions: [{ id: 7, slotDate, slotInDay: EWhenType.MORNING }],
    }),
    { 2: osei },
  );

beforeAll(() => jest.useFakeTimers({ now: new Date('2027-03-10T12:30') }));

it.each([
  ['open', { offer: offerOn('2027-03-11') }, 'Thu, Mar 11th morning', true],
  ['past', { offer: offerOn('2027-03-10') }, 'Care offer (expired)', false],
  ['past and gone', { isExpired: true }, 'Care offer (expired)', false],
  ['past, but accepted here', { offer: offerOn('2027-03-10', 1), fulfilledBy: self }, '🎉 You 🙌', true],
  ['accepted by others', { offer: offerOn('2027-03-11', 3), fulfilledBy: iyer }, '🎉 Iyer 🙌', false],
  ['accepted by who is gone', { offer: offerOn('2027-03-11', 4) }, '🎉 Another family 🙌', false],
  ['open again', { offer: offerOn('2027-03-11'), fulfilledBy: iyer }, 'Thu, Mar 11th morning', true],
])('draws the card of an offer that is %s', (_, extraData, text, opens) => {
  renderOnScreen(<CareOfferCard data={{ extraData }} onHeaderPressed={jest.fn()} />, { user: self });

  expect(screen.getByText(text)).toBeOnTheScreen();
  expect(!!screen.queryByRole('button')).toBe(opens);
});

it('takes the second half of a double tap on the step before for no answer', async () => {
  const offer = offerOn('2027-03-11');
  const onSkip = jest.fn();
  renderInStack(() => (
    <BaseOfferAcceptance
      sketch={acceptanceOf('care offer', 1)}
      pageTitle="Accept swap"
      submitLabel="Review"
      slotOptions={offer.slotOptions}
      getAvailability={values => previewGetting(offer, self, values)}
      onSubmit={jest.fn()}
      onClose={jest.fn()}
      onSkip={onSkip}
    />
  ));

  await act(() => jest.advanceTimersByTimeAsync(200));
  press('No swap needed this time');
  expect(onSkip).not.toHaveBeenCalled();

  await act(() => jest.advanceTimersByTimeAsync(400));
  press('No swap needed this time');
  expect(onSkip).toHaveBeenCalled();
});

it('has nothing to choose or send once the only slot has passed', async () => {
  const offer = offerOn('2027-03-10');
  const getAvailability = jest.fn(values => previewGetting(offer, self, values));
  renderInStack(() => (
    <BaseOfferAcceptance
      sketch={acceptanceOf('care offer', 1)}
      pageTitle="Accept offer"
      submitLabel="Confirm"
      slotOptions={offer.slotOptions}
      getAvailability={getAvailability}
      onSubmit={jest.fn()}
      onClose={jest.fn()}
    />
  ));
  await act(() => jest.advanceTimersByTimeAsync(1000));

  expect(getAvailability).toHaveBeenLastCalledWith(expect.objectContaining({ slot: null }));
  expect(screen.queryByRole('radio')).toBeNull();
  expect(screen.getByText('All of these times have passed.')).toBeOnTheScreen();
  expect(screen.getByRole('button', { name: 'Confirm' })).toBeDisabled();
});

it('closes the parts of a day that pass while the form stands open', () => {
  const [, , afternoon] = getTimeSlotOptionsWithDate(TimeSlots, '2027-03-10');
  renderOnScreen(
    <IRLSlot slotOption={afternoon!} selectedDay="2027-03-10" selectedSlotOptions={[]} onPress={jest.fn()} />,
    { user: self },
  );
  const slot = () => screen.getByRole('button', { name: 'Afternoon' });
  expect(slot()).toBeEnabled();

  jest.setSystemTime(new Date('2027-03-11T07:30'));
  act(() => void jest.advanceTimersByTime(1000));

  expect(slot()).toBeDisabled();
});
