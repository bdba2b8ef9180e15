import { kindsOf, sellers } from '#content/goods/secondhand';
import { rows } from '@/cfg';

export default rows(
  'second_hand_npc_db',
  'later',
  sellers.map((seller) => ({ id: seller.id, itemIdPool: kindsOf(seller), initWards: [...seller.greets], spineId: seller.figure })),
);
