type State = { postal: string; name: string };

/** Postal code, name and ranges of ZIP codes; where two ranges overlap, the earlier state is meant. */
const states: readonly [
  postal: string,
  name: string,
  ...ranges: (readonly [first: number, last: number])[],
][] = [
  ['AL', 'Alabama', [35000, 36999]],
  ['AK', 'Alaska', [99500, 99999]],
  ['AZ', 'Arizona', [85000, 86999]],
  ['AR', 'Arkansas', [71600, 72999]],
  ['CA', 'California', [90000, 96699]],
  ['CO', 'Colorado', [80000, 81999]],
  ['CT', 'Connecticut', [6000, 6389], [6391, 6999]],
  ['DE', 'Delaware', [19700, 19999]],
  ['FL', 'Florida', [32000, 34999]],
  ['GA', 'Georgia', [30000, 31999], [39800, 39999]],
  ['HI', 'Hawaii', [96700, 96999]],
  ['ID', 'Idaho', [83200, 83413], [83415, 83999]],
  ['IL', 'Illinois', [60000, 62999]],
  ['IN', 'Indiana', [46000, 47999]],
  ['IA', 'Iowa', [50000, 52999]],
  ['KS', 'Kansas', [66000, 67999]],
  ['KY', 'Kentucky', [40000, 42999]],
  ['LA', 'Louisiana', [70000, 71599]],
  ['ME', 'Maine', [3900, 4999]],
  ['MD', 'Maryland', [20600, 21999]],
  ['MA', 'Massachusetts', [1000, 2799], [5501, 5501], [5544, 5544]],
  ['MI', 'Michigan', [48000, 49999]],
  ['MN', 'Minnesota', [55000, 56899]],
  ['MS', 'Mississippi', [38600, 39999]],
  ['MO', 'Missouri', [63000, 65999]],
  ['MT', 'Montana', [59000, 59999]],
  ['NC', 'North Carolina', [27000, 28999]],
  ['ND', 'North Dakota', [58000, 58999]],
  ['NE', 'Nebraska', [68000, 69999]],
  ['NV', 'Nevada', [88900, 89999]],
  ['NH', 'New Hampshire', [3000, 3899]],
  ['NJ', 'New Jersey', [7000, 8999]],
  ['NM', 'New Mexico', [87000, 88499]],
  ['NY', 'New York', [10000, 14999], [6390, 6390], [501, 501], [544, 544]],
  ['OH', 'Ohio', [43000, 45999]],
  ['OK', 'Oklahoma', [73000, 73199], [73400, 74999]],
  ['OR', 'Oregon', [97000, 97999]],
  ['PA', 'Pennsylvania', [15000, 19699]],
  ['PR', 'Puerto Rico', [300, 999]],
  ['RI', 'Rhode Island', [2800, 2999]],
  ['SC', 'South Carolina', [29000, 29999]],
  ['SD', 'South Dakota', [57000, 57999]],
  ['TN', 'Tennessee', [37000, 38599]],
  ['TX', 'Texas', [75000, 79999], [73301, 73399], [88500, 88599]],
  ['UT', 'Utah', [84000, 84999]],
  ['VT', 'Vermont', [5000, 5999]],
  ['VA', 'Virginia', [20100, 20199], [22000, 24699], [20598, 20598]],
  ['DC', 'Washington DC', [20000, 20099], [20200, 20599], [56900, 56999]],
  ['WA', 'Washington', [98000, 99499]],
  ['WV', 'West Virginia', [24700, 26999]],
  ['WI', 'Wisconsin', [53000, 54999]],
  ['WY', 'Wyoming', [82000, 83199], [83414, 83414]],
];

/** An empty record for a code of no state; nothing for no code. */
export const getUSState = (zip?: string | null): Partial<State> | undefined => {
  if (!zip) return undefined;
  const code = parseInt(zip, 10);
  for (const [postal, name, ...ranges] of states) {
    if (ranges.some(([first, last]) => code >= first && code <= last)) return { postal, name };
  }
  return {};
};
