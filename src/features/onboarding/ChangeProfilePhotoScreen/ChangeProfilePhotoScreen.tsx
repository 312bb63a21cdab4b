import { useFocusEffect, useNavigation } from '@react-navigation/native';
import { Keyboard, StyleSheet } from 'react-native';

import { useTranslate } from '../../../components';
import { EUploadToDirectory, RouteConstants } from '../../../constants';
import { useSketch } from '../../../hooks';
import { useAppDispatch, useAppSelector, useSaving } from '../../../store';
import { UserAction } from '../../../store/actions';
import { isStaffUserInAllTerminals } from '../../../store/model';
import { select } from '../../../store/selectors';
import { Theme } from '../../../theme';
import { Sketch } from '../../../utils';
import { HexagonPhotoPickerButton, usePhotoUpload } from '../../profile';
import { SetUpLayout } from '../ProfileStack/SetUpLayout';
import { Note } from '../ProfileStack/texts';
import { useFreshHousehold } from '../ProfileStack/useFreshHousehold';

const { SET_CHILD_NAME, SURVEY } = RouteConstants.auth;

const hint = { id: 'app.onboarding.photo_details', defaultMessage: 'Tandrel loves candids!' };

const sketch = new Sketch<string>();

const dismissKeyboard = () => Keyboard.dismiss();

export const ChangeProfilePhotoScreen = () => {
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const translate = useTranslate();
  const { saveUnderSpinner } = useSaving();
  const user = useAppSelector(select.selfUser.data);
  const communities = useAppSelector(select.selfUser.terminalDirectories);
  const [picked, setPicked] = useSketch(sketch);
  const uploadPhoto = usePhotoUpload(sketch, EUploadToDirectory.CORVANE_USER, picked);
  const photo = picked ?? (user.originalProfilePhotoUrl || user.profilePhotoUrl);
  useFocusEffect(dismissKeyboard);
  useFreshHousehold();

  const savePhoto = async () => {
    await dispatch(UserAction.updateUser({ profilePhotoFilename: await uploadPhoto() }));
    sketch.end();
  };

  const next = async () => {
    if (picked && !(await saveUnderSpinner(savePhoto))) return;
    navigation.navigate(isStaffUserInAllTerminals(user, communities) ? SURVEY : SET_CHILD_NAME);
  };

  return (
    <SetUpLayout button={{ disabled: !photo, onPress: next }}>
      <HexagonPhotoPickerButton
        photo={photo}
        photoTitle={user.familyName}
        inAvatarLabel={'Add a <h>family</h>\nprofile photo'}
        useFrontCamera
        onChoosePhotos={([first]) => first && setPicked(first.uri)}
        style={styles.slot}
      />
      {!photo && <Note isCentered text={translate(hint)} />}
    </SetUpLayout>
  );
};

const styles = StyleSheet.create({ slot: { marginTop: Theme.spacing(6) } });
