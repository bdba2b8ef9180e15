/*
 * Makes sure that a takeaway shop has something to offer and that a dish has a proper price. A
 * rule returns a complaint for a bad row and false for a good one.
 */
import { checks } from '#content/checks';

export default checks({
  meituan_shop_db: {
    adEventId: 'ad_event_db',
    // Type 1 is judged by its video alone and never reaches the search for a menu.
    rule: ({ id, type, adEventId }, content) => {
      if (type === 1) return !adEventId && 'gives first aid for nothing: name its video in adEventId';
      return !content.rows('meituan_shop_menu_db').some(({ shopId }) => shopId === id) && 'has nothing to eat';
    },
  },
  meituan_shop_menu_db: {
    shopId: 'meituan_shop_db',
    rule: ({ price }) => (price < 1 || price % 1 !== 0) && 'costs no whole 元: the app rounds down, and that would make it free',
  },
});
