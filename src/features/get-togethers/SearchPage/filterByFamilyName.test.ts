import { filterByFamilyName } from './filterByFamilyName';

const families = ['Rose Park', null, 'Osei'].map(familyName => ({ familyName }));

it.each([
  ['', ['Rose Park', null, 'Osei']],
  ['OSE', ['Rose Park', 'Osei']],
  ['ose ', ['Rose Park', 'Osei']],
  ['park ros', ['Rose Park']],
])('finds by %j, also beside a family without a name', (query, names) => {
  expect(filterByFamilyName(families, query).map(({ familyName }) => familyName)).toEqual(names);
});
