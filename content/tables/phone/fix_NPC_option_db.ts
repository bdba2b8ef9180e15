import { rows } from '@/cfg';
import { keptNights } from '../../goods/goodNight';
import { talks } from '../../goods/talks';

// Options that begin the talks in the chat app, with their conditions and effects.
export default rows(
  'fix_NPC_option_db',
  'common',
  [...talks, ...keptNights].flatMap((talk) => talk.options),
);
