import { useNavigation } from '@react-navigation/native';

import { RouteConstants } from '../../../../constants';
import { links } from '../../../../platform/links';
import { useAppSelector, useSaving } from '../../../../store';
import { select } from '../../../../store/selectors';
import { PhoneUtil } from '../../../../utils';
import { TextButton } from '../../cards/TextButton';

export const formatPhone = (phone: string) => PhoneUtil.parseWithoutCountryCode(phone).formattedInternational;

/** Another family that this one has not blocked. */
export const useCanMessage = (userId: number) =>
  useAppSelector(
    state => userId !== select.selfUser.id(state) && !select.friends.byId(state, userId)?.isBlocked,
  );

export const SendDmButton = ({ userId }: { userId: number }) => {
  const navigation = useNavigation();

  return (
    <TextButton
      label="Send DM"
      onPress={() =>
        navigation.navigate(RouteConstants.private.DIRECT_MESSAGES, {
          otherUser: userId,
          autoFocusInput: false,
        })
      }
    />
  );
};

export const CallButton = ({ phone }: { phone: string }) => {
  const { save: attempt } = useSaving();

  return <TextButton label="Call" onPress={() => attempt(() => links.open(`tel:${phone}`))} />;
};
