import dayjs from 'dayjs';
import { array, date, object } from 'yup';

import { NumberCoreValidator } from './coreValidators';
import { textValidatorCreator } from './textValidator';
import { isEarlierMinute } from './times';

const { INT_POSITIVE } = NumberCoreValidator;

export const careAskValidationSchema = object({
  title: textValidatorCreator(3, 32, 'Request title'),
  details: textValidatorCreator(3, 72, 'Request details').notRequired(),
});

export const careOfferValidationSchema = object({
  details: textValidatorCreator(3, 72, 'Offer details').notRequired(),
});

/** The chosen clock time on the day of the slot; the end of that day while no time is chosen. */
const startOn = (slotDate: Date, startTime?: Date | null) => {
  const time = dayjs(startTime);

  return startTime
    ? dayjs(slotDate)
        .hour(time.hour())
        .minute(time.minute())
        .second(time.second())
        .millisecond(time.millisecond())
    : dayjs(slotDate).endOf('day');
};

export const careAcceptanceValidationSchema = object({
  _slotOptions: array()
    .of(
      object({
        id: INT_POSITIVE.required(),
        slotInDay: INT_POSITIVE.required(),
        slotDate: date().required(),
      }),
    )
    .required(),
  slotId: INT_POSITIVE.required(),
  slotStartTime: date().required(),
  slotEndTime: date().nullable(),
})
  .test('start', function isInFuture({ _slotOptions: options, slotId, slotStartTime }) {
    const slot = options?.find(({ id }) => id === slotId);

    if (!slot) return false;

    return (
      !startOn(slot.slotDate, slotStartTime).isBefore(dayjs()) ||
      this.createError({ path: 'slotStartTime', message: 'Start time should be in the future' })
    );
  })
  .test('end', function isAfterStart({ slotStartTime: start, slotEndTime: end }) {
    return (
      !start ||
      !end ||
      isEarlierMinute(start, end) ||
      this.createError({ path: 'slotEndTime', message: 'End time must be after start time' })
    );
  });
