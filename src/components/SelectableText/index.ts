export { copyText } from './copyText';
export { SelectableText } from './SelectableText';
