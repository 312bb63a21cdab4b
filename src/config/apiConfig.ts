import { settings } from './settings';

/** By environment; another environment has no backend. */
type Addresses = Readonly<Record<string, string | undefined>>;

export const apiConfig: { readonly API_BASE_URL: Addresses; readonly SOCKET_TEMPLATE_URL: Addresses } = {
  API_BASE_URL: settings.restAddresses,
  SOCKET_TEMPLATE_URL: settings.socketAddresses,
};
