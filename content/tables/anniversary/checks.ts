import { type Content, checks } from '#content/checks';
import { FOUND, onBoard } from '#content/goods/anniversary/chests';
import { priceOf } from '#content/goods/goods';
import type { DropItem } from '@/game/bag/rows';
import { ItemConst } from '@/zvframework/ItemConst';

/** Signs that a bubble over the table holds. */
const BUBBLE = 18;
/** 元 for a work ticket that is bought, and for a festival ticket; and the most that may come back of what a throw costs. */
const [BOUGHT, GOOD_TICKET, BACK] = [5, 5, 0.6];

/** What a draw brings in the mean, 元. */
function meanWorth(items: readonly DropItem[], content: Content): number {
  const worth = (id: number): number => {
    if (id === ItemConst.ITEM_ID_GOLD) return 1;
    return id === ItemConst.ITEM_ID_ANNIVERSARY_GOOD_TICKET ? GOOD_TICKET : priceOf(content.row('item_template_db', id)!);
  };
  const weights = items.reduce((sum, [, , , weight]) => sum + weight, 0);
  return items.reduce((sum, [id, least, most, weight]) => sum + (worth(id) * ((least + most) / 2) * weight) / weights, 0);
}

export default checks({
  anniversary_config_db: { parkGarbageReplyTaksId: 'plot_main_task_db', 'garbageItems[]': 'item_template_db' },
  anniversary_normal_task_db: { baseTaskId: 'base_task_db' },
  anniversary_limit_task_db: { id: 'plot_main_task_db' },
  anniversary_item_db: { id: 'item_template_db' },
  anniversary_dinner_db: { spineId: 'spine_db', rule: ({ word }) => word.length > BUBBLE && 'is too long for a bubble' },
  millionaire_base_config_db: {
    rule: ({ costTicketNum }, content) => {
      const back = (FOUND * meanWorth(onBoard, content)) / (costTicketNum * BOUGHT);
      return back > BACK && `gives back ${Math.round(100 * back)} % of what its tickets cost: nobody would have to work`;
    },
  },
  anniversary_tv_db: {
    rule: ({ jumpGroup }, { rows }) =>
      jumpGroup !== undefined && !rows('anniversary_tv_db').some(({ group }) => group === jumpGroup) && `goes on with ${jumpGroup}, which is empty`,
  },
});
