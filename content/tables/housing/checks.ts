/*
 * Names the housing items that code gives out, and adds two row rules. A rule yields its message
 * when a row breaks it, and false when the row is fine.
 */
import { checks } from '#content/checks';
import { ItemConst as Item } from '@/zvframework/ItemConst';

export default checks({
  inCode: {
    gives: [
      Item.ITEM_ID_HOUSE_TYPE1_CARD,
      Item.ITEM_ID_HOUSE_TYPE2_CARD,
      Item.ITEM_ID_HOUSE_TYPE3_CARD,
      Item.ITEM_ID_RECENT_FIVE_DAY_BILL,
      Item.ITEM_ID_RECENT_TEN_DAY_BILL,
    ],
  },
  house_type_db: {
    // Equal sums pass. The small house comes to 18,000 + 2000 * 24 = 66,000 against 60,000, and
    // the villa, with no instalments, to exactly its price of 680,000.
    rule: ({ totalPrice, downPayments, periodPrice, totalPeriod }) =>
      downPayments + periodPrice * totalPeriod < totalPrice && 'costs less in instalments than at once',
  },
  house_buy_lottery_batch_db: { rule: ({ numRange: [low, high] }) => low > high && 'has no number in the drum' },
});
