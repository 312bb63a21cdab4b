import { useNavigation } from '@react-navigation/native';
import { StyleSheet } from 'react-native';

import { BaseButton, IconNode, Text } from '../../../components';
import {
  EDirectoryCreatorType,
  EDirectoryCreatorTypeRepr,
  FamilyMemberType,
  RouteConstants,
} from '../../../constants';
import { useAppSelector, type RootState } from '../../../store';
import { select } from '../../../store/selectors';
import { Theme } from '../../../theme';
import { SetUpCard } from '../ProfileStack/SetUpCard';
import { SetUpLayout } from '../ProfileStack/SetUpLayout';
import { Lead, Note } from '../ProfileStack/texts';
import { useAdditionalNumber } from './useAdditionalNumber';

const { ACCOUNT_SETUP_INFORMATION, WRONG_ADDITIONAL_PHONE_NUMBER } = RouteConstants.auth;

/** Who brought the family's numbers to Tandrel. */
const selectImporter = (state: RootState) => {
  const [first] = select.selfUser.terminalDirectories(state);
  const kind = first && select.selfUser.rootForDirectoryId(state, first.id)?.directoryCreatorType;

  return !kind || kind === EDirectoryCreatorType.NOT_APPLICABLE
    ? 'community'
    : EDirectoryCreatorTypeRepr[kind];
};

export const ConfirmAdditionalNumberScreen = () => {
  const navigation = useNavigation();
  const importer = useAppSelector(selectImporter);
  const { number, name } = useAdditionalNumber();

  return (
    <SetUpLayout
      button={{ label: 'Looks good!', onPress: () => navigation.navigate(ACCOUNT_SETUP_INFORMATION) }}
      belowButton={
        <BaseButton.TouchableOpacity
          onPress={() => navigation.navigate(WRONG_ADDITIONAL_PHONE_NUMBER)}
          style={styles.objection}
        >
          <Text
            variant="defaultEmphasized"
            color="lightOrange"
            tx="app.onboarding.community_confirmation.footer"
            defaultMessage="The additional phone number is wrong"
          />
        </BaseButton.TouchableOpacity>
      }
    >
      <Lead
        text={`Your ${importer} provided an additional phone number that can access your Tandrel profile.\n\n<h>Is it correct?</h>`}
      />
      <SetUpCard style={styles.row}>
        <IconNode.Member type={FamilyMemberType.ADULT} />
        <Text variant="defaultBold" style={styles.number}>
          {`${number}  `}
          <Text weight="Medium" color="lightBrown" text={name} />
        </Text>
      </SetUpCard>
      <Note text="If the name is wrong but the number is right, you can fix this after completing sign up in your profile." />
    </SetUpLayout>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: Theme.spacing(1), padding: Theme.spacing(2) },
  number: { flex: 1 },
  objection: { alignItems: 'center', paddingVertical: Theme.spacing(1.25) },
});
