import { cfg } from '@/cfg';
import { PAID_FOR } from '@/cfgIds';
import { Condition } from '@/world/condition/Condition';
import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { drawByWeight, RoundTableProbability, randomOne } from '@/zvframework/tools/random';
import { HOUR } from '@/zvframework/tools/time';
import { PIG_ORDER_STATE, PIG_STAGE, type PigStage } from './codes';
import { doCallPigToEatBreakfast, doCallPigToEatDinner } from './day';
import { getPigMeatQualityScale } from './growth';
import { getFarmLv } from './houses';
import { doDeletePig } from './leaving';
import { callChildrenHome } from './litters';
import { getPigByUid, lively, now, type PigInfo, type PigOrder, pigs, sowOf, yard } from './record';

/** Story tasks: the first brings a neighbour's order for two piglets, the second all other orders. */
const [FIRST_ORDER, ALL_ORDERS] = [19_030_053, 19_030_054] as const;
/** Hours at which the gong calls to a meal. */
const BREAKFAST_UNTIL = 9;
const DINNER = [17, 21] as const;

export const getOrderInfos = (): Record<number, PigOrder> => yard.record.orderInfos;
export const getOrderInfoByUid = (uid: number): PigOrder | undefined => yard.record.orderInfos[uid];
export const getOrderCount = (): number => Object.keys(yard.record.orderInfos).length;

const typeOf = ({ pigId }: PigInfo): number | undefined => cfg.get_pig_anim_db(pigId)?.type;

// ——— offers

const neighbours = (): PigOrder => ({
  uid: 0,
  id: 1,
  state: PIG_ORDER_STATE.wait,
  type: 1,
  stage: PIG_STAGE.child,
  count: 2,
  starIdx: 0,
  starAdd: 0.75,
});

/** Changes the first order so that the present pigs can fill it. Otherwise the player might have to wait days for the next litter. */
function fitToPresentPigs(order: PigOrder): void {
  if (getOrderUsePigs().length === 0) callChildrenHome(order.count);
  const herd = getOrderUsePigs();
  if (checkIsCanFinishOrder(order, herd)) return;
  const others = herd.map((info): PigOrder => ({ ...order, type: typeOf(info) ?? 0, stage: info.stage as PigStage }));
  const likely = others.find((other) => checkIsCanFinishOrder(other, herd)) ?? { ...others[0], count: 1 };
  // Grown pigs are paid by weight already, so they get no bonus.
  Object.assign(order, likely, { starIdx: 0, starAdd: 0 });
}

const isSold = (breed: number): boolean =>
  Object.values(cfg.get_pig_shop_db_map()).some(({ items }) => items.some(([pigId]) => cfg.get_pig_anim_db(pigId)?.type === breed));
const isHome = (breed: number): boolean => pigs().some((info) => info.stage !== PIG_STAGE.dead && typeOf(info) === breed);
/** Whether a sow is pregnant with a pig of this breed. */
const isExpected = (breed: number): boolean =>
  pigs().some(({ birthPigIds = [] }) => birthPigIds.some((pigId) => cfg.get_pig_anim_db(pigId)?.type === breed));

export function tryUpdateOrder(): void {
  const { record, config } = yard;
  // The first buyer comes only once. If the farm has sold pigs, he has been there, even if the player hasn't claimed the reward of this task yet.
  if (!game.mgrPlot.isTaskFinished(ALL_ORDERS) && record.saleVolume === 0) {
    if (!game.mgrPlot.isTaskFinished(FIRST_ORDER)) return;
    fitToPresentPigs((record.orderInfos[0] ??= neighbours()));
    yard.save();
    return;
  }
  // Orders for breeds that aren't on the farm make room for the next order. An accepted order does so only if its place is needed, and if its breed
  // can neither be bought nor is expected in a litter.
  const strange = Object.values(record.orderInfos).filter(({ type }) => !isHome(type));
  const asked = strange.filter(({ state }) => state === PIG_ORDER_STATE.wait);
  const promised = strange.filter(({ state, type }) => state === PIG_ORDER_STATE.doing && !isSold(type) && !isExpected(type));
  const others = getOrderCount() - asked.length;
  const inVain = [...asked, ...promised.slice(0, Math.max(0, others + 1 - config.orderMax))];
  if (getOrderCount() - inVain.length >= config.orderMax || now() <= record.lastGenerateOrderTime + config.orderCd * HOUR) return;
  const row = RoundTableProbability(
    Object.values(cfg.get_pig_order_db_map()).filter(
      ({ id, condition, needTypes }) => needTypes.some(isHome) && Condition.holds(condition, `pig_order_db ${id}`),
    ),
    'weight',
  );
  if (!row) return;
  for (const { uid, state, type } of inVain) {
    delete record.orderInfos[uid];
    if (state === PIG_ORDER_STATE.doing) game.mgrTip.tellInPassing(`等${cfg.get_pig_type_db(type)?.name}的客人不等了`);
  }
  // Buyers prefer pigs that are on the farm.
  const seen = pigs().flatMap((info): [number, number][] => {
    const type = typeOf(info) ?? 0;
    return row.needTypes.includes(type) && row.needStages.includes(info.stage + 1) ? [[type, info.stage + 1]] : [];
  });
  const [type, stage] = randomOne(seen) ?? [randomOne(row.needTypes.filter(isHome))!, randomOne(row.needStages)!];
  const starIdx = drawByWeight(row.starAdd.map(([, weight], i) => [i, weight]))!;
  const uid = ++record.orderUid;
  record.orderInfos[uid] = {
    uid,
    id: row.id,
    state: PIG_ORDER_STATE.wait,
    type,
    stage: (stage - 1) as PigStage,
    count: randomOne(row.stageToCount[row.needStages.indexOf(stage)]!)!,
    starIdx,
    starAdd: row.starAdd[starIdx]![0],
  };
  record.lastGenerateOrderTime = now();
  yard.save();
}

