import { useState } from 'react';
import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';

import { BaseButton, Icons, ProfileCard, SwitchRow, Text } from '../../../components';
import { Theme } from '../../../theme';
import { AllMembersListedLearnMore } from '../cards/AllMembersListedLearnMore';
import { NameList, type Members } from '../cards/NameList';

const ALL_LISTED = 'All family members are listed';

type Props = {
  members: Members;
  areAllMembersListed: boolean;
  setAreAllMembersListed: (areListed: boolean) => void;
  style?: StyleProp<ViewStyle>;
};

export const HouseholdMembers = ({ members, areAllMembersListed, setAreAllMembersListed, style }: Props) => {
  const [isExplaining, setIsExplaining] = useState(false);

  return (
    <ProfileCard
      icon={<Icons.UsersThree />}
      title="Entire household"
      style={style}
      band={
        <SwitchRow label={ALL_LISTED} value={areAllMembersListed} onChange={setAreAllMembersListed}>
          <BaseButton.TouchableOpacity
            accessibilityLabel={`Learn more: ${ALL_LISTED}`}
            onPress={() => setIsExplaining(true)}
            style={styles.label}
          >
            <Text variant="defaultEmphasized" text={ALL_LISTED} style={styles.text} />
            <Icons.Info size={20} />
          </BaseButton.TouchableOpacity>
        </SwitchRow>
      }
    >
      <NameList label="Adults" members={members.adults} />
      <NameList label="Children" members={members.children} />
      <AllMembersListedLearnMore
        isEntireHouseholdListed={areAllMembersListed}
        isVisible={isExplaining}
        onPress={() => setIsExplaining(false)}
      />
    </ProfileCard>
  );
};

const styles = StyleSheet.create({
  label: { flexDirection: 'row', alignItems: 'center', gap: Theme.spacing(0.5) },
  text: { flexShrink: 1 },
});
