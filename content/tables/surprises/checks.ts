/*
 * Names the item ids these two tables hand out; for events they are dug out of effect strings, so
 * "addItem:9007" yields 9007.
 */
import { checks } from '#content/checks';

export default checks({
  inertial_click_reward_pool: { gives: ['itemId'] },
  special_event_db: { gives: (row) => Array.from(JSON.stringify(row).matchAll(/addItem:(\d+)/g), ([, id]) => Number(id)) },
});
