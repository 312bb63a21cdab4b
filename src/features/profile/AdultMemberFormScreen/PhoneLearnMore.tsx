import { NUXSheet } from '../../../components';

export const PhoneLearnMore = ({ isVisible, onPress }: { isVisible: boolean; onPress: () => void }) => (
  <NUXSheet
    isVisible={isVisible}
    title="Family account access"
    info="Enabling <b>family account access</b> allows this phone number to sign into your family account (i.e. see the same stuff, do the same things)."
    actionLabel="Got it"
    onPress={onPress}
    onTabOutside={onPress}
  />
);
