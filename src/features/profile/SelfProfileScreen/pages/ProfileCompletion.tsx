import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { BaseButton, Button, EPrimaryButtonType, Icons, Text } from '../../../../components';
import { RouteConstants, Touchable } from '../../../../constants';
import { logError } from '../../../../errors';
import { useAppDispatch, useAppSelector } from '../../../../store';
import { UserFlagsAction } from '../../../../store/actions';
import { isStaffUserInAllTerminals } from '../../../../store/model';
import { select } from '../../../../store/selectors';
import { Theme } from '../../../../theme';
import { completionOf } from './describeFamily';

const bands = [25, 50, 75, 100] as const;

const messages: Record<(typeof bands)[number], string> = {
  25: 'Your profile is pretty empty. Fill it in so other families can know yours better.',
  50: 'Your profile is off to a good start. Can you answer a few more questions?',
  75: 'Your profile is so close to being complete! Go on, finish it off.',
  100: 'You’ve helped families know you better, and your community feel closer. 🧡',
};

/** Rates how much of the own profile is filled in. Staff have no family to present. */
export const ProfileCompletion = ({
  isSelfUser,
  style,
}: {
  isSelfUser: boolean;
  style?: StyleProp<ViewStyle>;
}) => {
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const family = useAppSelector(select.selfUser.data);
  const communities = useAppSelector(select.selfUser.terminalDirectories);
  const isDismissed = useAppSelector(select.userFlags.dismissedProfileCompletionWizard);
  const [isClosed, setIsClosed] = useState(false);
  if (!isSelfUser || isClosed || isDismissed || isStaffUserInAllTerminals(family, communities)) return null;

  const band = completionOf(family);

  const close = () => {
    setIsClosed(true);
    dispatch(UserFlagsAction.dismissProfileCompletionWizard()).catch(error => dispatch(logError(error)));
  };

  return (
    <View style={[styles.card, style]}>
      <View style={styles.header}>
        <Text variant="defaultBold" accessibilityRole="header" text={`${band}% complete`} />
        {band > 25 && (
          <BaseButton.TouchableOpacity
            accessibilityLabel="Dismiss"
            hitSlop={Touchable.hitSlop}
            onPress={close}
          >
            <Icons.Close size={20} />
          </BaseButton.TouchableOpacity>
        )}
      </View>
      <View style={styles.bar}>
        {bands.map(step => (
          <View key={step} style={[styles.segment, band >= step && styles.filled]} />
        ))}
      </View>
      <Text variant="default" text={messages[band]} />
      {band < 100 && (
        <Button.Primary
          type={EPrimaryButtonType.FLAT}
          label="Edit your profile"
          onPress={() => navigation.navigate(RouteConstants.private.FAMILY_MEMBER_FORM, { id: family.id })}
        />
      )}
    </View>
  );
};

const { lightCamel, lightOrange } = Theme.palette.color;

const styles = StyleSheet.create({
  card: {
    gap: Theme.spacing(1.5),
    padding: Theme.spacing(2.5),
    borderRadius: 16,
    borderWidth: 1.5,
    borderStyle: 'dashed',
    borderColor: lightOrange,
  },
  header: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  bar: { flexDirection: 'row', gap: Theme.spacing(0.5) },
  segment: { flex: 1, height: 8, borderRadius: 4, backgroundColor: lightCamel },
  filled: { backgroundColor: lightOrange },
});
