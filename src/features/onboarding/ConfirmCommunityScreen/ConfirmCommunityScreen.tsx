import { useNavigation } from '@react-navigation/native';
import { StyleSheet } from 'react-native';

import { Hexagon, Layout, Text, useTranslate } from '../../../components';
import { settings } from '../../../config/settings';
import { EDirectoryType, RouteConstants } from '../../../constants';
import { useMonitoredEffect } from '../../../hooks';
import { useAppDispatch, useAppSelector } from '../../../store';
import { AppStateAction } from '../../../store/actions';
import {
  getCommunityNameWithRoot,
  getDirectoriesForOnboarding,
  getRootDirectory,
} from '../../../store/model';
import { select } from '../../../store/selectors';
import { Theme } from '../../../theme';
import type { Directory } from '../../../types';
import { SetUpCard } from '../ProfileStack/SetUpCard';
import { SetUpLayout } from '../ProfileStack/SetUpLayout';
import { Lead, Paragraph } from '../ProfileStack/texts';

const titles = {
  one: {
    id: 'app.onboarding.community_confirmation.title',
    defaultMessage: 'Welcome! This is your first community on Tandrel:',
  },
  several: {
    id: 'app.onboarding.community_confirmation.title_multiple',
    defaultMessage: 'Welcome! These are your communities on Tandrel:',
  },
};

const bullet = [
  { offset: 0, color: Theme.palette.color.lightOrange, opacity: 1 },
  { offset: 1, color: Theme.palette.color.lightRed, opacity: 1 },
];

/** An invite into a community that the family is in already is used up, or the directory would bring it up. */
const useHandledInvite = (communities: Directory[]) => {
  const dispatch = useAppDispatch();
  const link = useAppSelector(select.appState.branchParams);

  useMonitoredEffect(
    'ConfirmCommunityScreen.HandleInvite',
    () => {
      if (link?.directory_code && communities.some(({ id }) => id === Number(link.directory_id))) {
        dispatch(AppStateAction.setTempVars({ branchParams: { ...link, handled: true } }));
      }
    },
    [],
  );
};

export const ConfirmCommunityScreen = () => {
  const navigation = useNavigation();
  const translate = useTranslate();
  const communities = useAppSelector(select.selfUser.terminalDirectories);
  const map = useAppSelector(select.selfUser.directoryMap);
  useHandledInvite(communities);

  const nameOf = (id: number) => {
    const community = map[id];
    if (!community) return '';
    const isOnlyStaff = communities.length === 1 && community.directoryType === EDirectoryType.STAFF_ONLY;

    return isOnlyStaff
      ? (map[getRootDirectory(id, map)] ?? community).name
      : getCommunityNameWithRoot(community, map, true);
  };

  return (
    <SetUpLayout
      hideBackButton
      button={{ label: "Let's go", onPress: () => navigation.navigate(RouteConstants.auth.CONFIRM_EMAIL) }}
    >
      <Lead text={translate(communities.length > 1 ? titles.several : titles.one)} />
      {communities.length > 0 && (
        <SetUpCard style={styles.list}>
          {getDirectoriesForOnboarding(communities).map(({ id }) => (
            <Layout.Row key={id} style={styles.row}>
              <Hexagon.Shape width={20} cornerRadius={6} gradient={bullet} style={styles.bullet} />
              <Text variant="defaultBold" numberOfLines={1} style={styles.name} text={nameOf(id)} />
            </Layout.Row>
          ))}
        </SetUpCard>
      )}
      <Paragraph
        text={`If the wrong community is listed, or a community is missing, please email <h>${settings.supportEmail}</h>`}
        linkTextEnabled
      />
    </SetUpLayout>
  );
};

const styles = StyleSheet.create({
  list: { paddingHorizontal: Theme.spacing(1.5) },
  row: { alignItems: 'center', gap: Theme.spacing(1) },
  bullet: { flexShrink: 0 },
  name: { flex: 1, fontSize: 16 },
});
