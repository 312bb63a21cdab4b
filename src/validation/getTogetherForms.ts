import dayjs from 'dayjs';
import { array, date, object } from 'yup';

import { UrlUtil } from '../utils';
import { patternName } from './coreValidators';
import { textValidatorCreator } from './textValidator';

const longestLocation = 50;
const noticeMinutes = 30;

/** The title. */
export const availabilityDescriptionValidator = textValidatorCreator(3, 72, 'Title');

export const availabilityLocationValidator = textValidatorCreator(3, undefined, 'Location');

export const editExactTimeEventValidationSchema = object({
  description: availabilityDescriptionValidator,
  location: availabilityLocationValidator,
  details: textValidatorCreator(3, 4096, 'Description', true, true),
});

export const availabilityCreationValidationSchema = editExactTimeEventValidationSchema;

export const editApproximateTimeValidationSchema = object({ description: availabilityDescriptionValidator });

export const availabilitySlotStartTimeValidator = date().test(
  'notice',
  `Event start must be ${noticeMinutes} min out`,
  start => !!start && !dayjs(start).isBefore(dayjs().add(noticeMinutes, 'minute')),
);

/** While a start that was saved before stays as it is, it may lie in the past. */
export const chatBasedAvailabilityValidationSchema = (requireFuture: boolean) =>
  object({
    slotStart: requireFuture ? availabilitySlotStartTimeValidator : date().required(''),
    slotEnd: date()
      .nullable()
      .test('order', 'End time must be later than start time', function isAfterStart(end) {
        const { slotStart: start } = this.parent as { slotStart?: Date };

        return !start || !end || end > start;
      }),
  });

/** Every link counts the same, however long it is. */
export const validateEventLocation = (text: string): boolean => {
  const urls = UrlUtil.extractUrls(text);
  const counted = urls.reduce((length, url) => length - url.length + UrlUtil.reservedLength, text.length);

  return counted <= longestLocation;
};

const invitees = array().nullable();

export const visibilityFormValidatorSchema = object({
  favorites: object({ invitesMRU: invitees, friendsMRU: invitees }),
  visibility: object({ friendsMRU: invitees }),
}).test('invitees', 'Invalid Form', ({ favorites, visibility }) =>
  [favorites.invitesMRU, favorites.friendsMRU, visibility.friendsMRU].some(list => !!list?.length),
);

const inviteeName = (max: number, label: string, optional = false) =>
  textValidatorCreator(0, max, label, optional).matches(patternName, {
    message: 'At least 2 characters required',
    excludeEmptyString: true,
  });

export const inviteContactByFamilyNameValidationSchema = object({
  familyName: inviteeName(30, 'Family name'),
  firstName: inviteeName(30, 'First name'),
});

export const inviteContactByFullNameValidationSchema = object({
  firstName: inviteeName(30, 'First name'),
  lastName: inviteeName(150, 'Last name', true),
});
