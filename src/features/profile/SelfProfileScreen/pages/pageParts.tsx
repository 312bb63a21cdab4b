import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';

import { Card, EPromptMode, PromptIcon, SectionTitle, Text } from '../../../../components';
import { useAppDispatch } from '../../../../store';
import { FamilyMemberAction, UserAction } from '../../../../store/actions';
import { Theme } from '../../../../theme';
import type { FamilyMember, User } from '../../../../types';
import { DateUtil } from '../../../../utils';
import { ECarouselFamilyItemType } from '../../photos/photoKinds';
import { ProfilePhoto } from '../../photos/ProfilePhoto';
import type { CarouselFamilyItem } from '../familyItems';

const { ADULT, FAMILY } = ECarouselFamilyItemType;

export type Viewer = { isSelfUser: boolean; handleEditProfile: () => void };

export type PageProps = Viewer & { family: User; item: CarouselFamilyItem };

/** Photo, name and age, with which every page begins. */
export const PageHead = ({ item, isSelfUser, isSelected }: PageProps & { isSelected: boolean }) => {
  const dispatch = useAppDispatch();
  const { id, type, name, lastName, dateOfBirth } = item;

  const savePhoto = (fileName: string): Promise<unknown> =>
    type === FAMILY
      ? dispatch(UserAction.updateUser({ profilePhotoFilename: fileName }))
      : dispatch(FamilyMemberAction.updateMemberInfo(id, { photoFilename: fileName }));

  return (
    <View style={styles.head}>
      <ProfilePhoto
        photoUri={item.photoUrl}
        originalPhotoUri={item.originalPhotoUrl}
        name={name}
        type={type}
        isSelfUser={isSelfUser}
        shouldShowPhotoPicker={isSelected && type !== FAMILY}
        onPhotoChange={savePhoto}
      />
      {!!name && (
        <Text
          variant="header1"
          accessibilityRole="header"
          numberOfLines={type === ADULT ? 1 : undefined}
          text={lastName ? `${name} ${lastName}` : name}
          style={styles.centered}
        />
      )}
      {!!dateOfBirth && (
        <Text
          variant="default"
          color="lightBrown"
          text={DateUtil.formatAge(dateOfBirth)}
          style={styles.centered}
        />
      )}
    </View>
  );
};

type AnswerProps = Viewer &
  Pick<ComponentProps<typeof Card.Prompt>, 'icon' | 'title' | 'noneOption' | 'noneOptionStatus'> & {
    body?: string | null;
  };

export const Answer = ({ isSelfUser, body, ...prompt }: AnswerProps) => (
  <Card.Prompt
    {...prompt}
    mode={EPromptMode.VIEW}
    body={body ?? undefined}
    isViewingOwnProfile={isSelfUser}
  />
);

export const FoodAnswers = ({
  member,
  noneText,
  ...viewer
}: Viewer & { member?: FamilyMember; noneText: string }) => (
  <>
    <SectionTitle text="Helpful info" />
    <Answer
      {...viewer}
      icon={<PromptIcon.NutOff />}
      title="Food allergies and intolerances"
      body={member?.foodAllergies}
      noneOption={noneText}
      noneOptionStatus={!!member?.noFoodAllergies}
    />
    <Answer
      {...viewer}
      icon={<PromptIcon.ForkKnife />}
      title="Food preferences"
      body={member?.foodPreferences}
    />
  </>
);

const styles = StyleSheet.create({ head: { gap: Theme.spacing(1) }, centered: { textAlign: 'center' } });
