import { useNavigation } from '@react-navigation/native';
import { Image } from 'expo-image';
import { memo, useState } from 'react';
import { StyleSheet } from 'react-native';

import { Images } from '../../../assets';
import { Icons, Text } from '../../../components';
import { RouteConstants } from '../../../constants';
import { openLink } from '../../../routing';
import { useAppDispatch } from '../../../store';
import { UrlUtil } from '../../../utils';
import { EntryCard, type EntryCardProps } from './EntryCard';

type Props = EntryCardProps & {
  url: string;
  previewText?: string | null;
  previewImageUrl?: string | null;
  linkId?: number;
};

/** A page's picture can vanish long after the link was shared. */
const PagePicture = ({ url }: { url?: string | null }) => {
  const [failedUrl, setFailedUrl] = useState<string>();

  return url && url !== failedUrl ? (
    <Image
      source={url}
      contentFit="scale-down"
      accessibilityLabel=""
      onError={() => setFailedUrl(url)}
      style={StyleSheet.absoluteFill}
    />
  ) : (
    <Image source={Images.Link} contentFit="cover" accessibilityLabel="" style={StyleSheet.absoluteFill} />
  );
};

export const LinkCard = memo(function LinkCard({
  url,
  previewText,
  previewImageUrl,
  linkId,
  ...entry
}: Props) {
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const address = UrlUtil.spellAddress(url);

  return (
    <EntryCard
      {...entry}
      onEdit={place =>
        navigation.navigate(RouteConstants.private.DIRECTORY_PROFILE_LINK_FORM, { ...place, linkId })
      }
      preview={<PagePicture url={previewImageUrl} />}
      footer={
        <>
          {!!previewText && (
            <Text ownDirection variant="smallEmphasized" numberOfLines={1}>
              {previewText}
            </Text>
          )}
          {/* In short, but never cut: the beginning of its host may be another. */}
          <Text variant="smallMedium" color="lightBrown">
            {UrlUtil.clipUrl(address)}
          </Text>
        </>
      }
      openLabel={`Open ${[previewText, address].filter(Boolean).join(', ')}`}
      openIcon={Icons.ExternalLink}
      onOpen={() => openLink(url, dispatch)}
    />
  );
});
