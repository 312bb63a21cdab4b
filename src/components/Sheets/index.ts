export { BannerSheet } from './BannerSheet';
export { BannerSheetManager } from './BannerSheetManager';
export { DashedHorizontalLine } from './DashedHorizontalLine';
export { MailClientPicker, type MailPickerPayload } from './MailClientPicker';
