/*
 * Flattens the rows of each coach talk into one plot_chat_db list.
 */
import { coachTalks } from '#content/goods/driving/coach';
import { rows } from '@/cfg';

export default rows(
  'plot_chat_db',
  'common',
  coachTalks.flatMap((talk) => talk.rows),
);
