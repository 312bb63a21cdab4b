import { StyleSheet } from 'react-native';

import { BaseButton, TextLine, useTranslate } from '../../../components';
import { settings } from '../../../config/settings';
import { AppConstants, ESignInFlow, urls } from '../../../constants';
import { openAddress } from '../../../routing';
import { useAppDispatch, useAppSelector } from '../../../store';
import { select } from '../../../store/selectors';
import { Theme } from '../../../theme';

/** What the number is for; the other parent's link brings people here whose household exists already. */
export const PhoneDescription = ({ signInFlow }: { signInFlow: ESignInFlow }) => {
  const translate = useTranslate();
  const referringLink = useAppSelector(select.appState.branchParams)?.['~referring_link'];

  const description = () => {
    if (referringLink && urls.PARTNER_JOINING.includes(referringLink)) {
      return 'Your phone number is associated with your family account';
    }

    return signInFlow === ESignInFlow.NEW_USER
      ? 'Your phone number will be your sign in ID'
      : translate({
          id: 'app.onboarding.phone_entry_a',
          defaultMessage: 'Your phone number is your sign in ID',
        });
  };

  return <TextLine.Html text={description()} containerTextStyle={styles.centered} />;
};

export const Terms = () => {
  const dispatch = useAppDispatch();

  const open = () => dispatch(openAddress(AppConstants.PRIVACY_POLICY_URL));

  return (
    <BaseButton.TouchableOpacity accessibilityRole="link" onPress={open}>
      <TextLine.Html
        text="By providing your number, you agree to our <u>terms and privacy policy</u>."
        baseStyle={styles.small}
        containerTextStyle={styles.terms}
        selectable={false}
      />
    </BaseButton.TouchableOpacity>
  );
};

const notApprovedText =
  `If you are a new user, please visit ${settings.productSite} to get an invite.<br /> <br /> ` +
  `If you are an existing user, please send an email to ${settings.supportEmail} and we’ll get you sorted.`;

export const NotApprovedHelp = () => {
  const translate = useTranslate();

  return (
    <TextLine.Html
      text={translate({ id: 'app.onboarding.phone_entry.error', defaultMessage: notApprovedText })}
      baseStyle={styles.help}
      styleMap={{ u: Theme.fontsPresets.Bold }}
      containerTextStyle={styles.centered}
      linkTextEnabled
      linkStyle={styles.link}
    />
  );
};

const styles = StyleSheet.create({
  centered: { textAlign: 'center' },
  // Breaks the line before the words that are underlined.
  terms: { textAlign: 'center', paddingHorizontal: Theme.spacing(3) },
  small: { fontSize: 14 },
  // The text around it has the same colour.
  link: { textDecorationLine: 'underline' },
  help: { color: Theme.palette.color.lightOrange },
});
