import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import { BaseButton } from '../BaseButton';
import { Text } from '../Text';
import { BORDER_LIGHT_COLOR } from './constants';
import { Icon } from './Icon';
import { runEntry, useContextMenu, type ContextMenuEntry } from './InternalContext';
import { contextMenuStyleGuide, getColor } from './menuLayout';

const Separator = () => <View style={styles.separator} />;

type RowProps = { item: ContextMenuEntry; isFirst: boolean; isLast: boolean };

const MenuItem = memo(function MenuItem({ item, isFirst, isLast }: RowProps) {
  const { text, icon, isTitle, isDestructive, withSeparator } = item;
  const menu = useContextMenu();

  const choose = () => {
    menu?.close();
    runEntry(item, menu?.actionParams ?? {});
  };

  return (
    <>
      <BaseButton.TouchableOpacity
        accessibilityRole={isTitle ? 'header' : 'menuitem'}
        disabled={isTitle}
        activeOpacity={isTitle ? 1 : 0.4}
        onPress={choose}
        style={[styles.row, isFirst && styles.first, isLast ? styles.last : styles.line]}
      >
        <Text
          numberOfLines={1}
          style={[
            isTitle ? styles.title : styles.label,
            { color: getColor(isTitle, isDestructive, 'light') },
          ]}
        >
          {text}
        </Text>
        {!isTitle && icon && <Icon name={icon} size={18} />}
      </BaseButton.TouchableOpacity>
      {withSeparator && <Separator />}
    </>
  );
});

export const MenuItems = memo(function MenuItems({ items }: { items: readonly ContextMenuEntry[] }) {
  return items.map((item, index) => (
    <MenuItem key={item.key} item={item} isFirst={index === 0} isLast={index === items.length - 1} />
  ));
});

const { spacing, typography } = contextMenuStyleGuide;
const radius = 1.5 * spacing;

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    width: '100%',
    paddingHorizontal: 2 * spacing,
    paddingVertical: 1.25 * spacing,
    backgroundColor: 'white',
  },
  first: { borderTopLeftRadius: radius, borderTopRightRadius: radius },
  last: { borderBottomLeftRadius: radius, borderBottomRightRadius: radius },
  line: { borderBottomWidth: 1, borderBottomColor: BORDER_LIGHT_COLOR },
  label: { ...typography.callout, flex: 1 },
  title: { ...typography.callout2, flex: 1, textAlign: 'center' },
  separator: { width: '100%', height: spacing, backgroundColor: BORDER_LIGHT_COLOR },
});
