import { BoxPlaceholder, FormTextInput } from '../../../components';
import { RouteConstants } from '../../../constants';
import { useBlurWithKeyboard } from '../../../hooks';
import { useRouteParams } from '../../../routing';
import { DirectoryAction } from '../../../store/actions';
import { TextUtil } from '../../../utils';
import { directoryInfoLinkFormValidationSchema } from '../../../validation';
import { LinkCard } from '../profileCards/LinkCard';
import { EntryForm, fieldText } from './EntryForm';
import { useEntryForm, type EntryValues } from './useEntryForm';
import { completeAddress, useLinkPreview } from './useLinkPreview';

const PREVIEW_TEXT_LENGTH = 80;

const actions = {
  add: DirectoryAction.addProfileLink,
  edit: DirectoryAction.editProfileLink,
  remove: DirectoryAction.deleteProfileLink,
};

export const LinkFormScreen = () => {
  const { linkId, ...place } = useRouteParams(RouteConstants.private.DIRECTORY_PROFILE_LINK_FORM);
  const {
    form,
    entry: link,
    card,
    shared,
  } = useEntryForm({
    place,
    noun: 'link',
    id: linkId,
    schema: directoryInfoLinkFormValidationSchema,
    entriesOf: ({ links }) => links,
    subjectOf: found => ({ url: found?.url ?? '' }),
  });
  const { preview, updatePreview } = useLinkPreview(form, link);
  const { url, previewText, previewImageUrl, isLoading } = preview;

  // The link would be added without its preview.
  useBlurWithKeyboard();

  const bodyOf = (values: EntryValues) => ({
    ...values,
    // "Add" can be pressed without leaving the field. A saved address is not always one of a page.
    url: link ? values.url : completeAddress(values.url),
    previewText: TextUtil.clip(previewText ?? '', PREVIEW_TEXT_LENGTH),
    previewImageUrl: previewImageUrl ?? '',
  });

  return (
    <EntryForm {...shared} bodyOf={bodyOf} actions={actions}>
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
