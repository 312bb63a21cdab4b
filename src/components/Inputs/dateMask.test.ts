import { maskDate } from './dateMask';

it.each([
  ['typed', ['0', '03', '032', '032021', '03/20219'], ['0', '03', '03/2', '03/2021', '03/2021']],
  ['typed with one digit', ['5', '05/', '052', '1/', '52015'], ['05', '05', '05/2', '01', '05/2015']],
  ['deleted from the end', ['03/2', '03/', '0'], ['03/2', '03', '0']],
  ['corrected within', ['0/2021', '05/2021', '03/221'], ['0/2021', '05/2021', '03/221']],
])('fits a month and year that is %s', (_, texts, fitted) => {
  expect(texts.map(text => maskDate(text, 'MM/YYYY'))).toEqual(fitted);
});
