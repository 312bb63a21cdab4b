export { fonts } from './fonts';
export { Images } from './images';
export { sounds } from './sounds';
