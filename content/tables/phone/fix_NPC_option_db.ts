import { rows } from '@/cfg';
import { talks } from '../../goods/talks';

// When talks of the messenger may begin, and what comes of them.
export default rows(
  'fix_NPC_option_db',
  'common',
  talks.flatMap((talk) => talk.options),
);
