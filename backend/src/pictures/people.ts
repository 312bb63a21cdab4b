/** Friendly drawn faces for the sample community. The same id always gives the same face. */

export type Person = { id: number; isChild: boolean };

type Look = {
  skin: string;
  hair: string;
  shirt: string;
  style: keyof typeof hairStyles;
  hasGlasses: boolean;
  isChild: boolean;
};

/** From light to dark, each with the colours its hair may have; the last one is for grown-ups. */
const tones = [
  { skin: '#F7D3B5', hairs: ['#8A5A34', '#C58B4A', '#E2B873', '#A3482B', '#5B3A25', '#9A928C'] },
  { skin: '#EFC09A', hairs: ['#5B3A25', '#8A5A34', '#3A2A20', '#9A928C'] },
  { skin: '#E3AE82', hairs: ['#26211F', '#3A2A20', '#26211F', '#8D8681'] },
  { skin: '#C58A5C', hairs: ['#26211F', '#3A2A20', '#4A2F22', '#8D8681'] },
  { skin: '#9C6840', hairs: ['#26211F', '#2E221C', '#8D8681'] },
  { skin: '#7D5033', hairs: ['#1F1917', '#26211F', '#8D8681'] },
];
const shirts = ['#F28300', '#65BEA4', '#F2B875', '#FF9980', '#7D9BC1', '#B58650', '#C9788A', '#8FAE6B'];
const backdrops = ['#FEE3C2', '#FDEAD4', '#DDEFE6', '#FBDCD0', '#E3E9F3', '#F6E6C8'];

/** A spread-out number for an id and a purpose, so that neighbours do not look alike. */
const pick = <T>(options: readonly T[], id: number, purpose: number): T => {
  let mixed = Math.imul(id ^ (purpose * 0x9e3779b1), 0x85ebca6b);
  mixed = Math.imul(mixed ^ (mixed >>> 13), 0xc2b2ae35);
  return options[(mixed >>> 8) % options.length]!;
};

/** Drawn behind the head and over it. */
const hairStyles = {
  short: () => [
    '',
    '<path d="M64 86C60 50 80 38 102 38c26 0 40 18 35 48-6-16-14-24-30-25-18 0-34 6-43 25z"/>',
  ],
  parted: () => [
    '',
    '<path d="M63 92C57 52 78 36 104 38c24 2 38 20 33 54-4-14-8-20-16-26-20 2-32-2-42-10 2 12-10 20-16 36z"/>',
  ],
  curly: () => [
    '<g><circle cx="68" cy="72" r="17"/><circle cx="132" cy="72" r="17"/></g>',
    '<g><circle cx="76" cy="55" r="15"/><circle cx="93" cy="46" r="16"/><circle cx="112" cy="46" r="16"/><circle cx="127" cy="57" r="14"/></g>',
  ],
  bob: () => [
    '<path d="M58 82c0-32 18-48 42-48s42 16 42 48c0 16 2 30-4 40H62c-6-10-4-24-4-40z"/>',
    '<path d="M66 84c0-26 14-38 34-38s34 12 34 38c-8-14-18-20-34-20s-26 6-34 20z"/>',
  ],
  long: () => [
    '<path d="M56 84c0-34 18-52 44-52s44 18 44 52c0 26 6 52 2 72H54c-4-20 2-46 2-72z"/>',
    '<path d="M65 90c-2-28 12-44 36-44 22 0 36 14 34 44-6-16-14-24-24-28-12 10-36 10-46 28z"/>',
  ],
  bun: () => [
    '<circle cx="100" cy="34" r="15"/>',
    '<path d="M65 84c-2-26 12-40 35-40s37 14 35 40c-8-14-18-20-35-20s-27 6-35 20z"/>',
  ],
};

const lookOf = (tone: number, { id, isChild }: Person): Look => {
  const { skin, hairs } = tones[tone] ?? tones[0]!;
  return {
    skin,
    hair: pick(isChild ? hairs.slice(0, -1) : hairs, id, 2),
    shirt: pick(shirts, id, 3),
    style: pick(Object.keys(hairStyles) as Look['style'][], id, 4),
    hasGlasses: pick([true, false, false, false, false], id, 5),
    isChild,
  };
};

const drawPerson = ({ skin, hair, shirt, style, hasGlasses, isChild }: Look) => {
  const [behind, front] = hairStyles[style]();
  const roundness = isChild ? 'rx="37" ry="37"' : 'rx="35" ry="41"';
  const chin = isChild ? 'translate(0 3)' : '';
  return `
    <g fill="${hair}">${behind}</g>
    <path d="M28 420V204c0-38 28-58 72-58s72 20 72 58v216z" fill="${shirt}"/>
    <path d="M86 116h28v32c-4 10-24 10-28 0z" fill="${skin}"/>
    <path d="M86 126c8 8 20 8 28 0v8c-8 8-20 8-28 0z" fill="#000" opacity=".1"/>
    <circle cx="64" cy="92" r="7" fill="${skin}"/><circle cx="136" cy="92" r="7" fill="${skin}"/>
    <ellipse cx="100" cy="90" ${roundness} fill="${skin}"/>
    <g fill="${hair}">${front}</g>
    <g transform="${chin}">
      <g fill="#2A1B14"><circle cx="86" cy="92" r="3.6"/><circle cx="114" cy="92" r="3.6"/></g>
      <g fill="#F0705A" opacity=".25"><circle cx="78" cy="104" r="7"/><circle cx="122" cy="104" r="7"/></g>
      <path d="M87 107c7 9 19 9 26 0" fill="none" stroke="#2A1B14" stroke-opacity=".75" stroke-width="3" stroke-linecap="round"/>
      ${hasGlasses ? '<g fill="none" stroke="#4A3A30" stroke-width="2.6"><circle cx="86" cy="92" r="10"/><circle cx="114" cy="92" r="10"/><path d="M96 91q4-3 8 0"/></g>' : ''}
    </g>`;
};

const frame = (backdrop: string, content: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 200 200" width="600" height="600" preserveAspectRatio="xMidYMid slice">
    <rect width="200" height="200" fill="${backdrop}"/>
    <circle cx="100" cy="210" r="120" fill="#fff" opacity=".28"/>${content}
  </svg>`;

export const portrait = (tone: number, person: Person) =>
  frame(pick(backdrops, person.id, 6), drawPerson(lookOf(tone, person)));

/** Where the members stand, from back to front: horizontal place, height and size. */
const places: Record<number, [number, number, number][]> = {
  1: [[0, 0, 1]],
  2: [
    [-34, 22, 0.86],
    [56, 40, 0.78],
  ],
  3: [
    [-30, 18, 0.74],
    [66, 20, 0.74],
    [40, 76, 0.62],
  ],
  4: [
    [-24, 16, 0.7],
    [70, 18, 0.7],
    [10, 78, 0.56],
    [80, 80, 0.56],
  ],
};

export const familyPortrait = (tone: number, members: Person[]) => {
  const shown = [...members].sort((one, other) => Number(one.isChild) - Number(other.isChild)).slice(0, 4);
  const group = shown.map((person, index) => {
    const [x, y, size] = places[shown.length]![index]!;
    return `<g transform="translate(${x} ${y}) scale(${size})">${drawPerson(lookOf(tone, person))}</g>`;
  });
  return frame(pick(backdrops, shown[0]?.id ?? 0, 7), group.join(''));
};
