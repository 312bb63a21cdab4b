import { useNavigation } from '@react-navigation/native';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Button, EPrimaryButtonType } from '../../../components';
import { RouteConstants, Touchable } from '../../../constants';
import { useAppSelector } from '../../../store';
import { getVisibleProfileEntries } from '../../../store/model';
import { select } from '../../../store/selectors';
import { Theme } from '../../../theme';
import type { DirectoryProfile, DirectoryProfileEntry } from '../../../types';
import type { EntryCardProps } from '../profileCards/EntryCard';
import { FileCard } from '../profileCards/FileCard';
import { LinkCard } from '../profileCards/LinkCard';
import { TreePill } from './TreePill';

const { DIRECTORY_PROFILE_FILE_FORM, DIRECTORY_PROFILE_LINK_FORM } = RouteConstants.private;

type TabProps = {
  rootDirectoryId: number;
  selectedDirectoryId: number;
  setSelectedDirectoryId: (directoryId: number) => void;
};

type Props<Entry> = TabProps & {
  addLabel: string;
  form: typeof DIRECTORY_PROFILE_FILE_FORM | typeof DIRECTORY_PROFILE_LINK_FORM;
  entriesOf: (profile: DirectoryProfile) => Entry[] | undefined;
  renderCard: (entry: Entry, card: EntryCardProps) => ReactNode;
};

const EntryTab = <Entry extends DirectoryProfileEntry>({
  rootDirectoryId,
  selectedDirectoryId: directoryId,
  setSelectedDirectoryId,
  addLabel,
  form,
  entriesOf,
  renderCard,
}: Props<Entry>) => {
  const navigation = useNavigation();
  const map = useAppSelector(select.selfUser.directoryMap);
  const profile = map[rootDirectoryId]?.profile;
  const entries = getVisibleProfileEntries((profile && entriesOf(profile)) ?? [], directoryId, map);

  return (
    <>
      <View style={styles.header}>
        <TreePill
          rootDirectoryId={rootDirectoryId}
          directoryId={directoryId}
          onChange={setSelectedDirectoryId}
          style={styles.pill}
        />
        {profile && (
          <Button.Primary
            type={EPrimaryButtonType.LABEL}
            label={addLabel}
            labelStyle={styles.add}
            hitSlop={Touchable.hitSlop}
            onPress={() =>
              navigation.navigate(form, { rootDirectoryId, directoryId, directoryProfileId: profile.id })
            }
          />
        )}
      </View>
      {entries.map(entry =>
        renderCard(entry, {
          senderId: entry.creator,
          directoryId: entry.targetDirectory,
          description: entry.description,
          isPinned: entry.pinned,
          editable: true,
        }),
      )}
    </>
  );
};

export const LinksTab = (props: TabProps) => (
  <EntryTab
    {...props}
    addLabel="Add a link"
    form={DIRECTORY_PROFILE_LINK_FORM}
    entriesOf={({ links }) => links}
    renderCard={({ id, url, previewText, previewImageUrl }, card) => (
      <LinkCard
        key={id}
        {...card}
        linkId={id}
        url={url}
        previewText={previewText}
        previewImageUrl={previewImageUrl}
      />
    )}
  />
);

export const FilesTab = (props: TabProps) => (
  <EntryTab
    {...props}
    addLabel="Add a file"
    form={DIRECTORY_PROFILE_FILE_FORM}
    entriesOf={({ files }) => files}
    renderCard={({ id, fileUrl, name }, card) => (
      <FileCard key={id} {...card} fileId={id} url={fileUrl} filename={name} />
    )}
  />
);

const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: Theme.spacing(2),
  },
  pill: { flexShrink: 1 },
  add: { ...Theme.typography.defaultEmphasized, color: Theme.palette.color.lightOrange },
});
