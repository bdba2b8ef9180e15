/*
 * Lists four friend slots: the first is free and open, the others double from 120 to 480.
 */
import { rows } from '@/cfg';

export default rows('flash_sale_friend_slot_db', 'slot1', [
  { id: 1, cost: 0, bAd: false, bUnlock: true },
  { id: 2, cost: 120, bAd: true, bUnlock: false },
  { id: 3, cost: 240, bAd: true, bUnlock: false },
  { id: 4, cost: 480, bAd: true, bUnlock: false },
]);
