import { useState } from 'react';
import type { StyleProp, TextStyle, ViewStyle } from 'react-native';

import { cardStyles, Radio, Text } from '../../../components';

type Props = {
  /** Its state counts until the row is pressed, and again after a failure. */
  directory: { id: number; name: string; isMemberInThisDirectory: boolean };
  onChange: (isMember: boolean) => Promise<unknown>;
  onChangeError?: (error: unknown) => void;
  containerStyle?: StyleProp<ViewStyle>;
  labelStyle?: StyleProp<TextStyle>;
};

export const MemberGroupToggle = ({
  directory,
  onChange,
  onChangeError,
  containerStyle,
  labelStyle,
}: Props) => {
  const [chosen, setChosen] = useState<boolean>();

  const change = (isMember: boolean) => {
    setChosen(isMember);
    onChange(isMember).catch((error: unknown) => {
      setChosen(undefined);
      onChangeError?.(error);
    });
  };

  return (
    <Radio.Square
      value={chosen ?? directory.isMemberInThisDirectory}
      onChange={change}
      text={<Text variant="default" text={directory.name} style={[cardStyles.choiceLabel, labelStyle]} />}
      style={[cardStyles.choice, containerStyle]}
    />
  );
};
