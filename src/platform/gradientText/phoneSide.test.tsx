import { render, screen } from '@testing-library/react-native';
import { LinearGradient } from 'expo-linear-gradient';

import { GradientTextMask } from './index';

it.each([
  ['🎂🎉 Nia’s 6th birthday 😀', ['🎂🎉', '😀']],
  ['👨‍👩‍👧 ❤️ ☀ 👍🏽', ['👨‍👩‍👧', '❤️', '☀', '👍🏽']],
  ['3️⃣ 🇩🇪 🏴󠁧󠁢󠁷󠁬󠁳󠁿', ['3️⃣', '🇩🇪', '🏴󠁧󠁢󠁷󠁬󠁳󠁿']],
  ['حفلة 🎂 #1', ['🎂']],
])('the gradient fills the letters of "%s", and not its emoji', (title, emoji) => {
  render(<GradientTextMask gradient={{ colors: ['orange', 'red'] }}>{title}</GradientTextMask>);

  const opaque = screen
    .UNSAFE_getByType(LinearGradient)
    .findAll(({ props }) => props.style?.color === 'orange', { deep: false });
  expect(opaque.map(({ props }) => props.children)).toEqual(emoji);
});
