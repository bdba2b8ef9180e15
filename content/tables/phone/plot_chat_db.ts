import { rows } from '@/cfg';
import { talks } from '../../goods/talks';

export default rows(
  'plot_chat_db',
  'common',
  talks.flatMap((talk) => talk.rows),
);
