import type { ReactNode } from 'react';
import { View } from 'react-native';

import { BaseButton, Text } from '../../../../components';
import { openAddress } from '../../../../routing';
import { useAppDispatch, useAppSelector } from '../../../../store';
import { select } from '../../../../store/selectors';
import { MuteAction } from '../../Mute';
import { sharedStyles } from './sharedStyles';

export type HeaderProps = { groupChatId: number; directoryId?: number };

/** Every header ends alike: with the mute button and the way to the chat's album. */
export const HeaderFrame = ({ groupChatId, children }: { groupChatId: number; children: ReactNode }) => {
  const dispatch = useAppDispatch();
  const albumUrl = useAppSelector(
    state => select.groupChats.normalizedById(state, groupChatId)?.shareableAlbumUrl,
  );

  return (
    <View style={sharedStyles.titleBlock}>
      {children}
      <MuteAction chatId={groupChatId} />
      {!!albumUrl && (
        <BaseButton.TouchableOpacity
          onPress={() => dispatch(openAddress(albumUrl))}
          style={sharedStyles.galleryLink}
        >
          <Text variant="smallBold" color="lightOrange">
            View photo gallery
          </Text>
        </BaseButton.TouchableOpacity>
      )}
    </View>
  );
};
