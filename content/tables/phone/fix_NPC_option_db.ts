import { rows } from '@/cfg';
import { keptNights } from '../../goods/goodNight';
import { talks } from '../../goods/talks';

// When talks in the chat app may begin, and what follows from them.
export default rows(
  'fix_NPC_option_db',
  'common',
  [...talks, ...keptNights].flatMap((talk) => talk.options),
);
