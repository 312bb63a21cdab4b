import { render, screen } from '@testing-library/react-native';

import { quoted } from '../../utils';
import { Text } from './Text';

/** With its invisible marks made visible. */
const drawn = () => {
  const { children } = screen.toJSON() as unknown as { children: string[] };

  return children
    .join('')
    .replace(/[\u200e\u2068\u2069]/g, mark => ({ '\u2068': '[', '\u2069': ']' })[mark] ?? '>');
};

it.each([
  ['Marchetti started this chat', 'Marchetti started this chat'],
  ['محمد علي started this chat', '>[محمد علي] started this chat'],
  ['🌸 כהן, محمد +12', '🌸 >[כהן], >[محمد] +12'],
  ['Ali (علي)', 'Ali (>[علي])'],
  ['Ayan: الصف 12', 'Ayan: >[الصف 12]'],
  ['🎉 علي 🙌', '🎉 >[علي] 🙌'],
  ['الشريف 2 days ago', '>[الشريف] 2 days ago'],
  ['Ann\u202e started this chat', 'Ann>[\u202e] started this chat'],
])('lets no name turn around "%s"', (text, marked) => {
  render(<Text text={text} />);
  expect(drawn()).toBe(marked);
});

it('marks the pieces of a sentence, and leaves the words of a message alone', () => {
  const name = 'محمد';
  const { rerender } = render(<Text>{name} is joining</Text>);
  expect(drawn()).toBe('>[محمد] is joining');

  rerender(<Text>&quot;{quoted(`${name}!`)}&quot;</Text>);
  expect(drawn()).toBe('">[محمد!]"');

  rerender(<Text>{quoted(`${name} \u2068Ann\u2069`)}</Text>);
  expect(drawn()).toBe('>[محمد [Ann]]');

  rerender(<Text ownDirection>{name}, OK?</Text>);
  expect(drawn()).toBe('محمد, OK?');
});
