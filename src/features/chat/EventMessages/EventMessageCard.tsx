import { LayoutAnimation, StyleSheet, type StyleProp, type ViewStyle } from 'react-native';

import { Avatar, Separator, Text, TextLine, ToolIcon } from '../../../components';
import { useKeyboard } from '../../../hooks';
import { useParameterizedSelector } from '../../../store';
import { formatEventDateLine, type ResolvedAvailability } from '../../../store/model';
import { select } from '../../../store/selectors';
import { Theme } from '../../../theme';
import { smallHexagonCroppedImage, TextUtil } from '../../../utils';
import { CardComponents } from '../../get-togethers';
import { ToolChatHeader } from '../ChatView';

type Props = {
  data: ResolvedAvailability;
  onPress?: () => void;
  onClosePressed: () => void;
  containerStyle?: StyleProp<ViewStyle>;
};

const animateNextLayout = () =>
  LayoutAnimation.configureNext({
    duration: 50,
    create: { type: 'easeInEaseOut', property: 'opacity' },
    update: { type: 'easeInEaseOut' },
  });

const HostFace = ({ data }: Pick<Props, 'data'>) => {
  const host = useParameterizedSelector(select.users.byId, data.user);
  const member = useParameterizedSelector(select.familyMembers.byIdFromAll, data.familyMember);

  return (
    <Avatar
      width={36}
      photo={smallHexagonCroppedImage(member?.photoUrl || host?.profilePhotoUrl)}
      text={TextUtil.formatNonUserName(member?.name ?? host?.familyName)}
    />
  );
};

/** The get-together above its chat; it makes room while the keyboard is up. */
export const EventMessageCard = ({ data, onPress, onClosePressed, containerStyle }: Props) => {
  const { isKeyboardUp } = useKeyboard(animateNextLayout);
  const frame = {
    onPress,
    onClose: onClosePressed,
    title: <CardComponents.Title title={data.description} />,
    strip: <CardComponents.Accept data={data} />,
    style: containerStyle,
  };
  if (isKeyboardUp) return <ToolChatHeader {...frame} icon={<HostFace data={data} />} />;

  return (
    <ToolChatHeader {...frame} icon={<ToolIcon kind="event" />} hint="Tap for chat settings">
      <Separator />
      <Text variant="smallBold" style={styles.line} text={formatEventDateLine(data)} />
      {!!data.location && (
        <TextLine.Html
          text={TextUtil.escapeMarkup(data.location)}
          ownDirection
          linkTextEnabled
          baseStyle={styles.location}
        />
      )}
      <CardComponents.Participants data={data} showTitles style={styles.participants} />
    </ToolChatHeader>
  );
};

const styles = StyleSheet.create({
  line: { lineHeight: 18 },
  location: { fontSize: 14, lineHeight: 18, color: Theme.palette.color.lightBrown },
  participants: { marginTop: Theme.spacing(1.25) },
});
