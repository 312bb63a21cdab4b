import { useEffect } from 'react';
import { shallowEqual } from 'react-redux';

import { useAppDispatch, useAppSelector } from '../../../store';
import { AppStateAction } from '../../../store/actions';
import {
  IntroduceTandrel,
  InviteToDirectoryPromo,
  NewDirectoryPromo,
  NotificationPermissionPromo,
  OnlyInAlumniDirectoryPromo,
  UserGuide,
  VerifyEmailPromo,
} from './banners';
import { choosePromo } from './choosePromo';
import { EPromoId, type EPromoManagerScreen } from './promoIds';
import { promoTabs } from './promoTabs';

type Props = { screen: EPromoManagerScreen; directoryId?: number };

/** Shows the one next step that matters most on a tab, if there is any. */
export const PromoManager = ({ screen, directoryId }: Props) => {
  const dispatch = useAppDispatch();
  const promo = useAppSelector(state => choosePromo(state, screen, directoryId), shallowEqual);
  const id = promo?.id;

  useEffect(() => {
    if (id) dispatch(AppStateAction.setTempVars({ [promoTabs[screen].shown]: id }));
  }, [dispatch, screen, id]);

  if (!promo) return null;

  switch (promo.id) {
    case EPromoId.NOTIFICATION_PERMISSION:
      return <NotificationPermissionPromo {...promo} />;
    case EPromoId.NEW_DIRECTORY:
      return <NewDirectoryPromo {...promo} />;
    case EPromoId.VERIFY_EMAIL:
      return <VerifyEmailPromo {...promo} />;
    case EPromoId.USER_GUIDE:
      return <UserGuide {...promo} />;
    case EPromoId.INVITE_FAMILIES:
      return <InviteToDirectoryPromo {...promo} />;
    case EPromoId.INTRODUCE_TANDREL:
      return <IntroduceTandrel {...promo} />;
    case EPromoId.ONLY_IN_ALUMNI:
      return <OnlyInAlumniDirectoryPromo {...promo} />;
  }
};
