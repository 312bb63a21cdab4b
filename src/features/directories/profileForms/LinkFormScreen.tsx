import { BoxPlaceholder, FormTextInput } from '../../../components';
import { RouteConstants } from '../../../constants';
import { useRouteParams } from '../../../routing';
import { createOnce } from '../../../services';
import { useAppDispatch } from '../../../store';
import { DirectoryAction } from '../../../store/actions';
import { TextUtil } from '../../../utils';
import { directoryInfoLinkFormValidationSchema } from '../../../validation';
import { LinkCard } from '../profileCards/LinkCard';
import { EntryForm, fieldText } from './EntryForm';
import { useEntryForm, type EntryValues } from './useEntryForm';
import { completeAddress, useLinkPreview } from './useLinkPreview';

const PREVIEW_TEXT_LENGTH = 80;

export const LinkFormScreen = () => {
  const dispatch = useAppDispatch();
  const {
    directoryProfileId: profileId,
    linkId,
    ...place
  } = useRouteParams(RouteConstants.private.DIRECTORY_PROFILE_LINK_FORM);
  const begun = linkId ? `link ${linkId}` : `new link for ${place.directoryId}`;
  const {
    form,
    entry: link,
    card,
  } = useEntryForm({
    ...place,
    begun,
    schema: directoryInfoLinkFormValidationSchema,
    findEntry: ({ links }) => links.find(({ id }) => id === linkId),
    subjectOf: found => ({ url: found?.url ?? '' }),
  });
  const { preview, updatePreview } = useLinkPreview(form, link);
  const { url, previewText, previewImageUrl, isLoading } = preview;

  const save = (values: EntryValues) => {
    const body = {
      ...values,
      // "Add" can be pressed without leaving the field.
      url: completeAddress(values.url),
      previewText: TextUtil.clip(previewText ?? '', PREVIEW_TEXT_LENGTH),
      previewImageUrl: previewImageUrl ?? '',
    };

    const edit = (id: number, changed: typeof body) =>
      dispatch(DirectoryAction.editProfileLink(profileId, id, changed));

    return link
      ? edit(link.id, body)
      : createOnce(begun, body, {
          create: (first, key) => dispatch(DirectoryAction.addProfileLink(profileId, first, key)),
          correct: (made, changed) => edit(made.id, changed),
          withdraw: (made, changed) =>
            made.url !== changed.url || made.targetDirectory !== changed.targetDirectory
              ? dispatch(DirectoryAction.deleteProfileLink(profileId, made.id))
              : undefined,
        });
  };

  return (
    <EntryForm
      {...place}
      begun={begun}
      noun="link"
      form={form}
      onSave={save}
      onDelete={link && (() => dispatch(DirectoryAction.deleteProfileLink(profileId, link.id)))}
    >
      {previewText || previewImageUrl ? (
        <LinkCard {...card} url={url} previewText={previewText} previewImageUrl={previewImageUrl} />
      ) : (
        <BoxPlaceholder
          label="Link preview"
          description="E.g. after-school activities, volunteer info, lunch program"
          showSpinner={isLoading}
        />
      )}
      {!link && (
        <FormTextInput
          control={form.control}
          name="url"
          accessibilityLabel="Link"
          placeholder="What link would you like to add?"
          inputMode="url"
          autoCapitalize="none"
          spellCheck={false}
          disableAutocorrect
          inputStyle={fieldText}
          onBlur={updatePreview}
        />
      )}
    </EntryForm>
  );
};
