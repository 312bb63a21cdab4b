import { useIsFocused, useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import { StyleSheet } from 'react-native';

import { BaseButton, IconNode, Text } from '../../../components';
import { ECheckBoxStatus, RouteConstants } from '../../../constants';
import { useAppDispatch, useAppSelector } from '../../../store';
import { select, selectAdultFamilyMembersWithNamesAsArray } from '../../../store/selectors';
import { OnboardingActions, type TemporaryFamilyMember } from '../../../store/slices';
import { Theme } from '../../../theme';
import { SetUpLayout } from '../ProfileStack/SetUpLayout';
import { Paragraph } from '../ProfileStack/texts';
import { MemberList } from './MemberList';
import { hasAdultWithoutPhone, seedStoredMembers } from './memberRows';
import { PrefixComponent } from './PrefixComponent';

const { FAMILY_MEMBERS_PHONE_NUMBERS, SURVEY } = RouteConstants.auth;

const explanation =
  '<b>Allow your partner (or other household member) to sign into your family account</b>\n' +
  '<m>(so they will be able to see the same stuff and do the same things).</m>';

/** Whoever has a phone has access already. */
const hasAccess = ({ approvedPhone, selected }: TemporaryFamilyMember) => !!approvedPhone || !!selected;

const AdultRow = ({ adult }: { adult: TemporaryFamilyMember }) => {
  const dispatch = useAppDispatch();
  const isFixed = !!adult.approvedPhone;

  return (
    <BaseButton.TouchableOpacity
      accessibilityRole="checkbox"
      accessibilityLabel={adult.name}
      aria-checked={hasAccess(adult)}
      disabled={isFixed}
      useThrottling={false}
      onPress={() => dispatch(OnboardingActions.toggleFamilyMemberSelected(adult.key))}
      style={styles.row}
    >
      <PrefixComponent member={adult} />
      <Text variant="defaultEmphasized" numberOfLines={1} style={styles.name} text={adult.name} />
      <IconNode.Check
        status={hasAccess(adult) ? ECheckBoxStatus.FILLED : ECheckBoxStatus.NO_FILLED}
        size={Theme.spacing(3)}
        color={Theme.palette.color.lightOrange}
        style={isFixed && styles.fixed}
      />
    </BaseButton.TouchableOpacity>
  );
};

export const FamilyMembersAccessScreen = () => {
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const isFocused = useIsFocused();
  const stored = useAppSelector(select.selfUser.members);
  const adults = useAppSelector(selectAdultFamilyMembersWithNamesAsArray);
  const ticked = adults.filter(hasAccess);

  useEffect(() => {
    if (isFocused) dispatch(seedStoredMembers());
  }, [dispatch, isFocused, stored]);

  const next = () =>
    navigation.navigate(hasAdultWithoutPhone(ticked) ? FAMILY_MEMBERS_PHONE_NUMBERS : SURVEY);

  return (
    <SetUpLayout button={{ disabled: ticked.length === 0, onPress: next }}>
      <Paragraph text={explanation} />
      <Text variant="defaultEmphasized" text="Check which adult(s) should have access:" />
      <MemberList>
        {adults.map(adult => (
          <AdultRow key={adult.key} adult={adult} />
        ))}
      </MemberList>
    </SetUpLayout>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', height: 58 },
  name: { flex: 1 },
  fixed: { opacity: 0.5 },
});
