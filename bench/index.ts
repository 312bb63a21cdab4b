import { timelineCold, timelineNewPostMs } from './timeline';

const print = (figures: Record<string, number>) => {
  for (const [name, value] of Object.entries(figures)) console.log(`${name}: ${value.toFixed(3)}`);
};

const run = async () => {
  const newPostMs = await timelineNewPostMs();
  print({ 'timeline-cold': await timelineCold(), 'timeline-new-post-ms': newPostMs });
  if (newPostMs > 1) throw new Error('timeline-new-post-ms is more than 1');
};

run().catch(error => {
  // Ends the process with a failure, which a mere message would not.
  setTimeout(() => {
    throw error;
  });
});
