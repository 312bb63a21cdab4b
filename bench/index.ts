import { atMost, report } from './figures';
import { timelineCold, timelineNewPostMs } from './timeline';

const run = async () => {
  report({
    'timeline-new-post-ms': atMost(1, await timelineNewPostMs()),
    'timeline-cold': await timelineCold(),
  });
};

run().catch(error => {
  // Ends the process with a failure, which a mere message would not.
  setTimeout(() => {
    throw error;
  });
});
