export { CalendarNux } from './CalendarNux/CalendarNux';
export { IntroduceTandrelSheet } from './Promos/IntroduceTandrelSheet';
export { EPromoManagerScreen } from './Promos/promoIds';
export { PromoManager } from './Promos/PromoManager';
export {
  type CommunityAnswers,
  CommunityQuestions,
  useCommunityQuestions,
} from './NewCommunity/CommunityQuestions';
export { gradeOptions } from './NewCommunity/gradeOptions';
export { TextQuestion } from './NewCommunity/Question';
export { getComplexStructureNote, SupportNote, toSupportNote } from './NewCommunity/SupportNote';
export { setUpCommunity } from './NewCommunity/setUpCommunity';
export { SetUpLayout } from './ProfileStack/SetUpLayout';
export { Note } from './ProfileStack/texts';