export function acceptOrder(uid: number): void {
  const order = getOrderInfoByUid(uid);
  if (!order) return;
  order.state = PIG_ORDER_STATE.doing;
  yard.save();
}

// ——— filling an order

export const getFemalePigByTypeId = (type: number): number => sowOf(type) ?? 0;
/** Price in 元: for a 斤 of a grown pig, or for a whole young one. */
export function getOrderPrice(uid: number): number {
  const order = getOrderInfoByUid(uid);
  const row = order && cfg.get_pig_anim_db(getFemalePigByTypeId(order.type));
  return order && row ? Math.round((row.stagePrice[order.stage] ?? 0) * (1 + order.starAdd) * 10) / 10 : 0;
}
/** Pigs for sale, the oldest residents first: neither the first sow nor pregnant ones. */
export const getOrderUsePigs = (): PigInfo[] => lively().filter(({ uid }) => uid !== yard.record.initPigUid);

export const fits = ({ type, stage }: PigOrder, info: PigInfo): boolean => typeOf(info) === type && info.stage === stage;
const enough = (order: PigOrder, list: readonly PigInfo[], count: number): boolean => list.filter((info) => fits(order, info)).length >= count;
export const checkIsCanFinishOrder = (order: PigOrder, list: readonly PigInfo[]): boolean => enough(order, list, order.count);
/** Whether there are enough pigs for this order and for all accepted ones. */
export function checkIsCanFinishOrderWithAll(order: PigOrder, list: readonly PigInfo[]): boolean {
  const promised = Object.values(getOrderInfos()).filter(
    ({ state, type, stage }) => state === PIG_ORDER_STATE.doing && type === order.type && stage === order.stage,
  );
  return enough(
    order,
    list,
    promised.reduce((sum, { count }) => sum + count, order.count),
  );
}

export function doFinishOrder(uid: number, pigUids: readonly number[]): { bSuc: boolean; allPrice: number; allWeight: number } {
  const result = { bSuc: false, allPrice: 0, allWeight: 0 };
  const order = getOrderInfoByUid(uid);
  if (order?.state !== PIG_ORDER_STATE.doing) return result;
  result.bSuc = true;
  const price = getOrderPrice(uid);
  for (const pigUid of pigUids) {
    const info = getPigByUid(pigUid);
    if (!info) continue;
    result.allWeight += info.weight;
    result.allPrice += price * getPigMeatQualityScale(pigUid) * (order.stage >= PIG_STAGE.adult ? info.weight : 1);
    doDeletePig(pigUid);
  }
  delete yard.record.orderInfos[uid];
  result.allPrice = Math.round(result.allPrice);
  game.mgrBag.addItemAmount(ItemConst.ITEM_ID_GOLD, result.allPrice, PAID_FOR.pigs);
  yard.record.saleVolume += result.allPrice;
  yard.save();
  game.mgrTask.commitData('MSG_PIG_FINISH_ORDER', 1);
  for (let level = 2; level <= getFarmLv(); level++) game.mgrTask.commitData('MSG_PIG_FARM_LV', 1, String(level));
  return result;
}

// ——— gong

/** Calls the pigs to a meal at the right hours, or else to the player. */
export function doRoleClickAggregate(): void {
  const hour = game.mgrGameTimer.getHour();
  const { todayOutDoorState, todayBackHomeState } = yard.record;
  if (todayOutDoorState === 0 && hour <= BREAKFAST_UNTIL) {
    doCallPigToEatBreakfast();
    game.mgrTip.showMsgTip('都来吃早饭');
  } else if (todayBackHomeState === 0 && hour >= DINNER[0] && hour <= DINNER[1]) {
    doCallPigToEatDinner();
    game.mgrTip.showMsgTip('晚饭开饭了');
  } else MsgHandler.sendMsg('MSG_PIG_AGGREGATE');
}
