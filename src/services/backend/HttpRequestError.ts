/**
 * What a failed request rejects with. `response` is there when the server answered.
 * A lost connection has the message "Network Error" and the code null, a time-out
 * the code "ECONNABORTED".
 */
export { AxiosError as HttpRequestError } from 'axios';
