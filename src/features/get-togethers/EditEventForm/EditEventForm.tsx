import { useEffect, useRef } from 'react';
import { useFormState, useWatch } from 'react-hook-form';
import { Keyboard } from 'react-native';

import { ClosingHeader, FormSheet, type HalfSheetHandle } from '../../../components';
import { RouteConstants } from '../../../constants';
import { heldBack } from '../../../errors';
import { asChange, TimeHook, useStoredBefore, useValidatedForm } from '../../../hooks';
import { useAvailabilityGuard, useCancelOnBack, useCloseScreens, useRouteParams } from '../../../routing';
import { useAppDispatch } from '../../../store';
import { reportQuietly } from '../../../store/actions';
import type { ResolvedAvailability } from '../../../store/model';
import type { Availability } from '../../../types';
import { changesOf, sketchesBy } from '../../../utils';
import { editExactTimeEventValidationSchema } from '../../../validation';
import {
  EventFields,
  FieldNote,
  getFilledIn,
  getTimeError,
  useLocationCheck,
  type EventValues,
} from '../EventForm';
import { useUpdateAvailability } from '../useUpdateAvailability';
import { DeleteEventButton } from './DeleteEventButton';
import { EventPhoto } from './EventPhoto';
import { UpdateButtons } from './UpdateButtons';

const withoutSeconds = (time: string | null | undefined) => time?.slice(0, 5) ?? '';

const valuesOf = (event: Availability | ResolvedAvailability): EventValues => ({
  photoUrl: event.photoUrl ?? null,
  description: event.description ?? '',
  location: event.location ?? '',
  details: event.details ?? '',
  slotDate: event.slotDate,
  slotStartTime: withoutSeconds(event.slotStartTime),
  slotEndTime: withoutSeconds(event.slotEndTime),
});

const changesTo = sketchesBy<[eventId: number], Partial<EventValues>>();

const times = ['slotStartTime', 'slotEndTime'] as const;
const together = [times];

const toPatch = (newest: Availability, changes: Partial<EventValues>) => {
  const values = { ...valuesOf(newest), ...changes };

  // The end that somebody has set meanwhile belongs to another start.
  return { ...getFilledIn(values), ...(!values.slotEndTime && newest.slotEndTime && { slotEndTime: null }) };
};

/** Whether the day or time is not the one that the parent has seen, or chosen herself. */
const isMoved = (newest: Availability, seen: EventValues, changes: Partial<EventValues>) => {
  const news = changesOf(valuesOf(newest), [seen]);

  return (['slotDate', ...times] as const).some(name => name in news && !(name in changes));
};

const Form = ({ event }: { event: ResolvedAvailability }) => {
  const sketch = changesTo(event.id);
  const dispatch = useAppDispatch();
  const close = useCloseScreens(sketch);
  useCancelOnBack(close);
  const checkLocation = useLocationCheck();
  const { update, isUnanswered } = useUpdateAvailability<EventValues>(event.id, sketch);
  const stored = valuesOf(event);
  const { control, handleSubmit, setValue, trigger } = useValidatedForm(
    editExactTimeEventValidationSchema,
    stored,
    { sketch, together },
  );
  const { isDirty } = useFormState({ control });
  const before = useStoredBefore(sketch);
  const values = { ...stored, ...useWatch({ control }) };
  const startSheet = useRef<HalfSheetHandle>(null);

  // One that was made without a place or start needs them now: the first change says why it cannot be saved yet.
  useEffect(() => {
    if (isDirty) trigger().catch(reportQuietly(dispatch));
  }, [isDirty, trigger, dispatch]);
  const isRescheduled = values.slotDate !== stored.slotDate || values.slotStartTime !== stored.slotStartTime;
  const timeError = TimeHook.useByClock(() =>
    isDirty && !values.slotStartTime ? 'Start time is a required field' : getTimeError(values, isRescheduled),
  );

  const submit = (confirmsTime: boolean) =>
    handleSubmit(async submitted => {
      if (submitted.location !== stored.location && !checkLocation(submitted.location)) return;
      Keyboard.dismiss();
      const timeToBeConfirmed = !!event.timeToBeConfirmed;
      const isSaved = await update(
        { ...submitted, timeToBeConfirmed: timeToBeConfirmed && !confirmsTime },
        {
          stored: { ...stored, timeToBeConfirmed },
          together,
          patchFor: (newest, changes) => {
            if (confirmsTime && isMoved(newest, stored, changes)) {
              throw heldBack('This event was moved meanwhile. Please check its day and time.');
            }

            return toPatch(newest, changes);
          },
        },
      );
      if (isSaved) close();
    })();

  return (
    <FormSheet
      header={<ClosingHeader title="Edit event info" sketch={sketch} />}
      footer={
        <UpdateButtons
          control={control}
          isTimeToBeConfirmed={!!event.timeToBeConfirmed}
          hasTimeError={!!timeError}
          onUpdate={() => submit(false)}
          isUnanswered={isUnanswered}
          onConfirm={() => (values.slotStartTime ? submit(true) : startSheet.current?.show())}
        />
      }
    >
      <EventPhoto
        url={event.photoUrl && values.photoUrl}
        onRemove={() => setValue('photoUrl', null, asChange)}
      />
      <EventFields
        control={control}
        // An end that a save without an answer has added can still be taken away.
        stored={{ ...stored, ...before }}
        startSheet={startSheet}
        timeError={timeError}
        underStartTime={event.timeToBeConfirmed && <FieldNote text="To be confirmed" />}
      />
      <DeleteEventButton eventId={event.id} />
    </FormSheet>
  );
};

/** Lets the host change a get-together, confirm its time or delete it. */
export const EditEventForm = () => {
  const { eventId } = useRouteParams(RouteConstants.private.EDIT_EVENT);
  const { availability: event } = useAvailabilityGuard(eventId);

  return event ? <Form event={event} /> : null;
};
