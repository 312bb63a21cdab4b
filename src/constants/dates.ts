import dayjs from 'dayjs';

export enum DateFormat {
  YYYYMMDD = 'YYYY-MM-DD',
  Client = 'ddd MMM D',
}

export enum TimeFormat {
  SERVER = 'HH:mm:ss',
  CLIENT = 'h:mm A',
  CLIENT_WITHOUT_TIME_OF_DAY_INDICATOR = 'h:mm',
}

/** Parents enter month and year; the first of that month is what is stored. */
export enum BIRTH_DATE_FORMAT_PARSE_PATTERN {
  BIRTH_DATE_SERVER = 'YYYY-MM-DD',
  BIRTH_DATE_CLIENT = 'MM/DD/YYYY',
}

export enum BIRTH_DATE_FORMAT_FORMAT_PATTERN {
  BIRTH_DATE_CLIENT = 'MM/YYYY',
  BIRTH_DATE_SERVER = 'YYYY-MM-DD',
}

const MS = { seconds: 1000, minutes: 60_000, hours: 3_600_000 };

export type TimeUnit = keyof typeof MS;

export const DateConstant = {
  /** The latest and the earliest date of birth of an adult. */
  DOB_MAX: dayjs().subtract(18, 'year').toISOString(),
  DOB_MIN: dayjs().subtract(70, 'year').toISOString(),
  MS,
};
