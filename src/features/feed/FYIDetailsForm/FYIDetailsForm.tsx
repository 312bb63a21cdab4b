import { Controller } from 'react-hook-form';

import { ClosingHeader, FormSheet, LiveText, SwitchRow } from '../../../components';
import { RouteConstants } from '../../../constants';
import { useCancelOnBack, useCloseScreens, useFYIGuard, useRouteParams } from '../../../routing';
import { useParameterizedSelector } from '../../../store';
import { getChangedFyiFields, getTimeRepresentation } from '../../../store/model';
import { select } from '../../../store/selectors';
import { SectionTitle } from '../formParts';
import { CommunityField } from './CommunityField';
import { DeleteArea } from './DeleteArea';
import { DiscardButton } from './DiscardButton';
import { sketchOf } from './formValues';
import { RecurrenceFields } from './RecurrenceFields';
import { SubmitButton } from './SubmitButton';
import { DescriptionField, LocationField, TitleField } from './textFields';
import { TimingFields } from './TimingFields';
import { useFollowedFyi } from './useFollowedFyi';
import { useFyiForm } from './useFyiForm';

const { COMMUNITY_FYI_FORM } = RouteConstants.private;

const getEditingHeader = (name: string, isMacroDir?: boolean) =>
  isMacroDir
    ? { title: 'Edit Community FYIs', subtitle: `For all communities in ${name}` }
    : { title: 'Edit Community FYI', subtitle: name };

const Form = () => {
  const params = useRouteParams(COMMUNITY_FYI_FORM) ?? {};
  const { fyi, mode, news } = useFollowedFyi(params.fyiId);
  const { isEditing, isReview } = mode;
  const sketch = sketchOf(params);
  useCancelOnBack(useCloseScreens(sketch), !!params.fyiId);
  const form = useFyiForm(fyi, { sketch, mode, directoryId: params.directoryId });
  const addressed = useParameterizedSelector(select.selfUser.directoryById, fyi?.dedupeScope);
  const scope = addressed?.isMacroDir ? addressed : fyi?.directory;
  const scopeName = useParameterizedSelector(select.selfUser.communityName, scope);
  const live = useParameterizedSelector(select.communityFyis.byId, isEditing ? fyi?.publishedVersion : null);
  const changed = fyi && live ? getChangedFyiFields(live, fyi) : {};

  return (
    <FormSheet
      header={
        <ClosingHeader
          {...(isEditing ? getEditingHeader(scopeName, scope?.isMacroDir) : { title: 'Add a Community FYI' })}
          sketch={sketch}
        />
      }
      footer={
        <>
          {fyi && isReview && <DiscardButton draft={fyi} sketch={sketch} />}
          <SubmitButton form={form} fyi={fyi} sketch={sketch} mode={mode} />
        </>
      }
    >
      {news && <LiveText variant="defaultEmphasized" text={news} />}
      {!isEditing && (
        <>
          <CommunityField form={form} draft={fyi} isFixed={!!params.directoryId} />
          <SectionTitle text="Details" />
        </>
      )}
      <TitleField form={form} isNew={!fyi} change={changed.title} />
      <TimingFields form={form} changed={changed} originalTiming={live ? getTimeRepresentation(live) : ''} />
      <LocationField form={form} isNew={!fyi} change={changed.location} />
      <DescriptionField form={form} isNew={!fyi} change={changed.descriptionV2} draftId={fyi?.id} />
      <Controller
        control={form.control}
        name="notificationsEnabled"
        render={({ field }) => (
          <SwitchRow label="Send reminders" value={field.value} onChange={field.onChange} />
        )}
      />
      {!isEditing && <RecurrenceFields form={form} />}
      {fyi && isEditing && !isReview && <DeleteArea fyi={fyi} scope={scope} />}
    </FormSheet>
  );
};

/** Adds an FYI, edits one, or reviews what Quillet drafted. */
export const FYIDetailsForm = () => {
  const { fyiId } = useRouteParams(COMMUNITY_FYI_FORM) ?? {};
  const { shouldRender } = useFYIGuard(fyiId);

  return shouldRender && <Form />;
};
