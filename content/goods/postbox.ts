import type { PostboxConfigRow } from '@/game/post/rows';
import { ItemConst as Item } from '@/zvframework/ItemConst';

const [GOLD, VOUCHER] = [2, 10000411];
/** Drop pool for the wishes of a help group. The gifts come down in the basket of the postbox. */
export const HELPED = 730_000_001;

/** Returns the settings of the postbox, with the limits for a day. The lives differ only in the condition that opens it. */
export const postbox = (unlockCondition: string): PostboxConfigRow => ({
  id: 1,
  unlockCondition,
  newPostLimit: 30,
  lookedPostLimit: 30,
  starPostLimit: 10,
  sendCost: [[Item.ITEM_ID_POST_ENVELOPE, 1]],
  dailySendCount: 5,
  // Twice as many letters in the summer holidays
  doubleTimeStart: [2027, 7, 10, 0],
  doubleTimeEnd: [2027, 8, 31, 0],
  limitDailyAdSendCount: 3,
  limitDailySendCount: 60,
  recordAccountLimit: 20,
  createGuildCostItems: [
    [VOUCHER, 1],
    [GOLD, 500],
  ],
  wishDropId: HELPED,
  compensateItems: [[Item.ITEM_ID_POST_ENVELOPE, 5]],
});
