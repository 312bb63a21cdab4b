import { useNavigation } from '@react-navigation/native';
import { useRef } from 'react';
import { StyleSheet } from 'react-native';

import { BaseButton, Icons, IRLHeader, type SheetHandle } from '../../../components';
import { RouteConstants, Touchable } from '../../../constants';
import { useCloseScreens, useTabBarHeight } from '../../../routing';
import { Theme } from '../../../theme';
import type { User } from '../../../types';
import { TextButton } from '../cards/TextButton';
import { ECarouselFamilyItemType } from '../photos/photoKinds';
import { FriendSettingsSheet } from '../settings/FriendSettingsSheet';
import { SettingsSheet } from '../settings/SettingsSheet';
import { FamilyCarousel } from './FamilyCarousel';
import { ProfilePages } from './ProfilePages';
import { useSelectedItem } from './useSelectedItem';

const { ADULT, CHILD, FAMILY } = ECarouselFamilyItemType;

const forms = {
  [FAMILY]: RouteConstants.private.FAMILY_MEMBER_FORM,
  [ADULT]: RouteConstants.private.ADULT_MEMBER_FORM,
  [CHILD]: RouteConstants.private.CHILD_MEMBER_FORM,
};

type Props = { family: User; isSelfUser: boolean; isTab: boolean; selectedMemberId?: number };

export const FamilyProfile = ({ family, isSelfUser, isTab, selectedMemberId }: Props) => {
  const navigation = useNavigation();
  const close = useCloseScreens();
  const tabBarHeight = useTabBarHeight();
  const settings = useRef<SheetHandle>(null);
  const { items, selected, select } = useSelectedItem(family, selectedMemberId);

  const edit = () => navigation.navigate(forms[selected.type], { id: selected.id });

  const settingsButton = () => (
    <BaseButton.TouchableOpacity
      accessibilityLabel="Settings"
      hitSlop={Touchable.hitSlop}
      onPress={() => settings.current?.show()}
      style={styles.settings}
    >
      <Icons.Settings size={26} />
    </BaseButton.TouchableOpacity>
  );

  return (
    <>
      <IRLHeader
        title={`About ${isSelfUser && selected.type === FAMILY ? 'our family' : selected.name}`}
        renderLeft={settingsButton}
        renderRight={isTab ? () => <TextButton label="Edit" onPress={edit} /> : undefined}
        rightOnPress={() => close()}
      />
      <FamilyCarousel items={items} selectedItem={selected} selectItem={select} isSelfUser={isSelfUser} />
      <ProfilePages
        family={family}
        items={items}
        selectedItem={selected}
        isSelfUser={isSelfUser}
        handleEditProfile={edit}
        bottomInset={isTab ? tabBarHeight : 0}
      />
      {isSelfUser ? (
        <SettingsSheet ref={settings} />
      ) : (
        <FriendSettingsSheet ref={settings} friendId={family.id} />
      )}
    </>
  );
};

// As wide as what stands opposite, which keeps the title in the middle.
const styles = StyleSheet.create({ settings: { width: Theme.spacing(3.75) } });
