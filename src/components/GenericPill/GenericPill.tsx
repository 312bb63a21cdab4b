import { useState } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

import { GenericPillDropDown, type Choices, type GenericPillOption } from './GenericPillDropDown';
import { GenericPillEntryPoint } from './GenericPillEntryPoint';
import { placeList, type ListPlacement, type PillFrame } from './placeList';

type Props<Option extends GenericPillOption> = Choices<Option> &
  ListPlacement & {
    /** Shows while nothing is selected. */
    initialStateLabel?: string;
    /** What the pill is for; a screen reader says it before the selection. */
    accessibilityLabel?: string;
    pillContentStyle?: StyleProp<ViewStyle>;
  };

/** A form's chooser among a few plain options; the form keeps the selection. */
export const GenericPill = <Option extends GenericPillOption>({
  options,
  selectedOption,
  setSelectedOption,
  disabledOptionIds,
  showsCheck,
  initialStateLabel,
  accessibilityLabel,
  pillContentStyle,
  pillDropDownStyle,
  ...placement
}: Props<Option>) => {
  const [isDropDownOpen, setIsDropDownOpen] = useState(false);
  const [frame, setFrame] = useState<PillFrame>({ x: 0, y: 0, width: 0, height: 0 });
  const { top, left, size } = placeList(frame, placement);
  const shared = { isDropDownOpen, setIsDropDownOpen, selectedOption };

  return (
    <>
      <GenericPillEntryPoint
        {...shared}
        setPillPosition={setFrame}
        initialStateLabel={initialStateLabel}
        accessibilityLabel={accessibilityLabel}
        shouldInverseDirection={placement.shouldInverseDirection}
        pillContentStyle={pillContentStyle}
      />
      <GenericPillDropDown
        {...shared}
        yPosition={top}
        xPosition={left}
        options={options}
        setSelectedOption={setSelectedOption}
        disabledOptionIds={disabledOptionIds}
        showsCheck={showsCheck}
        pillDropDownStyle={[pillDropDownStyle, size]}
      />
    </>
  );
};
