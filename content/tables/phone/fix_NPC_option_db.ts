import { rows } from '@/cfg';
import { keptNights } from '../../goods/goodNight';
import { talks } from '../../goods/talks';

// When talks of the messenger may begin, and what comes of them.
export default rows(
  'fix_NPC_option_db',
  'common',
  [...talks, ...keptNights].flatMap((talk) => talk.options),
);
