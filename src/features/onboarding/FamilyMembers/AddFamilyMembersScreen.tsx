import { useIsFocused, useNavigation } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { Keyboard, StyleSheet } from 'react-native';

import {
  Layout,
  PhotoPickerActionSheet,
  Text,
  useTranslate,
  type PhotoPickerHandle,
  type PickedMedia,
} from '../../../components';
import { FamilyMemberType, RouteConstants } from '../../../constants';
import { useAppDispatch, useAppSelector, useSaving } from '../../../store';
import {
  select,
  selectAdultFamilyMembersAsArray,
  selectChildFamilyMembersAsArray,
} from '../../../store/selectors';
import { Theme } from '../../../theme';
import { SetUpLayout } from '../ProfileStack/SetUpLayout';
import { Lead } from '../ProfileStack/texts';
import { useFreshHousehold } from '../ProfileStack/useFreshHousehold';
import { AddFamilyMembersForm } from './AddFamilyMembersForm';
import { beginVisit, canBeSaved, followStoredMembers, hasAdultWithoutPhone, saveRows } from './memberRows';
import { useRowPhotos } from './useRowPhotos';

const { FAMILY_MEMBERS_ACCESS, SURVEY } = RouteConstants.auth;

const question = {
  id: 'app.onboarding.add_kids.household.description',
  defaultMessage: 'Who else lives in your household?',
};

const useSeededRows = (isSaving: boolean) => {
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  const stored = useAppSelector(select.selfUser.members);

  useEffect(() => {
    if (isFocused) dispatch(beginVisit());
  }, [dispatch, isFocused]);

  useEffect(() => {
    if (isFocused && !isSaving) dispatch(followStoredMembers());
  }, [dispatch, isFocused, isSaving, stored]);
};

export const AddFamilyMembersScreen = () => {
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const translate = useTranslate();
  const { saveUnderSpinner } = useSaving(() => null);
  const children = useAppSelector(selectChildFamilyMembersAsArray);
  const adults = useAppSelector(selectAdultFamilyMembersAsArray);
  const [isSaving, setIsSaving] = useState(false);
  useSeededRows(isSaving);
  useFreshHousehold();

  const { setPhoto, fileNameOf } = useRowPhotos();
  const childPicker = useRef<PhotoPickerHandle>(null);
  const adultPicker = useRef<PhotoPickerHandle>(null);
  const photoTarget = useRef('');

  const openPicker = (picker: PhotoPickerHandle | null, key: string) => {
    Keyboard.dismiss();
    photoTarget.current = key;
    picker?.show();
  };

  const choosePhoto = ([first]: PickedMedia[]) => first && setPhoto(photoTarget.current, first.uri);

  const next = async () => {
    Keyboard.dismiss();
    setIsSaving(true);
    const isSaved = await saveUnderSpinner(() => dispatch(saveRows(fileNameOf)));
    setIsSaving(false);
    if (isSaved) navigation.navigate(hasAdultWithoutPhone(adults) ? FAMILY_MEMBERS_ACCESS : SURVEY);
  };

  return (
    <SetUpLayout
      button={{ disabled: isSaving || !canBeSaved([...children, ...adults]), onPress: next }}
      overlays={
        <>
          <PhotoPickerActionSheet ref={childPicker} onChoosePhotos={choosePhoto} />
          <PhotoPickerActionSheet ref={adultPicker} onChoosePhotos={choosePhoto} useFrontCamera />
        </>
      }
    >
      <Lead text={translate(question)} />
      <Layout.Column style={styles.list}>
        <Text
          variant="defaultBold"
          tx="app.onboarding.add_kids.name.description"
          defaultMessage="Add your children"
        />
        <AddFamilyMembersForm
          members={children}
          familyMemberType={FamilyMemberType.CHILD}
          inputProps={{ placeholder: 'Add another child (first name)' }}
          openPhotoPicker={key => openPicker(childPicker.current, key)}
        />
      </Layout.Column>
      <Layout.Column style={styles.list}>
        <Text variant="defaultBold" text="Add the adults and caregivers" />
        <AddFamilyMembersForm
          members={adults}
          familyMemberType={FamilyMemberType.ADULT}
          inputProps={{ placeholder: 'Add another adult (first name)' }}
          openPhotoPicker={key => openPicker(adultPicker.current, key)}
          autoFocusFirstInput={adults.every(({ name }) => !name)}
        />
      </Layout.Column>
    </SetUpLayout>
  );
};

const styles = StyleSheet.create({ list: { gap: Theme.spacing(1) } });
