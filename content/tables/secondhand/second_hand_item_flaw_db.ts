import { secondHandFlaws } from '#content/goods/secondhand';
import { rows } from '@/cfg';

export default rows(
  'second_hand_item_flaw_db',
  'screens',
  secondHandFlaws.map(({ flaw, kind, ...row }) => row),
);
