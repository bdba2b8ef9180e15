import { counter, taken } from '#content/goods/counter';
import { ornamentItems } from '#content/goods/district';
import { rows } from '@/cfg';

export default rows(
  'npc_shop_db',
  'later',
  counter(
    19,
    '小兰的边角料',
    'fountain',
    'xiaolan',
    '都算过了：好看，也回本。',
    ornamentItems.map((item) => taken(item)),
  ),
);
