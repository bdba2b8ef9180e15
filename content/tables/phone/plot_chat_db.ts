/*
 * Gathers the messages of all talks and kept nights into plot_chat_db.
 */
import { rows } from '@/cfg';
import { keptNights } from '../../goods/goodNight';
import { talks } from '../../goods/talks';

export default rows(
  'plot_chat_db',
  'common',
  [...talks, ...keptNights].flatMap((talk) => talk.rows),
);
