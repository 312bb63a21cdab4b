import type { ReactNode } from 'react';
import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';

import { Button, Separator } from '../../../components';
import { Theme } from '../../../theme';
import { TextUtil } from '../../../utils';
import { SetUpCard } from './SetUpCard';
import { Paragraph } from './texts';

type Props = {
  title: string;
  /** A text is shown as it stands. */
  description: ReactNode;
  /** The button's label. */
  action: string;
  actionCallback: () => void;
  style?: StyleProp<ViewStyle>;
};

/** One of the ways on that a step offers. */
export const Action = ({ title, description, action, actionCallback, style }: Props) => (
  <SetUpCard title={title} style={style}>
    {typeof description === 'string' ? <Paragraph text={TextUtil.escapeMarkup(description)} /> : description}
    <Button.Primary label={action} labelStyle={styles.label} onPress={actionCallback} style={styles.button} />
  </SetUpCard>
);

export const Or = () => <Separator label="OR" color={Theme.palette.color.darkCamel} style={styles.or} />;

const styles = StyleSheet.create({
  button: { paddingVertical: Theme.spacing(1.5) },
  label: { fontSize: 17, textAlign: 'center' },
  or: { marginVertical: 0 },
});
