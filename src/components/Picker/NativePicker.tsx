export { Picker as NativePicker } from '@react-native-picker/picker';
