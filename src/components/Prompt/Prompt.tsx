import type { ReactNode } from 'react';
import { TextInput, type StyleProp, type ViewStyle } from 'react-native';

import { useErrorDelay } from '../../hooks';
import { Theme } from '../../theme';
import { BaseButton } from '../BaseButton';
import { asHighAsItsText } from '../Inputs';
import { SelectableText } from '../SelectableText';
import { SwitchRow } from '../SwitchRow';
import { Text } from '../Text';
import { cardStyles, ProfileCard } from './ProfileCard';

export enum EPromptMode {
  VIEW,
  EDIT,
}

type Props = {
  mode: EPromptMode;
  icon?: ReactNode;
  title?: string;
  /** The answer. */
  body?: string;
  placeholder?: string;
  onChange?: (text: string) => void;
  /** Off for names: "Linh" would become "Link". */
  autoCorrect?: boolean;
  error?: string;
  isViewingOwnProfile?: boolean;
  handleEditProfile?: () => void;
  /** The text of the choice that there is nothing to tell, such as "No pets". */
  noneOption?: string;
  noneOptionStatus?: boolean;
  onNoneOptionToggle?: (isNone: boolean) => void;
  /** Takes the input away while the none choice is on. */
  shouldNotRenderBodyWhenNull?: boolean;
  style?: StyleProp<ViewStyle>;
};

const Answer = ({
  body,
  noneOption,
  noneOptionStatus,
  isViewingOwnProfile,
  handleEditProfile,
}: Pick<Props, 'body' | 'noneOption' | 'noneOptionStatus' | 'isViewingOwnProfile' | 'handleEditProfile'>) => {
  const answer = noneOptionStatus ? noneOption : body;

  if (answer) return <SelectableText text={answer} style={cardStyles.text} />;

  return isViewingOwnProfile ? (
    <BaseButton.TouchableOpacity onPress={handleEditProfile}>
      <Text variant="default" color="darkVanilla" text="Tap Edit to add" />
    </BaseButton.TouchableOpacity>
  ) : (
    <Text variant="default" color="darkVanilla" text="To be added" />
  );
};

/** A question about the family with its answer, to read or to write. */
export const Prompt = ({
  mode,
  icon,
  title,
  body,
  placeholder,
  onChange,
  autoCorrect,
  error,
  noneOption,
  noneOptionStatus = false,
  onNoneOptionToggle,
  shouldNotRenderBodyWhenNull = true,
  style,
  ...viewer
}: Props) => {
  const { handleChange, handleBlur, isEligibleToShowError } = useErrorDelay(
    body,
    text => onChange?.(text),
    undefined,
    true,
  );

  if (mode !== EPromptMode.VIEW && mode !== EPromptMode.EDIT) {
    throw new Error('Prompt mode should be specified');
  }

  const isEditing = mode === EPromptMode.EDIT;

  return (
    <ProfileCard
      icon={icon}
      title={title}
      error={isEligibleToShowError && error}
      contentStyle={style}
      band={
        isEditing &&
        noneOption !== undefined && (
          <SwitchRow
            label={noneOption}
            value={noneOptionStatus}
            onChange={isNone => onNoneOptionToggle?.(isNone)}
          />
        )
      }
    >
      {!isEditing && (
        <Answer body={body} noneOption={noneOption} noneOptionStatus={noneOptionStatus} {...viewer} />
      )}
      {isEditing && !(noneOptionStatus && shouldNotRenderBodyWhenNull) && (
        <TextInput
          accessibilityLabel={title}
          value={body}
          onChangeText={handleChange}
          onBlur={handleBlur}
          placeholder={placeholder}
          placeholderTextColor={Theme.palette.color.darkCamel}
          autoCorrect={autoCorrect}
          multiline
          returnKeyType="done"
          submitBehavior="blurAndSubmit"
          style={[cardStyles.input, asHighAsItsText]}
        />
      )}
    </ProfileCard>
  );
};
