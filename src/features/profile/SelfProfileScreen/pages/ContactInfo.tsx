import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { BaseButton, cardStyles, Icons, SelectableText, Text } from '../../../../components';
import { useFamily } from '../../../../store';
import { formatPhone } from '../../../../store/model';
import { Theme } from '../../../../theme';
import { CallButton, SendDmButton, useCanMessage } from './contactParts';

type RowProps = {
  icon: ReactNode;
  text?: string | null;
  isHidden?: boolean;
  copiesOnTap?: boolean;
  onAdd?: () => void;
  /** The button at the right. */
  children?: ReactNode;
};

const Row = ({ icon, text, isHidden, copiesOnTap, onAdd, children }: RowProps) => (
  <View style={styles.row}>
    {icon}
    <View style={styles.value}>
      {text ? (
        <>
          <View style={styles.text}>
            <SelectableText
              text={text}
              numberOfLines={1}
              useTextComponentForIOS
              useTouchableComponentForAndroid={copiesOnTap}
              style={cardStyles.text}
            />
          </View>
          {isHidden && <Text variant="default" color="lightBrown" text=" (not visible)" />}
        </>
      ) : (
        <BaseButton.TouchableOpacity onPress={onAdd}>
          <Text variant="default" color="darkVanilla" text="Tap Edit to add" />
        </BaseButton.TouchableOpacity>
      )}
    </View>
    {children}
  </View>
);

type Props = {
  data: {
    /** Of the adult's family. */
    id: number;
    phone?: string | null;
    isPhoneVisible?: boolean;
    email?: string;
    isEmailVisible?: boolean;
  };
  handleEditProfile: () => void;
  style?: StyleProp<ViewStyle>;
};

/** How to reach an adult. Only the own family sees what is hidden or missing. */
export const ContactInfo = ({ data, handleEditProfile, style }: Props) => {
  const { id, phone, isPhoneVisible, email, isEmailVisible } = data;
  const { name, isSelf } = useFamily(id);
  const canMessage = useCanMessage(id);
  const showsPhone = isSelf || !!(phone && isPhoneVisible);
  const showsEmail = isSelf || !!(email && isEmailVisible);
  if (!canMessage && !showsPhone && !showsEmail) return null;

  return (
    <View style={[cardStyles.stack, styles.card, style]}>
      {canMessage && (
        <Row icon={<Icons.UnfilledChat />} text={name || 'This family'}>
          <SendDmButton userId={id} />
        </Row>
      )}
      {showsPhone && (
        <Row
          icon={<Icons.Phone />}
          text={phone && formatPhone(phone)}
          isHidden={!isPhoneVisible}
          onAdd={handleEditProfile}
        >
          {!isSelf && !!phone && <CallButton phone={phone} />}
        </Row>
      )}
      {showsEmail && (
        <Row
          icon={<Icons.Email />}
          text={email}
          isHidden={!isEmailVisible}
          copiesOnTap
          onAdd={handleEditProfile}
        />
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  card: {
    paddingVertical: Theme.spacing(2.5),
    paddingHorizontal: Theme.spacing(3),
    borderRadius: 16,
    backgroundColor: Theme.palette.color.white,
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: Theme.spacing(1.5) },
  value: { flex: 1, flexDirection: 'row', flexWrap: 'wrap' },
  text: { maxWidth: '100%' },
});
