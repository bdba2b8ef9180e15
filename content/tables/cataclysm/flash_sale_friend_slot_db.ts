import { rows } from '@/cfg';

export default rows('flash_sale_friend_slot_db', 'slot1', [
  { id: 1, cost: 0, bAd: false, bUnlock: true },
  { id: 2, cost: 200, bAd: true, bUnlock: false },
  { id: 3, cost: 500, bAd: true, bUnlock: false },
  { id: 4, cost: 1000, bAd: true, bUnlock: false },
]);
