import { StyleSheet } from 'react-native';

import { Avatar, Icons, Layout, Text, type IconComponent } from '../../../../components';
import { EToolType } from '../../../../constants';
import { useParameterizedSelector } from '../../../../store';
import { getSlotGroups } from '../../../../store/model';
import { select } from '../../../../store/selectors';
import { Theme } from '../../../../theme';
import { getCareTool } from '../settingsRules';
import { HeaderFrame, type HeaderProps } from './HeaderFrame';
import { iconWidths, sharedStyles } from './sharedStyles';
import { SlotGroup } from './SlotGroup';

const { darkCream, lightOrange, white } = Theme.palette.color;

const CareHeader = ({ groupChatId, icon, title }: HeaderProps & { icon: IconComponent; title: string }) => {
  const chat = useParameterizedSelector(select.groupChats.byId, groupChatId);
  const tool = chat ? getCareTool(chat) : undefined;
  const slotGroups = tool ? getSlotGroups(tool.toolType === EToolType.CARE_SWAP, tool.slotOptions) : [];

  return (
    <HeaderFrame groupChatId={groupChatId}>
      <Avatar
        overrideAndroidImplementation
        width={iconWidths.sign}
        icon={icon}
        iconProps={{ stroke: white, width: 40, height: 40 }}
        color={lightOrange}
        borderVisible
        borderColor={darkCream}
      />
      <Text accessibilityRole="header" numberOfLines={1} style={sharedStyles.topic}>
        {title}
      </Text>
      <Text ownDirection variant="default" style={styles.details}>
        {tool?.details}
      </Text>
      <Layout.Row style={styles.groups}>
        {slotGroups.map(group => (
          <SlotGroup key={group.title} {...group} containerStyle={styles.group} />
        ))}
      </Layout.Row>
    </HeaderFrame>
  );
};

export const CareAskHeader = (props: HeaderProps) => (
  <CareHeader {...props} icon={Icons.PlainSos} title="Care Ask" />
);

export const CareOfferHeader = (props: HeaderProps) => (
  <CareHeader {...props} icon={Icons.PlainGift} title="Care Offer" />
);

export const CareSwapHeader = (props: HeaderProps) => (
  <CareHeader {...props} icon={Icons.PlainHeartHandshake} title="Care Swap" />
);

const styles = StyleSheet.create({
  details: { textAlign: 'center' },
  groups: { alignSelf: 'stretch', gap: Theme.spacing(1.5), marginVertical: Theme.spacing(0.5) },
  group: { flex: 1 },
});
