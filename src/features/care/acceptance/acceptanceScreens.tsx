import { RouteConstants } from '../../../constants';
import { useCloseScreens, useGuard, useRouteParams } from '../../../routing';
import type { CareAcceptance } from '../../../services';
import { useAppDispatch, useAppSelector, useParameterizedSelector, useSaving } from '../../../store';
import { CareAskAction, CareOfferAction } from '../../../store/actions';
import type { ResolvedCareTool } from '../../../store/model';
import { select } from '../../../store/selectors';
import { BaseOfferAcceptance, BaseRequestAcceptance } from './AcceptanceForm';
import { previewGetting, previewGiving } from './previews';

const { CARE_ASK_ACCEPTANCE, CARE_OFFER_ACCEPTANCE } = RouteConstants.private;

type Fulfill = typeof CareAskAction.fulfillCareAsk | typeof CareOfferAction.fulfillCareOffer;

/** Sends the answer and closes the screen, as it does when the tool is deleted. */
const useAcceptance = (tool: ResolvedCareTool | null, fulfill: Fulfill) => {
  const dispatch = useAppDispatch();
  const close = useCloseScreens();
  const { saveUnderSpinner } = useSaving();
  const parentChat = useParameterizedSelector(select.groupChats.normalizedById, tool?.parentGroupChat);
  useGuard(tool);

  const onSubmit = (choice: CareAcceptance) => {
    if (!tool || !parentChat) return;

    return saveUnderSpinner(async () => {
      await dispatch<Promise<unknown>>(fulfill(tool.id, choice));
      close();
    });
  };

  return { onSubmit, onClose: () => close() };
};

export const CareAskAcceptance = () => {
  const { careAskId } = useRouteParams(CARE_ASK_ACCEPTANCE);
  const self = useAppSelector(select.selfUser.data);
  const ask = useParameterizedSelector(select.careAsks.byId, careAskId);
  const handlers = useAcceptance(ask, CareAskAction.fulfillCareAsk);
  if (!ask) return null;

  return (
    <BaseRequestAcceptance
      {...handlers}
      pageTitle="Fulfill a care request"
      submitLabel="Confirm"
      slotOptions={ask.slotOptions}
      getAvailability={values => previewGiving(ask, self, values)}
    />
  );
};

export const CareOfferAcceptance = () => {
  const { offerId } = useRouteParams(CARE_OFFER_ACCEPTANCE);
  const self = useAppSelector(select.selfUser.data);
  const offer = useParameterizedSelector(select.careOffers.byId, offerId);
  const handlers = useAcceptance(offer, CareOfferAction.fulfillCareOffer);
  if (!offer) return null;

  return (
    <BaseOfferAcceptance
      {...handlers}
      pageTitle="Accept a care offer"
      submitLabel="Accept"
      slotOptions={offer.slotOptions}
      creator={offer.creator}
      getAvailability={values => previewGetting(offer, offer.slotOptions, self, values)}
    />
  );
};
