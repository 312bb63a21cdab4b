import { timelineCold, timelineNewPost } from './timeline';

const print = (figures: Record<string, number>) => {
  for (const [name, value] of Object.entries(figures)) console.log(`${name}: ${value.toFixed(3)}`);
};

const run = async () => {
  print({ 'timeline-cold': await timelineCold(), 'timeline-new-post': await timelineNewPost() });
};

run().catch(error => {
  // Ends the process with a failure, which a mere message would not.
  setTimeout(() => {
    throw error;
  });
});
