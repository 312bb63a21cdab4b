import { StyleSheet } from 'react-native';

import { FormDateInput, FormTextInput, Layout, Text, useTranslate } from '../../../components';
import { useAppSelector } from '../../../store';
import { isTerminalEligibleForChildToJoin } from '../../../store/model';
import { select } from '../../../store/selectors';
import { Theme } from '../../../theme';
import { TextUtil } from '../../../utils';
import { HexagonPhotoPickerButton } from '../../profile';
import { SetUpLayout } from '../ProfileStack/SetUpLayout';
import { Lead, Note } from '../ProfileStack/texts';
import { useIsTallScreen } from '../ProfileStack/useIsTallScreen';
import { useChildForm } from './useChildForm';

const nameLabel = 'Child’s first name';
const monthLabel = 'Child’s month and year of birth';

const ageNote = {
  id: 'app.onboarding.add_child.age_explainer',
  defaultMessage: 'Your child’s age is shown as part of your family profile.',
};

const photoNote = (
  <Note
    isCentered
    text="*If you don’t want to add a photo of your child, it’s okay to add a random cat photo :)"
  />
);

export const SetChildNameScreen = () => {
  const translate = useTranslate();
  const isTall = useIsTallScreen();
  const community = useAppSelector(select.selfUser.terminalDirectories).find(
    isTerminalEligibleForChildToJoin,
  );
  const { control, photo, setPhoto, canSubmit, next } = useChildForm();

  const communityName = community ? `<h>${TextUtil.escapeMarkup(community.name)}</h>` : 'your community';

  return (
    <SetUpLayout
      button={{ disabled: !canSubmit, onPress: next }}
      disableKeyboardAdjust
      // It tells why the button is disabled; once there is a photo, a short screen needs the room.
      aboveButton={(isTall || !photo) && photoNote}
    >
      <Lead text={`Add your child who is a member of ${communityName}.`} />
      <HexagonPhotoPickerButton
        photo={photo}
        width={Theme.spacing(isTall ? 27 : 20)}
        inAvatarLabel={"Add <h>child's</h>\nprofile photo*"}
        onChoosePhotos={([first]) => first && setPhoto(first.uri)}
      />
      <Layout.Column style={styles.field}>
        <Text variant="smallBold" text={nameLabel} />
        <FormTextInput
          control={control}
          name="name"
          accessibilityLabel={nameLabel}
          placeholder="First name (required)"
          autoCapitalize="words"
          returnKeyType="done"
          disableAutocorrect
          errorOnClear="Required field!"
          shouldShowErrorAfterDelay
        />
      </Layout.Column>
      <Layout.Column style={styles.field}>
        <Text variant="smallBold" text={monthLabel} />
        <FormDateInput
          control={control}
          name="dateOfBirth"
          accessibilityLabel={monthLabel}
          placeholder="MM/YYYY (required)"
          mask="MM/YYYY"
          returnKeyType="done"
          shouldShowErrorAfterDelay
        />
        <Note text={translate(ageNote)} />
      </Layout.Column>
    </SetUpLayout>
  );
};

const styles = StyleSheet.create({ field: { gap: Theme.spacing(1) } });
