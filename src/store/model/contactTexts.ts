import type { HomeAddress } from '../../types';
import { getUSState, PhoneUtil } from '../../utils';

export const formatAddress = ({ approximateAddress, streetAddress, city, zip }: HomeAddress) => {
  if (approximateAddress) return approximateAddress;
  const region = [getUSState(zip)?.postal, zip].filter(Boolean).join(' ');

  return [streetAddress, [city, region].filter(Boolean).join(', ')].filter(Boolean).join('\n');
};

/** What is no international number, such as "311" or an extension, shows as it is stored. */
export const formatPhone = (phone: string) => {
  try {
    return PhoneUtil.parseWithoutCountryCode(phone).formattedInternational;
  } catch {
    return phone;
  }
};
