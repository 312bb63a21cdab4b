export { FeedbackButton } from './FeedbackButton';
export { FeedbackNux } from './FeedbackNux';
