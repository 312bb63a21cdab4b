import { StyleSheet, View } from 'react-native';

import { cardStyles, SelectableText, Text } from '../../../../components';
import { formatPhone } from '../../../../store/model';
import { Theme } from '../../../../theme';
import { CallButton } from './contactParts';
import type { FamilyDescription } from './describeFamily';

const line = { numberOfLines: 1, useTextComponentForIOS: true, style: cardStyles.text };

type Props = { contacts: FamilyDescription['contactInfo']; isSelfUser: boolean };

/** What each adult of a family shows of their number and address. */
export const AdultContacts = ({ contacts, isSelfUser }: Props) => (
  <>
    {contacts.map(({ id, name, phone, email, canAccessAccount }) => (
      <View key={id} style={styles.adult}>
        <View style={styles.row}>
          <SelectableText {...line} text={name} style={[cardStyles.text, styles.name]} />
          {isSelfUser && (
            <Text variant="smallMedium" color="lightBrown" style={styles.access}>
              account access
              <Text
                weight="Bold"
                color={canAccessAccount ? 'darkBrown' : 'lightRed'}
                text={canAccessAccount ? ' ON' : ' OFF'}
              />
            </Text>
          )}
        </View>
        {!!phone && (
          <View style={[styles.row, styles.phone]}>
            <SelectableText {...line} text={formatPhone(phone)} />
            {!isSelfUser && <CallButton phone={phone} />}
          </View>
        )}
        {!!email && <SelectableText {...line} text={email} useTouchableComponentForAndroid />}
      </View>
    ))}
    {!isSelfUser && !contacts.some(({ phone, email }) => phone || email) && (
      <Text variant="smallMedium" color="lightBrown" text="DM to ask this family to add contact info" />
    )}
  </>
);

const styles = StyleSheet.create({
  adult: { gap: Theme.spacing(0.25) },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: Theme.spacing(1) },
  name: { ...Theme.fontsPresets.Bold, flexShrink: 1, writingDirection: 'ltr' },
  access: { flexShrink: 1 },
  phone: { flexWrap: 'wrap' },
});
