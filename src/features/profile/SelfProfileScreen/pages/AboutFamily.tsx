import { useState } from 'react';
import { View, type StyleProp, type ViewStyle } from 'react-native';

import { cardStyles, Icons, ProfileCard, Text } from '../../../../components';
import { useFamily } from '../../../../store';
import { AllMembersListedLearnMore } from '../../cards/AllMembersListedLearnMore';
import { DirectoriesCard, EProfileType } from '../../cards/DirectoriesCard';
import { DirectoryRoleCards, EProfile } from '../../cards/DirectoryRoleCard';
import { NameList } from '../../cards/NameList';
import { AdultContacts } from './AdultContacts';
import { SendDmButton, useCanMessage } from './contactParts';
import type { FamilyDescription } from './describeFamily';
import { Answer } from './pageParts';
import { ProfileCompletion } from './ProfileCompletion';

type Props = { data: FamilyDescription; handleEditProfile: () => void; style?: StyleProp<ViewStyle> };

export const AboutFamily = ({ data, handleEditProfile, style }: Props) => {
  const { userId, members, contactInfo } = data;
  const { name, isSelf: isSelfUser } = useFamily(userId);
  const canMessage = useCanMessage(userId);
  const [isExplaining, setIsExplaining] = useState(false);
  const viewer = { isSelfUser, handleEditProfile };

  return (
    <View style={[cardStyles.stack, style]}>
      <ProfileCompletion isSelfUser={isSelfUser} />
      <ProfileCard
        icon={<Icons.ContactInfo />}
        title="Contact info"
        accessory={canMessage && <SendDmButton userId={userId} />}
      >
        {contactInfo.length > 0 ? (
          <AdultContacts contacts={contactInfo} isSelfUser={isSelfUser} />
        ) : (
          <Text
            variant="default"
            color="darkVanilla"
            text={isSelfUser ? 'Add via adult profile(s)' : 'To be added'}
          />
        )}
      </ProfileCard>
      <Answer {...viewer} icon={<Icons.MapPin />} title="Location" body={data.location} />
      <DirectoriesCard type={EProfileType.FAMILY} isSelfUser={isSelfUser} userId={userId} name={name} />
      <DirectoryRoleCards profile={EProfile.FAMILY} isSelfUser={isSelfUser} familyId={userId} />
      {members.allMembersListed && (
        <ProfileCard
          icon={<Icons.Household />}
          title="Entire household is listed"
          learnMore={() => setIsExplaining(true)}
        >
          <NameList label="Children" members={members.children} />
          <NameList label="Adults" members={members.adults} />
        </ProfileCard>
      )}
      <Answer {...viewer} icon={<Icons.Dog />} title="Pets" body={data.pets} />
      <AllMembersListedLearnMore
        isViewingOtherProfile={!isSelfUser}
        isEntireHouseholdListed={members.allMembersListed}
        isVisible={isExplaining}
        onPress={() => setIsExplaining(false)}
      />
    </View>
  );
};
