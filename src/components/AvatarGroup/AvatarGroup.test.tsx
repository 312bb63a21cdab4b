import { render, screen } from '@testing-library/react-native';

import { Theme } from '../../theme';
import { AvatarGroup } from './AvatarGroup';

jest.mock('../../store/store', () => ({}));

const { darkBrown, white } = Theme.palette.color;
const people = ['A', 'B', 'C'].map(initials => ({ initials }));

it.each([
  ['a plain tile', false, darkBrown],
  ['a darkened face', true, white],
])('the count of the others can be read on %s', (_, useAvatarInLastPosition, color) => {
  render(
    <AvatarGroup
      photoOrInitials={people}
      maxShownAvatars={2}
      width={60}
      useAvatarInLastPosition={useAvatarInLastPosition}
    />,
  );

  expect(screen.getByText('+2', { includeHiddenElements: true })).toHaveStyle({ color });
});
