export { FormDateInput, FormTextInput } from './fields';
export { useTextField } from './useTextField';
