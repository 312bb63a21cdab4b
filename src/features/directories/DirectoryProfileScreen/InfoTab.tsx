import { Fragment, type ComponentType, type ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';

import {
  Button,
  DashedHorizontalLine,
  EPrimaryButtonType,
  Icons,
  SelectableText,
  Text,
  TextLine,
  type IconProps,
} from '../../../components';
import { openAddress } from '../../../routing';
import { useAppDispatch, useParameterizedSelector } from '../../../store';
import { formatAddress, formatPhone } from '../../../store/model';
import { select } from '../../../store/selectors';
import { Theme } from '../../../theme';
import type {
  DirectoryProfile,
  DirectoryProfileAddress,
  DirectoryProfileEmailAddress,
  DirectoryProfilePhoneNumber,
} from '../../../types';

const { darkBrown, white } = Theme.palette.color;

type BoxProps = { icon: ComponentType<IconProps>; title: string; rows: ReactElement[]; hasRules?: boolean };

const Box = ({ icon: Icon, title, rows, hasRules }: BoxProps) =>
  rows.length > 0 && (
    <View style={styles.box}>
      <View style={styles.line}>
        <Icon size={24} />
        <Text variant="defaultEmphasized" color="lightBrown" accessibilityRole="header">
          {title}
        </Text>
      </View>
      {rows.map((row, index) => (
        <Fragment key={row.key}>
          {hasRules && index > 0 && <DashedHorizontalLine />}
          {row}
        </Fragment>
      ))}
    </View>
  );

const Label = ({ text }: { text?: string | null }) => !!text && <Text variant="defaultBold">{text}</Text>;

export const Address = ({ address }: { address: DirectoryProfileAddress }) => (
  <SelectableText text={formatAddress(address)} useTextComponentForIOS style={styles.text} />
);

export const PhoneNumber = ({ label, phone, callable }: DirectoryProfilePhoneNumber) => {
  const dispatch = useAppDispatch();

  return (
    <View style={styles.line}>
      <View style={styles.contact}>
        <Label text={label} />
        <View style={styles.line}>
          <Icons.Phone size={20} />
          {/* Beside "Call" it may need a second line, and a cut number is of no use. */}
          <SelectableText text={formatPhone(phone)} useTextComponentForIOS style={styles.text} />
        </View>
      </View>
      {callable && (
        <Button.Primary
          type={EPrimaryButtonType.FLAT}
          label="Call"
          onPress={() => dispatch(openAddress(`tel:${phone}`))}
        />
      )}
    </View>
  );
};

export const EmailAddress = ({ label, email }: DirectoryProfileEmailAddress) => (
  <View style={styles.email}>
    <Label text={label} />
    <View style={styles.line}>
      <Icons.Email size={20} />
      <TextLine.Link linkStyle={[styles.text, styles.underlined]}>
        <Text numberOfLines={1} style={styles.text}>
          {email}
        </Text>
      </TextLine.Link>
    </View>
  </View>
);

export const Addresses = ({ addresses = [] }: DirectoryProfile) => (
  <Box
    icon={Icons.MapPin}
    title="Location"
    rows={addresses.map(address => (
      <Address key={address.id} address={address} />
    ))}
  />
);

export const ContactInfo = ({ phoneNumbers = [], emailAddresses = [] }: DirectoryProfile) => (
  <Box
    icon={Icons.ContactInfo}
    title="Contact info"
    hasRules
    rows={[
      ...phoneNumbers.map(number => <PhoneNumber key={`phone-${number.id}`} {...number} />),
      ...emailAddresses.map(address => <EmailAddress key={`email-${address.id}`} {...address} />),
    ]}
  />
);

export const InfoTab = ({ rootDirectoryId }: { rootDirectoryId: number }) => {
  const profile = useParameterizedSelector(select.selfUser.directoryById, rootDirectoryId)?.profile;

  return (
    <>
      <Text variant="header2" accessibilityRole="header">
        Info
      </Text>
      {profile && <Addresses {...profile} />}
      {profile && <ContactInfo {...profile} />}
    </>
  );
};

const styles = StyleSheet.create({
  box: { gap: Theme.spacing(1.5), padding: Theme.spacing(2), borderRadius: 16, backgroundColor: white },
  line: { flexDirection: 'row', alignItems: 'center', gap: Theme.spacing(1) },
  contact: { flex: 1, gap: Theme.spacing(0.5) },
  email: { gap: Theme.spacing(0.5) },
  text: { ...Theme.typography.default, flexShrink: 1, color: darkBrown },
  underlined: { textDecorationLine: 'underline' },
});
