/*
 * Declares the checks for the tables of the player's own stream: which columns hold ids of other
 * tables, and which texts are too long for their place. A rule yields a message for a row that
 * breaks it, and false otherwise.
 */
import { checks } from '#content/checks';

/** Longest texts in characters. `LINE`: a viewer's line over the street. `BUTTON`: an answer's button. `BUBBLE`: what the player says. */
const [LINE, BUTTON, BUBBLE] = [22, 7, 26];

export default checks({
  outdoor_live_barrage_db: {
    giftId: 'outdoor_live_gift_db',
    nextId: 'outdoor_live_barrage_db',
    'optionIds[]': 'outdoor_live_barrage_reply_db',
    'replyGarrageIds[]': 'outdoor_live_barrage_db',
    // 22 characters pass and 23 fail.
    rule: ({ desc }) => desc.length > LINE && 'nobody reads that much in passing',
  },
  outdoor_live_barrage_reply_db: {
    // One text over its limit is enough: 7 on the button and 26 in the bubble still pass.
    rule: ({ shortContent, content }) => (shortContent.length > BUTTON || content.length > BUBBLE) && 'says more than there is room for',
  },
  outdoor_live_bubble_db: { rule: ({ desc }) => desc.length > BUBBLE && 'says more than his bubble holds' },
  outdoor_live_gift_db: { bubbleId: 'outdoor_live_bubble_db' },
  outdoor_live_task_db: { baseTaskId: 'base_task_db' },
  outdoor_live_effect_db: { wants: ['id'] },
  outdoor_live_audience_db: { rule: ({ name }) => [...name].length > 8 && 'his name leaves no room for words' },
  outdoor_live_base_config_db: { gives: ['debutRewards[].0'] },
  outdoor_live_task_reward_db: { gives: ['reward.0'] },
});
