/*
 * Gives a verdict for each score range; the check won't notice gaps between rows.
 */
import { rows } from '@/cfg';

export default rows('nerve_test_score_db', 'screens', [
  { id: 1, minScore: 0, maxScore: 39, content: '笔在抖，桌子也跟着抖。先喝碗热汤，下回再来。' },
  { id: 2, minScore: 40, maxScore: 74, content: '胆子不大不小，正好够站一班岗。' },
  { id: 3, minScore: 75, maxScore: 100, content: '胆子够了。剩下的，是别吓着别人。' },
]);
