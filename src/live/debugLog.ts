import { LoggingService } from '../services';

/** Tells the remote log how an event was dealt with; a lost line is not worth a report. */
export const debugLog = (message: string, details: object) => {
  LoggingService.log(message, details).catch(error => console.warn(message, error));
};
