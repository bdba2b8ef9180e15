import { rows } from '@/cfg';

// Lessons begin before 18:00, so that even the last one ends before the night.
export default rows('learn_config_db', 'common', [
  { id: 1, openEndTime: 18, speedLowRange: [0, 15], speedMiddleRange: [16, 30], speedHighRange: [31, 50] },
]);
