import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { cardStyles, ProfileCard, Radio, Separator, Text } from '../../../components';
import { Theme } from '../../../theme';

type Props = {
  icon: ReactNode;
  title: string;
  descriptionMessage: string;
  noOptionsSelectedMessage: string;
  optionsSelectedMessage: string;
  /** Null while the question was never answered. */
  saysNone: boolean | null;
  setSaysNone: (saysNone: boolean) => void;
  options: readonly string[];
  selectedOptions: readonly string[];
  setSelectedOptions: (options: string[]) => void;
  selectAllOption?: string;
  style?: StyleProp<ViewStyle>;
};

const row = (label: string) => ({
  text: <Text variant="default" text={label} style={cardStyles.choiceLabel} />,
  style: cardStyles.choice,
});

/** A choice between none and some of the options. */
export const MultiSelectCard = ({
  saysNone,
  setSaysNone,
  options,
  selectedOptions: selected,
  setSelectedOptions,
  ...props
}: Props) => (
  <ProfileCard icon={props.icon} title={props.title} style={props.style}>
    <Text
      variant="smallMedium"
      color="lightBrown"
      text={props.descriptionMessage}
      style={styles.description}
    />
    <View>
      <Radio.Base
        {...row(props.noOptionsSelectedMessage)}
        value={saysNone === true}
        onChange={() => setSaysNone(true)}
      />
      <Radio.Base
        {...row(props.optionsSelectedMessage)}
        value={saysNone === false}
        onChange={() => setSaysNone(false)}
      />
      {saysNone === false && (
        <View style={styles.options}>
          {options.map(option => (
            <Radio.Square
              key={option}
              {...row(option)}
              value={selected.includes(option)}
              onChange={isTicked =>
                setSelectedOptions(
                  isTicked ? [...selected, option] : selected.filter(other => other !== option),
                )
              }
            />
          ))}
          {!!props.selectAllOption && (
            <>
              <Separator style={styles.separator} />
              <Radio.Square
                {...row(props.selectAllOption)}
                value={selected.length === options.length}
                onChange={isTicked => setSelectedOptions(isTicked ? [...options] : [])}
              />
            </>
          )}
        </View>
      )}
    </View>
  </ProfileCard>
);

const styles = StyleSheet.create({
  description: { lineHeight: 18 },
  options: { marginLeft: Theme.spacing(4.5) },
  separator: { marginVertical: Theme.spacing(0.5) },
});
