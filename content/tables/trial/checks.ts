import { checks } from '#content/checks';

/** Items for which the view of a trial has room. */
const MOST = 2;

export default checks({
  zevedurovadido_time_db: {
    'rewards[].1': 'item_template_db',
    'extraItems[].0': 'item_template_db',
    rule: ({ rewards, extraItems }) => Math.max(rewards.length, extraItems.length) > MOST && 'gives or lends more than there is room for',
  },
});
