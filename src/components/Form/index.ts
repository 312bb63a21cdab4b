export { FormDateInput, FormTextInput } from './fields';
