import { shoppers } from '#content/goods/shoppers';
import { rows } from '@/cfg';
import type { StallItemRow } from '@/game/onlineShop/rows';
import type { StallCustomerRow } from '@/game/streetstall/rows';
import goods from '../onlineShop/stall_item_db';

/** Factors for a customer's favourite goods: of the chance to raise an offer, and of the chance to be called back. */
const RAISE_FACTOR = 2.4;
const STAY_FACTOR = 1.5;
/** `baseWeight` of ordinary and of rich customers. One customer in eight is rich. */
const [USUAL, RICH] = [10, 7];
const idOf = (name: string): number => {
  const item = (goods.rows as StallItemRow[]).find((one) => one.name === name);
  if (!item) throw new Error(`somebody in the street likes ${name}, and nobody sells it`);
  return item.id;
};

export default rows(
  'stall_customer_db',
  'later',
  shoppers.map(({ id, likes, habit, traits }): StallCustomerRow => {
    const ids = likes.map(idOf);
    return {
      id,
      baseWeight: traits.bRich ? RICH : USUAL,
      addWeight: 5,
      titleLevel: 1,
      favoriteItemIds: ids,
      raisePricesInfo: ids.map((one) => [one, RAISE_FACTOR]),
      detainmentInfo: ids.map((one) => [one, STAY_FACTOR]),
      habit,
      ...traits,
    };
  }),
);
