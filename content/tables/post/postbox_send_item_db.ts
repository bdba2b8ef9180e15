import { townWrites } from '#content/town/letters';
import { rows } from '@/cfg';
import type { PostboxSendItemRow } from '@/game/post/rows';
import { ItemConst as Item } from '@/zvframework/ItemConst';

const always = [0, 1, 2, 3, 4, 5, 6];
const daily = (id: number, itemId: number, count: number, canUseDaysInWeek = always): PostboxSendItemRow => ({
  id,
  itemId,
  type: 1,
  count,
  canUseDaysInWeek,
});
const special = (id: number, itemId: number, count: number, day: number): PostboxSendItemRow => ({ ...daily(id, itemId, count, [day]), bSpecial: 1 });

// All pieces of one item cost at most 15 元 together: a day's letters are a friendly word, and no income.
export default rows('postbox_send_item_db', 'common', [
  // 肉包, 烤红薯, 煮玉米, 棒棒糖, 糖葫芦, 花生米: on every day
  daily(1, 104001002, 5),
  daily(2, 104001008, 4),
  daily(3, 104001009, 5),
  daily(4, 104001303, 5),
  daily(5, 104001203, 3),
  daily(6, 104001304, 3),
  // 馒头 on every day, and 茶叶蛋, 爆米花, 葱油饼, 骰子 on some days
  daily(7, 104001001, 8),
  daily(8, 104001010, 5, [1, 3, 5]),
  daily(9, 104001202, 5, [2, 4, 6]),
  daily(10, 104001011, 4, [0, 2, 4]),
  daily(11, 104002112, 2, [1, 3, 6]),
  // One special item for each day of the week, from Sunday on: 向日葵, 旧小说, 溜溜球, 菜谱, 小飞盘, 玫瑰, 小蛋糕
  special(21, 104002002, 1, 0),
  special(22, 104002401, 1, 1),
  special(23, 104002101, 1, 2),
  special(24, 104002402, 1, 3),
  special(25, 104002108, 1, 4),
  special(26, 104002001, 1, 5),
  special(27, 104001307, 1, 6),
  // An envelope for the answer. Only neighbours put one into their letters.
  daily(townWrites.envelopeId, Item.ITEM_ID_POST_ENVELOPE, 5, []),
]);
