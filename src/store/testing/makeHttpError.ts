import { HttpRequestError } from '../../services';

/** A request that the server answered with this status. */
export const makeHttpError = (status: number, data: unknown = {}) =>
  new HttpRequestError(`Request failed with status code ${status}`, undefined, undefined, undefined, {
    status,
    data,
    statusText: '',
    headers: {},
    config: {} as never,
  });
