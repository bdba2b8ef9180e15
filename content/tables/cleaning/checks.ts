/*
 * Checks the links from points to stages and events, and that cards hold their text: 10 signs for
 * a title, 44 below.
 */
import { checks } from '../../checks';

export default checks({
  inCode: { gives: [10000123] },
  jinren_point_db: { stageId: 'jinren_stage_db', 'eventIds[]': 'jinren_event_db' },
  jinren_event_db: { rule: ({ title, content }) => (title.length > 10 || content.length > 44) && 'does not fit on its card' },
});
