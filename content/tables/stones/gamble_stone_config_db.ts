/*
 * Keeps the settings for raw stones in a single row. The ids for cracks and cotton come from the
 * shared stone data, so they can't drift from the ids used there.
 */
import { COTTON, CRACK } from '#content/goods/stones';
import { rows } from '@/cfg';

export default rows('gamble_stone_config_db', 'common', [
  {
    id: 1,
    stoneShopAmount: 6,
    crackDefectId: CRACK,
    cottonEffectId: COTTON,
    auctionStoneAmountRange: [4, 6],
    auctionNpcAmountRange: [5, 7],
    auctionWaitTime: 10,
    maxPatience: 100,
    patienceEffect: [30, 60, 90],
  },
]);
