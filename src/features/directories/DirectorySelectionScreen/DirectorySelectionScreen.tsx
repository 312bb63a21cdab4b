import { useNavigation } from '@react-navigation/native';
import { StyleSheet } from 'react-native';

import { FormSheet, IRLHeader, Text } from '../../../components';
import { RouteConstants } from '../../../constants';
import { useRouteParams } from '../../../routing';
import { DirectorySelectionRow } from './DirectorySelectionRow';
import { useCommunityChoices } from './useCommunityChoices';

/** Asks for one community; the caller words the question and decides what follows. */
export const DirectorySelectionScreen = () => {
  const navigation = useNavigation();
  const params = useRouteParams(RouteConstants.private.DIRECTORY_SELECTION);
  const choices = useCommunityChoices(params);

  return (
    <FormSheet
      header={
        <IRLHeader
          title={params.headerText}
          hideBackButton={!params.showBackButton}
          rightOnPress={params.shouldGoBackOnRightPress ? () => navigation.goBack() : undefined}
        />
      }
    >
      <Text variant="default" style={styles.description}>
        {params.description}
      </Text>
      {choices.map(({ community, ...row }) => (
        <DirectorySelectionRow
          key={community.id}
          {...row}
          onPress={() => params.onActionCallBack(community, navigation)}
        />
      ))}
    </FormSheet>
  );
};

const styles = StyleSheet.create({ description: { textAlign: 'center' } });
