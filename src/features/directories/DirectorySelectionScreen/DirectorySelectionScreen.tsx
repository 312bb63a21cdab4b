import { useNavigation } from '@react-navigation/native';
import { FlatList, StyleSheet } from 'react-native';

import { IRLHeader, Text } from '../../../components';
import { RouteConstants } from '../../../constants';
import { useRouteParams } from '../../../routing';
import { Theme } from '../../../theme';
import { InvitationSheet } from '../invitations/InvitationSheet';
import { DirectorySelectionRow } from './DirectorySelectionRow';
import { useCommunityChoices } from './useCommunityChoices';

/** Asks for one community; the caller words the question and decides what follows. */
export const DirectorySelectionScreen = () => {
  const navigation = useNavigation();
  const params = useRouteParams(RouteConstants.private.DIRECTORY_SELECTION);
  const choices = useCommunityChoices(params);

  return (
    <InvitationSheet>
      <IRLHeader
        title={params.headerText}
        hideBackButton={!params.showBackButton}
        rightOnPress={params.shouldGoBackOnRightPress ? () => navigation.goBack() : undefined}
      />
      <Text variant="default" style={styles.description}>
        {params.description}
      </Text>
      <FlatList
        data={choices}
        keyExtractor={({ community }) => String(community.id)}
        renderItem={({ item: { community, ...state } }) => (
          <DirectorySelectionRow
            {...state}
            name={community.name}
            onPress={() => params.onActionCallBack(community, navigation)}
          />
        )}
        initialNumToRender={16}
        contentContainerStyle={styles.rows}
      />
    </InvitationSheet>
  );
};

const styles = StyleSheet.create({
  description: { marginHorizontal: Theme.spacing(4), marginBottom: Theme.spacing(1), textAlign: 'center' },
  rows: { gap: Theme.spacing(1.5), padding: Theme.spacing(2.5) },
});
