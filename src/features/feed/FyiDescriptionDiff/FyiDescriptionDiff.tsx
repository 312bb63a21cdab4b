/*
 * Shows three versions of an FYI's description: the live one, the incoming one and a merged one
 * that can be edited. The edits are kept in a sketch of their own while the screen is open. Only
 * Done writes the merged text into the sketch of the form, which the form shares under the same
 * FYI id.
 */
import { StyleSheet } from 'react-native';

import { Button, ClosingHeader, FormSheet, TextInput, type TextInputProps } from '../../../components';
import { RouteConstants } from '../../../constants';
import { useSketch } from '../../../hooks';
import { useCancelOnBack, useCloseScreens, useFYIGuard, useRouteParams } from '../../../routing';
import { useParameterizedSelector } from '../../../store';
import { select } from '../../../store/selectors';
import { Theme } from '../../../theme';
import { sketchesBy } from '../../../utils';
import { SectionTitle } from '../formParts';
import { sketchOf } from '../FYIDetailsForm/formValues';

const mergedDescriptionOf = sketchesBy<[fyiId: number], string>();

/**
 * A disabled version shows its whole text, however long, while the one being edited stops growing
 * at 12 lines.
 */
const Version = ({ label, ...input }: TextInputProps & { label: string }) => (
  <>
    <SectionTitle text={label} />
    <TextInput
      {...input}
      accessibilityLabel={label}
      multiline
      flexible
      maxLines={input.disabled ? Infinity : 12}
      autoCapitalize="sentences"
      spellCheck={false}
      borderStyle={input.disabled && styles.readOnly}
    />
  </>
);

/** The reviewer settles the description of an update draft, and hands it back to the form beneath. */
export const FyiDescriptionDiff = () => {
  const { fyiId } = useRouteParams(RouteConstants.private.COMMUNITY_FYI_DESCRIPTION_DIFF);
  const { fyi: draft } = useFYIGuard(fyiId);
  // The draft names the FYI it updates in publishedVersion; until the draft is there, no live text
  // is found and the field shows an empty string.
  const live = useParameterizedSelector(select.communityFyis.byId, draft?.publishedVersion);
  const sketch = mergedDescriptionOf(fyiId);
  const close = useCloseScreens(sketch);
  useCancelOnBack(close);
  const [review, writeReview] = useSketch(sketchOf({ fyiId }));
  // The default holds only while the sketch has no text. An empty description in the form gives
  // way to that of the draft, but a merged text that the user has cleared stays empty, since an
  // empty string is not undefined.
  const [merged = review?.descriptionV2 || draft?.descriptionV2 || '', setMerged] = useSketch(sketch);

  const handBack = () => {
    // A blank text is not handed back, so the form keeps the description it had. The spread keeps
    // the other answers in the form's sketch, which writing the description alone would drop.
    if (merged.trim()) writeReview({ ...review, descriptionV2: merged });
    close();
  };

  return (
    <FormSheet
      header={<ClosingHeader title="Update Description" sketch={sketch} />}
      footer={<Button.Primary label="Done" onPress={handBack} />}
    >
      <Version label="Original" value={live?.descriptionV2 ?? ''} disabled />
      <Version label="Incoming" value={draft?.updateDraftUnmergedDescription ?? ''} disabled />
      <Version label="Merged" value={merged} handleChange={setMerged} />
    </FormSheet>
  );
};

const { lightCamel, transparent } = Theme.palette.color;

const styles = StyleSheet.create({ readOnly: { borderColor: lightCamel, backgroundColor: transparent } });
