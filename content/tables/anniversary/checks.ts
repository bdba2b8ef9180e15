/*
 * Declares how the festival's tables hang together: which columns hold ids of other tables, and
 * which items are given out or wanted. Rules look at single rows and yield either false or a
 * phrase that says what is wrong. The rule for the board game also weighs the gifts of a throw
 * against its price, with meanWorth and the values above it.
 */
import { type Content, checks } from '#content/checks';
import { FOUND, onBoard } from '#content/goods/anniversary/chests';
import { priceOf } from '#content/goods/goods';
import type { DropItem } from '@/game/bag/rows';
import { ItemConst as Item, ItemConst } from '@/zvframework/ItemConst';

/** Characters that fit into a bubble over the table. */
const MAX_BUBBLE_LENGTH = 18;
/** 元 for a work ticket. */
const WORK_TICKET_PRICE = 5;
/** 元 for a festival ticket. */
const FESTIVAL_TICKET_VALUE = 5;
/** Highest share of a throw's price that its gifts may be worth on average. */
const MAX_RETURN = 0.6;

/** Returns the average value of a draw in 元. */
function meanWorth(items: readonly DropItem[], content: Content): number {
  const worth = (id: number): number => {
    if (id === ItemConst.ITEM_ID_GOLD) return 1;
    // Ids other than gold and the festival ticket need a row in item_template_db, since their
    // worth is its price.
    return id === ItemConst.ITEM_ID_ANNIVERSARY_GOOD_TICKET ? FESTIVAL_TICKET_VALUE : priceOf(content.row('item_template_db', id)!);
  };
  const weights = items.reduce((sum, [, , , weight]) => sum + weight, 0);
  // The middle of least and most stands for the amount, and the weight for the chance: gold from
  // 12 to 24 as the only entry comes to 18 元.
  return items.reduce((sum, [id, least, most, weight]) => sum + (worth(id) * ((least + most) / 2) * weight) / weights, 0);
}

export default checks({
  inCode: {
    gives: [Item.ITEM_ID_ANNIVERSARY_NPC_BOOK, Item.ITEM_ID_ANNIVERSARY_2024_CLOTHES],
    wants: [
      Item.ITEM_ID_ANNIVERSARY_2024_CLOTHES_FRAGMENT,
      Item.ITEM_ID_ANNIVERSARY_WORK_TICKET,
      Item.ITEM_ID_ANNIVERSARY_GOOD_TICKET,
      Item.ITEM_ID_ANNIVERSARY_2024_TICKET,
      Item.ITEM_ID_SLINGSHOT,
      Item.ITEM_ID_SLINGSHOT_BULLET,
    ],
  },
  anniversary_config_db: { gives: ['garbageItems[]'], parkGarbageReplyTaksId: 'plot_main_task_db' },
  anniversary_normal_task_db: { baseTaskId: 'base_task_db' },
  anniversary_limit_task_db: { id: 'plot_main_task_db' },
  anniversary_item_db: { wants: ['id'] },
  anniversary_dinner_db: { spineId: 'spine_db', rule: ({ word }) => word.length > MAX_BUBBLE_LENGTH && 'is too long for a bubble' },
  millionaire_base_config_db: {
    rule: ({ costTicketNum }, content) => {
      // At 5 tickets a throw costs 25 元, so its gifts may average 15 元. Exactly 60 % still passes.
      const back = (FOUND * meanWorth(onBoard, content)) / (costTicketNum * WORK_TICKET_PRICE);
      return back > MAX_RETURN && `gives back ${Math.round(100 * back)} % of what its tickets cost: nobody would have to work`;
    },
  },
  anniversary_tv_db: {
    // A row without jumpGroup passes; any other must name a group that has at least one line.
    rule: ({ jumpGroup }, { rows }) =>
      jumpGroup !== undefined && !rows('anniversary_tv_db').some(({ group }) => group === jumpGroup) && `goes on with ${jumpGroup}, which is empty`,
  },
  anniversary2024_lottery_round_db: {
    // The prize columns are found by name, reward and then a digit, and the item id is the first
    // element of each.
    gives: (row) => Object.entries(row).flatMap(([column, value]) => (/^reward\d/.test(column) ? [value[0] as number] : [])),
  },
  anniversary2024_base_config_db: { gives: ['specialRewardIds[]'] },
  balloon_type_db: { gives: ['giftItemId'], wants: ['giftItemId'] },
});
