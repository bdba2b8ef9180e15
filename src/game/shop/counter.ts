import { cfg, rowsBy } from '@/cfg';
import { ITEM_REASON_DB_ID } from '@/cfgIds';
import { E_PLAYER_STATE } from '@/zvframework/Const';
import { game } from '@/zvframework/game';
import { SOUND } from '@/zvframework/sounds';
import { formatMoney, getNumberStr } from '@/zvframework/tools/texts';
import type { NpcShopRow } from './rows';

/** Handing it over takes no longer, whatever it is. */
const WRAPPING_MINUTES = 2;
/** Game days that food from a counter is good in a bag. */
const FOOD_KEEPS = 2;

/** What stands on a counter today. */
export const goodsOf = rowsBy('npc_shop_db', ({ type }) => type);

const gainsOf = ({ feelNum = 0, fullNum = 0, healthNum = 0 }: NpcShopRow): number[] => [feelNum, fullNum, healthNum];
export const isForNow = (good: NpcShopRow): boolean => gainsOf(good).some(Boolean);
export const isForBag = ({ itemId }: NpcShopRow): boolean => itemId !== undefined;

/** Whether it fills a stomach here and now. */
export const isMeal = (good: NpcShopRow): boolean => gainsOf(good)[1]! > 0;
const MOST = 100;
/** Whether a meal would only fill a stomach that is full. */
export function isTooMuch(good: NpcShopRow): boolean {
  const [feel = 0, full = 0, health = 0] = gainsOf(good);
  return full > 0 && feel <= 0 && health <= 0 && game.mgrPlayerState.getStateNumByType(E_PLAYER_STATE.full) >= MOST;
}

/** After what the flood has done to prices. */
const waved = ({ price }: NpcShopRow): number => (price * game.mgrCataclysm2.priceWave) / 100;
export const priceOf = (good: NpcShopRow): number => game.mgrGameVip.priceOf(waved(good));

/** What is written on it, and the coin beside it: the large ticket costs points that small ones bring. */
export const priceTextOf = (good: NpcShopRow): string => (good.ticket === 2 ? `${game.mgrLottery.lottery2NeedScore}分` : formatMoney(priceOf(good)));
export const coinOf = ({ ticket }: NpcShopRow): string => `icon/${ticket === 2 ? 'scratch-card' : 'coin'}`;

function pay(good: NpcShopRow): boolean {
  const bPaid = game.mgrGameVip.pay(waved(good), ITEM_REASON_DB_ID.purchase);
  if (!bPaid) game.mgrShop.tipItemNotEnough();
  return bPaid;
}

/** Eaten or done on the spot. */
export function enjoy(good: NpcShopRow): boolean {
  if (!isForNow(good) || hasEnough(good) || !pay(good)) return false;
  if (good.enough) game.mgrOptions.use(daily(good));
  serve(good);
  return true;
}
/** What is good for one once a day is remembered beside the options. */
const daily = ({ id }: NpcShopRow) => ({ id, once: 'day' }) as const;
export const wasHadToday = (good: NpcShopRow): boolean => Boolean(good.enough) && game.mgrOptions.isUsed(daily(good));
function hasEnough(good: NpcShopRow): boolean {
  if (!good.enough || !wasHadToday(good)) return false;
  game.mgrTip.showMsgTip(good.enough);
  return true;
}
/** The effects of a good on mood, fullness and health, eaten now; for medicine and the like, those written on the box. */
export function tellEffects(good: NpcShopRow): string[] {
  if (isForNow(good)) return game.mgrPlayerState.tellGains(gainsOf(good), good.needMins / 60);
  const { feelNum = 0, fullNum = 0, healthNum = 0 } = cfg.get_food_db(good.itemId ?? 0) ?? {};
  return [feelNum, fullNum, healthNum].map((gain) => (gain ? getNumberStr(gain) : ''));
}
/** Lets a good take effect, paid or free. */
export function serve(good: NpcShopRow): void {
  const [feel = 0, full = 0, health = 0] = gainsOf(good);
  game.mgrSound.play(full > 0 ? SOUND.munch : SOUND.coins);
  game.mgrPlayerState.addStateByType(E_PLAYER_STATE.feel, feel);
  game.mgrPlayerState.addStateByType(E_PLAYER_STATE.full, full);
  game.mgrPlayerState.addStateByType(E_PLAYER_STATE.healthy, health);
  game.mgrPlayerState.savour([feel, full, health], good.needMins);
}

/** Put into the bag. */
export function takeAlong(good: NpcShopRow): boolean {
  if (good.itemId === undefined || !pay(good)) return false;
  game.mgrSound.play(SOUND.coins);
  const food = isForNow(good) ? { made: game.mgrGameTimer.getCurDayIndex(), keeps: FOOD_KEEPS } : {};
  game.mgrBag.addItemAmount(good.itemId, 1, ITEM_REASON_DB_ID.purchase, false, { price: priceOf(good), ...food });
  game.mgrGameTimer.trySkipTime(60 * wrappingOf(good));
  return true;
}
/** Minutes until he has it in his bag. */
export const wrappingOf = ({ needMins }: NpcShopRow): number => Math.min(WRAPPING_MINUTES, needMins);
/** Whether he would only hear why he can't have it. */
export const isRefused = (good: NpcShopRow): boolean =>
  wasHadToday(good) || (good.ticket && game.mgrLottery.whyNot(good.ticket) !== null) || (good.ticket !== 2 && !game.mgrBag.affords(priceOf(good)));
/** Rubbed on the spot, for money or for points. */
export function scratch(good: NpcShopRow): boolean {
  const { mgrLottery, mgrTip } = game;
  const kind = good.ticket!;
  const refused = mgrLottery.whyNot(kind);
  if (refused) mgrTip.showMsgTip(refused);
  if (refused || (kind !== 2 && !pay(good))) return false;
  if (kind !== 2) mgrLottery.addBuyedLotteryCount();
  mgrLottery.open(kind);
  return true;
}
