/*
 * Declares what the tables of the street stall and its online shop must keep. The rules look
 * beyond their own row: customers are compared with their bargaining lines, and the range of
 * online prices with the bands of opinions.
 */
import { checks } from '#content/checks';
import { TYPE_BARGAIN_DIALOGUE } from '@/game/streetstall/bargaining';
import { ItemConst as Item } from '@/zvframework/ItemConst';

/** Least number of customers: more than can be in the street at once. */
const SHOPPERS = 12;

export default checks({
  inCode: { wants: [Item.ITEM_ID_STALL_ONLINE_RENT, Item.ITEM_ID_STALL_ONLINE_RENT_1] },
  stall_customer_db: {
    id: 'spine_db',
    'favoriteItemIds[]': 'stall_item_db',
    'raisePricesInfo[].0': 'stall_item_db',
    'detainmentInfo[].0': 'stall_item_db',
    // Every customer of titleLevel 1 is counted across the whole table, so one removed customer
    // can make all of them fail.
    rule: ({ id, titleLevel }, content) => {
      const all = content.rows('stall_customer_db');
      if (titleLevel === 1 && all.filter((one) => one.titleLevel === 1).length < SHOPPERS) return `at least ${SHOPPERS} for a beginner`;
      const bids = content.rows('bargain_dialogue_db').filter((row) => row.spineId === id && row.type === TYPE_BARGAIN_DIALOGUE.CUSTOMER_ADD_PRICE);
      // Each of the rounds 1 to 3 needs at least one line with %p, the place for the offered
      // price.
      const silent = [1, 2, 3].find((round) => !bids.some((row) => row.round === round && row.dialogue.includes('%p')));
      return silent !== undefined && `names no price in round ${silent}`;
    },
  },
  bargain_dialogue_db: { spineId: 'stall_customer_db' },
  stall_base_config_db: {
    gives: ['giveItemIds[]'],
    'giveItemIds[]': 'stall_item_db',
    rule: ({ stallOnlinePriceParam: [, least, most] }, content) => {
      const bands = content.rows('stall_online_sell_level_db');
      // Tries each whole percent, both ends included: [5, -20, 5] means 80 to 105, so a gap
      // between two bands is found even if it is 1 % wide.
      for (let percent = 100 + least; percent <= 100 + most; percent++)
        if (!bands.some(({ min, max }) => min <= percent && percent <= max)) return `nobody has an opinion about ${percent} % of the price`;
    },
  },
});
