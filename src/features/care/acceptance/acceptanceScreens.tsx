import { RouteConstants } from '../../../constants';
import { useCloseScreens, useGuard, useRouteParams } from '../../../routing';
import { useAppDispatch, useAppSelector, useParameterizedSelector, useSaving } from '../../../store';
import { CareAskAction, CareOfferAction } from '../../../store/actions';
import type { CareChoice } from '../../../store/model';
import { select } from '../../../store/selectors';
import { careAskKind, careOfferKind, type CareKind } from '../careKinds';
import { acceptanceOf, BaseOfferAcceptance, BaseRequestAcceptance } from './AcceptanceForm';
import { acceptOnce } from './acceptOnce';
import { previewGetting, previewGiving } from './previews';

const { CARE_ASK_ACCEPTANCE, CARE_OFFER_ACCEPTANCE } = RouteConstants.private;

type Fulfill = typeof CareAskAction.fulfillCareAsk | typeof CareOfferAction.fulfillCareOffer;

/** Sends the answer and closes the screen, which also leaves when the tool is deleted. */
const useAcceptance = (kind: CareKind, id: number, fulfill: Fulfill) => {
  const self = useAppSelector(select.selfUser.data);
  const tool = useParameterizedSelector(kind.byId, id);
  const sketch = acceptanceOf(kind.name, id);
  const dispatch = useAppDispatch();
  const close = useCloseScreens(sketch);
  const { saveUnderSpinner } = useSaving();
  useGuard(tool);

  const onSubmit = (choice: CareChoice) =>
    saveUnderSpinner(async () => {
      await dispatch(
        acceptOnce(sketch, choice, ({ slot, ...times }, key) =>
          fulfill(id, { slotDate: slot.slotDate, ...times }, key),
        ),
      );
      close();
    });

  return { self, tool, form: { sketch, onSubmit, onClose: () => close() } };
};

export const CareAskAcceptance = () => {
  const { careAskId } = useRouteParams(CARE_ASK_ACCEPTANCE);
  const { self, tool: ask, form } = useAcceptance(careAskKind, careAskId, CareAskAction.fulfillCareAsk);
  if (!ask) return null;

  return (
    <BaseRequestAcceptance
      {...form}
      pageTitle="Fulfill a care request"
      submitLabel="Confirm"
      slotOptions={ask.slotOptions}
      getAvailability={values => previewGiving(ask, self, values)}
    />
  );
};

export const CareOfferAcceptance = () => {
  const { offerId } = useRouteParams(CARE_OFFER_ACCEPTANCE);
  const { self, tool: offer, form } = useAcceptance(careOfferKind, offerId, CareOfferAction.fulfillCareOffer);
  if (!offer) return null;

  return (
    <BaseOfferAcceptance
      {...form}
      pageTitle="Accept a care offer"
      submitLabel="Accept"
      slotOptions={offer.slotOptions}
      creator={offer.creator}
      getAvailability={values => previewGetting(offer, self, values)}
    />
  );
};
