/*
 * Declares which columns of the job tables hold ids of other tables.
 */
import { checks } from '#content/checks';

export default checks({
  job_db: { jobId: 'job_base_info_db' },
  job_base_info_db: { testItemStatisId: 'item_reason_db' },
  odd_job_db: {
    id: 'job_base_info_db',
    'overStoryIds[]': 'story_db',
    'guests[].storyId': 'story_db',
    'guests[].good': 'story_db',
    // Each half of a guest's order must occur in the conversation of his story; a guest without an
    // order passes, and the first offender is named.
    rule: ({ guests }, { row }) => {
      const forgets = guests.find(({ storyId, order }) => order?.halves.some((half) => !row('story_db', storyId)?.conversation?.includes(half)));
      return forgets && `${forgets.who} orders something else than he comes for`;
    },
  },
});
