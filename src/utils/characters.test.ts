import { beginningOf } from './characters';

const segmenter = new Intl.Segmenter('en');

it.each(['👨‍👩‍👧 Rivera', 'ok 👍🏽 👩🏽‍❤️‍💋‍👨🏻', '🇺🇸🇩🇪', '1️⃣2️⃣', 'Zoe\u0308', 'क्षमा स्त्री', 'মহাদেশ ক্ষ', 'עִבְרִית', 'น้ำ'])(
  'cuts "%s" only where one character ends',
  text => {
    const ends = [...segmenter.segment(text)].map(({ index, segment }) => index + segment.length);

    for (let maximum = 0; maximum <= text.length; maximum += 1) {
      expect(beginningOf(text, maximum)).toHaveLength(ends.findLast(end => end <= maximum) ?? 0);
    }
  },
);
