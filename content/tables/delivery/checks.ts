/*
 * Checks that orders name known people, can be delivered in time and pay a usual amount.
 */
import { checks } from '#content/checks';

export default checks({
  delivery_db: {
    startNpcId: 'fix_NPC_feedback_db',
    endNpcId: 'fix_NPC_feedback_db',
    // A cooking time equal to the limit is already too late, while rewards of exactly 10 or 45
    // pass.
    rule: ({ cookMins, timeLimitMins, rewardAmount }) =>
      cookMins >= timeLimitMins ? 'is late before it is cooked' : (rewardAmount < 10 || rewardAmount > 45) && 'pays less or more than orders do',
  },
});
