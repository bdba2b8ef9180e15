/*
 * Defines the temporary and lasting bonuses of the game as percentages on one kind of work,
 * movement or yield. Rows go through `buff`, which also writes the text with the percentage. `day`
 * and `worn` build on it for bonuses that last one day and for those of clothes. Several rows may
 * share a type, as the many speed bonuses do, so only the id tells them apart.
 */
import { ADVISED, PUMPED } from '#content/goods/keepsakes';
import { rows } from '@/cfg';
import type { BuffRow } from '@/game/buffs/rows';
import { FED_WELL } from '@/game/home/supperAsked';
import { E_BUFF_TYPE as Buff, type BuffType } from '@/zvframework/E_BUFF_TYPE';

/**
 * Appends the percentage to `what` in green: 10 becomes `+10%`, while -30 brings its own minus
 * sign. The text comes from the same number as the `percent` field, so the two can't differ.
 * `more` is spread last and would therefore win over any field set here.
 */
const buff = (
  id: number,
  type: BuffType,
  name: string,
  icon: string,
  percent: number,
  duration: number,
  what: string,
  more?: Partial<BuffRow>,
): BuffRow => ({
  id,
  type,
  name,
  icon: `icon/${icon}`,
  percent,
  duration,
  desc: `${what}<color=#2f7d28>${percent > 0 ? '+' : ''}${percent}%</color>`,
  ...more,
});

/** A buff of one day, mostly for one kind of work: a gift of the sign-in calendar, of fates and of friends. */
const day = (type: BuffType, name: string, icon: string, what: string, percent = 5) =>
  buff(704002100 + type, type, name, icon, percent, 0, what, { dayDuration: 1 });
/**
 * Has a `duration` of 0 like the bonuses of one day, but sets `bPersist` where those set
 * `dayDuration`. The ids are given by hand because they start at 704002201, close behind the block
 * of `day`, which adds the type number to 704002100. A type numbered 101 in `day` would get the id
 * of the first garment.
 */
const worn = (id: number, type: BuffType, name: string, icon: string, percent: number, what: string) =>
  buff(id, type, name, icon, percent, 0, what, { bPersist: true });

/**
 * Ids must be unique. `day` derives its id from the type, so a second `day` row for the same type
 * would repeat the id; give such a bonus its own id through `buff`, as the rows for food and
 * videos do. A negative percentage can still be a gift: -30 lowers the tickets that festival
 * snacks cost, and -10 shortens the time that crops need. Where `day` gets no percentage, as for
 * `INCOME_ALL`, it is 5. `FED_WELL`, `PUMPED` and `ADVISED` are imported ids, shared with the code
 * that defines them.
 */
