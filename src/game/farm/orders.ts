/*
 * Keeps one order per row of `farm_order_db` in `farm.record.orderInfo` and switches each between
 * open and paused by the days since its `stateStartDay`. `refreshOrderInfo` fills in missing
 * orders and moves the others on; delivery and exchange then work on the stored entries. The base
 * price is fixed when an order is made, while the factors of news and market are applied at
 * payment, so the same order may pay differently from day to day.
 */
import { cfg } from '@/cfg';
import { PAID_FOR } from '@/cfgIds';
import { Condition } from '@/world/condition/Condition';
import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { random, randomGotArrayDatas, randomOne } from '@/zvframework/tools/random';
import { order_state } from './codes';
import { isHaveGreeenhouseOpen } from './greenhouses';
import { isSeasonOn } from './growth';
import { addExp, tryUpgrade } from './level';
import { raisedAtMarket } from './market';
import { getCurNewsInfo } from './news';
import { type FarmOrder, farm } from './record';
import { getSeedIdByRipeItemId } from './store';

const { haveOrder, noOrder } = order_state;
const today = (): number => game.mgrGameTimer.getCurDayIndex();

export const getOrderIds = (): number[] => Object.values(cfg.get_farm_order_db_map()).map(({ id }) => id);
export const getOrderInfo = (orderId: number): FarmOrder | undefined => farm.record.orderInfo[orderId];
export const randomGetNpcId = (): number => randomOne(Object.values(cfg.get_farm_npc_db_map()))?.id ?? 0;
/** 元 for an order, with the factor of the current farm news. */
export const calcRealPrice = (normalPrice: number): number => Math.round(normalPrice * (getCurNewsInfo()?.priceRatio ?? 1) * 10) / 10;

/**
 * Updates the orders of all customers: each stays open for some days, then the customer pauses for some. Needn't save, because it runs at each start.
 */
export function refreshOrderInfo(): void {
  const { orderInfo, levelInfo } = farm.record;
  // `Object.keys` gives a fixed list of strings, so entries can be deleted inside the loop, and
  // the id must become a number again.
  for (const id of Object.keys(orderInfo)) if (!cfg.get_farm_order_db(id)) delete orderInfo[Number(id)];
  for (const { id, unlockLevel, orderCd, orderDuration } of Object.values(cfg.get_farm_order_db_map())) {
    orderInfo[id] ??= generateOrderInfo(id);
    const order = orderInfo[id];
    // At most one change per call: an order opened on day 10 with a duration of 3 closes at the
    // first call from day 13 on, and the pause counts from that call.
    const days = today() - order.stateStartDay;
    // Only the state changes here, so the pause still counts from the day the entry was made. Made
    // on day 5 with an `orderCd` of 2, it can open from day 7 if the level is reached by then.
    if (levelInfo.level < unlockLevel) order.orderState = noOrder;
    else if (order.orderState === noOrder && days >= orderCd) orderInfo[id] = generateOrderInfo(id);
    else if (order.orderState === haveOrder && days >= orderDuration) close(order);
  }
}
/**
 * The pause starts today, whether the order ran out or was delivered.
 */
function close(order: FarmOrder): void {
  order.orderState = noOrder;
  order.stateStartDay = today();
}

/**
 * Only builds the order; the callers store it. The id needs a row, or reading `row.Condition`
 * throws.
 */
export function generateOrderInfo(orderId: number): FarmOrder {
  const row = cfg.get_farm_order_db(orderId)!;
  const bMore = row.Condition !== undefined && Condition.holds(row.Condition, `farm order ${orderId}`);
  const wanted = [...row.orderItemIds, ...(bMore ? (row.conditionItemIds ?? []) : [])];
  // Only crops that can still grow tomorrow are ordered, because none ripens today.
  const grown = isHaveGreeenhouseOpen() ? wanted : wanted.filter((itemId) => isSeasonOn(getSeedIdByRipeItemId(itemId), today() + 1));
  const needItems = randomGotArrayDatas(grown, row.orderItemTypeNum).map((itemId) => ({ itemId, amount: random(...row.orderItemNum) }));
  // Two crops at 3 元 and four at 5 元 give 26; a crop without a row adds nothing.
  const normalPrice = needItems.reduce((sum, { itemId, amount }) => sum + (cfg.get_farm_ripe_item_db(itemId)?.price ?? 0) * amount, 0);
  return { needItems, addExp: row.finishAddExp, stateStartDay: today(), orderState: haveOrder, normalPrice, npcId: randomGetNpcId() };
}

/** 元 that an order pays this player. */
export const payOf = ({ normalPrice }: FarmOrder): number => raisedAtMarket(calcRealPrice(normalPrice));
/**
 * Nothing is taken or changed until the order is found open and the bag holds enough of each
 * wanted crop.
 */
export function finishOrder(orderId: number): boolean {
  const order = getOrderInfo(orderId);
  if (order?.orderState !== haveOrder) return false;
  const { mgrBag, mgrGameVip } = game;
  if (order.needItems.some(({ itemId, amount }) => mgrBag.getItemAmount(itemId) < amount)) return game.mgrTip.refuse('货物数量不足!');
  // The order is closed before it is paid, so that it can't be delivered twice.
  close(order);
  for (const { itemId, amount } of order.needItems) mgrBag.addItemAmount(itemId, -amount, '');
  // This sum has the news factor but not the market's raise, which `payOf` adds for the gold
  // below.
  mgrGameVip.settlement('SALE_GOODS', calcRealPrice(order.normalPrice));
  mgrBag.addItemAmount(ItemConst.ITEM_ID_GOLD, payOf(order), PAID_FOR.farm);
  addExp(order.addExp);
  tryUpgrade(true);
  game.mgrTask.commitData('MSG_FINISH_FARM_ORDER', 1);
  game.mgrSdk.statisCommonEvent(76_410, String(orderId));
  game.mgrFarm.saveRecord();
  return true;
}

// ——— replacing an order

export const getOrderRefrshCount = (): number => farm.record.orderRefrshCount ?? 0;
/**
 * Also takes a negative count, and saves the record at once.
 */
export function addRefreshCount(count: number): void {
  farm.record.orderRefrshCount = getOrderRefrshCount() + count;
  game.mgrFarm.saveRecord();
}
export function tryRefreshOrderInfo(orderId: number): void {
  const row = cfg.get_farm_order_db(orderId);
  if (!row) return;
  if (farm.record.levelInfo.level < row.unlockLevel) {
    game.mgrTip.showMsgTip(`农场${row.unlockLevel}级才有这位客人!`);
    return;
  }
  if (getOrderRefrshCount() <= 0) return;
  // Stored first, so that the save in `addRefreshCount` covers the new order too. A paused
  // customer's entry is replaced as well and is open again at once.
  farm.record.orderInfo[orderId] = generateOrderInfo(orderId);
  addRefreshCount(-1);
  MsgHandler.sendMsg('MSG_FARM_ORDER_REFRESH', orderId);
}