export default rows('buff_db', 'common', [
  // Gifts of the cats.
  buff(3, Buff.GLOBAL_SPEED_BUFF, '猫步', 'paw-prints', 10, 12, '走路更快，也更轻'),
  buff(6, Buff.INCOME_ALL, '招财爪', 'cat', 5, 12, '今天干活的工钱'),

  // Food and drink.
  buff(704002001, Buff.GLOBAL_SPEED_BUFF, '咖啡提神', 'hot-beverage', 10, 2, '脚步'),
  buff(704002002, Buff.GLOBAL_SPEED_BUFF, '姜汤暖身', 'teapot', 10, 3, '脚步'),
  buff(FED_WELL, Buff.GLOBAL_SPEED_BUFF, '吃过大鱼', 'fish', 12, 0, '脚步', { dayDuration: 2 }),

  // From neighbours whom the player has helped out.
  buff(PUMPED, Buff.GLOBAL_SPEED_BUFF, '气打足了', 'bicycle', 12, 0, '走路和骑车的速度', { dayDuration: 1 }),
  buff(ADVISED, Buff.INCOME_ALL, '算盘响过', 'abacus', 10, 0, '今天干活的工钱', { dayDuration: 1 }),

  // For watching a video.
  buff(704002011, Buff.GLOBAL_SPEED_BUFF, '风风火火', 'running-shoe', 25, 3, '走路和骑车的速度'),
  buff(704002012, Buff.DELIVERY_BUFF, '骑手加速', 'motor-scooter', 20, 3, '送餐时的速度'),
  buff(704002013, Buff.UMBRELLA_BUFF, '撑伞快走', 'umbrella', 10, 6, '撑着伞走路的速度'),

  // Umbrellas that friends lend.
  buff(704002021, Buff.TINGER_UMBRELLA_BUFF, '婷儿的伞', 'umbrella-with-rain-drops', 10, 12, '两个人走，速度'),
  buff(704002022, Buff.GUYUYAN_UMBRELLA_BUFF, '雨烟的伞', 'umbrella-with-rain-drops', 10, 12, '她说不用还，速度'),

  day(Buff.GLOBAL_SPEED_BUFF, '脚下生风', 'running-shoe', '走路的速度', 6),
  day(Buff.INCOME_ALL, '财神路过', 'money-bag', '今天干活的工钱'),
  day(Buff.INCOME_MOVE_BRICK, '手上有劲', 'brick', '搬砖的工钱', 8),
  day(Buff.INCOME_DIVERSION, '眼疾手快', 'package', '分拣和驿站的工钱', 8),
  day(Buff.INCOME_DELIVERY, '一路绿灯', 'delivery-truck', '外卖的报酬', 8),
  day(Buff.INCOME_STALL, '摊前有人', 'convenience-store', '摆摊的收入', 8),
  day(Buff.INCOME_HOUSE_MOVEING, '腰杆硬', 'couch-and-lamp', '搬家的工钱', 8),
  day(Buff.INCOME_SECURITY_GUARD, '火眼金睛', 'police-officer', '门岗追回的罚款', 8),
  day(Buff.INCOME_GARBAGE, '柴叔的秤', 'balance-scale', '废品卖的钱', 10),
  day(Buff.INCOME_SECOND_HAND, '旧物有缘', 'hammer-and-wrench', '二手货的卖价', 8),
  day(Buff.INCOME_FISH, '鱼贩子朋友', 'fish', '海鲜市场的卖价', 8),
  day(Buff.INCOME_CARDS, '棋逢对手', 'chess-pawn', '下棋赢来的钱', 10),
  day(Buff.ANNIVERSARY_DISCOUNT, '蜜姨手滑', 'watermelon', '永兴节小吃要的打工券', -30),
  day(Buff.INCOME_SUBWAY, '好眼力', 'metro', '安检的工钱', 8),
  day(Buff.INCOME_MATERIAL, '车间红人', 'factory', '三个车间的工钱', 8),
  day(Buff.INCOME_BREAKFAST, '早起的人', 'dumpling', '早餐摊的收入', 8),
  day(Buff.INCOME_DIDI, '五星司机', 'taxi', '小滴订单的收入', 8),
  day(Buff.INCOME_PRODUCER, '灵感来了', 'video-game', '做游戏的收入', 8),
  day(Buff.PEACH_GARDEN_WEIGHT, '石头沉得住气', 'rock', '桃源矿石的重量', 10),
  day(Buff.BUSINESSMAN, '会做买卖', 'coin', '废品、旧货、宝物的卖价'),
  day(Buff.RICH_FRUITS, '果子压枝', 'tangerine', '收成的果子', 10),
  day(Buff.COW_AND_SHEEP_FRIENDLY, '牛羊亲近', 'cow', '一次挤的奶', 10),
  day(Buff.FINANCIAL_ASSISTANT, '秦柜员的建议', 'bank', '活期存款的利息', 10),
  day(Buff.NEW_AREA_ASSISTANT, '新区热闹', 'department-store', '新区店铺的收入', 8),
  day(Buff.LOVE_EAT_FISH, '鱼都认识你', 'fishing-pole', '钓上来的鱼', 10),
  day(Buff.PET_FRIENDLY, '猫狗亲近', 'dog', '宠物长的经验', 10),
  day(Buff.VEHICLE_COMPANION, '坐骑听话', 'bicycle', '骑车的速度', 8),
  day(Buff.CAR_COMPANION, '车况良好', 'automobile', '汽车的最高速度', 8),
  day(Buff.FARM_SPEED, '好雨知时', 'cloud-with-rain', '庄稼生长的时间', -10),
  day(Buff.FARM_PRODUCTION, '谷技术员点头', 'sheaf-of-rice', '一次的收成', 10),
  day(Buff.RESIDENT_ENTRUST, '热心人', 'handshake', '委托的报酬', 10),

  // Clothes, as long as they are worn.
  worn(704002201, Buff.GLOBAL_SPEED_BUFF, '轻装', 'running-shoe', 4, '走路的速度'),
  worn(704002202, Buff.INCOME_ALL, '体面', 'necktie', 2, '挣的钱'),
  worn(704002203, Buff.BUSINESSMAN, '有底气', 'coat', 2, '废品、旧货、宝物的卖价'),
  worn(704002204, Buff.RESIDENT_ENTRUST, '喜气', 'red-paper-lantern', 4, '委托的报酬'),
  worn(704002205, Buff.INCOME_MOVE_BRICK, '口袋多', 'brick', 10, '搬砖的工钱'),
]);
