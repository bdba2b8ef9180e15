import { cfg, rowsBy } from '@/cfg';
import { ITEM_REASON_DB_ID } from '@/cfgIds';
import { E_PLAYER_STATE } from '@/zvframework/Const';
import { game } from '@/zvframework/game';
import { SOUND } from '@/zvframework/sounds';
import { formatMoney, getNumberStr } from '@/zvframework/tools/texts';
import type { NpcShopRow } from './rows';

/** Game minutes that taking a good along lasts at most. */
const WRAPPING_MINUTES = 2;
/** Game days for which food from a counter keeps in the bag. */
const FOOD_KEEPS = 2;

/** Returns the goods of a counter. */
export const goodsOf = rowsBy('npc_shop_db', ({ type }) => type);

const gainsOf = ({ feelNum = 0, fullNum = 0, healthNum = 0 }: NpcShopRow): number[] => [feelNum, fullNum, healthNum];
export const isForNow = (good: NpcShopRow): boolean => gainsOf(good).some(Boolean);
export const isForBag = ({ itemId }: NpcShopRow): boolean => itemId !== undefined;

/** Whether the good is a meal, which raises fullness on the spot. */
export const isMeal = (good: NpcShopRow): boolean => gainsOf(good)[1]! > 0;
const MOST = 100;
/** Whether a meal would do nothing, because the player is full. */
export function isTooMuch(good: NpcShopRow): boolean {
  const [feel = 0, full = 0, health = 0] = gainsOf(good);
  return full > 0 && feel <= 0 && health <= 0 && game.mgrPlayerState.getStateNumByType(E_PLAYER_STATE.full) >= MOST;
}

/** Returns the price after the effect of the flood. */
const waved = ({ price }: NpcShopRow): number => (price * game.mgrCataclysm2.priceWave) / 100;
export const priceOf = (good: NpcShopRow): number => game.mgrGameVip.priceOf(waved(good));

/** The price as a text, and the icon beside it. Ticket 2 costs points, which other tickets bring. */
export const priceTextOf = (good: NpcShopRow): string => (good.ticket === 2 ? `${game.mgrLottery.lottery2NeedScore}分` : formatMoney(priceOf(good)));
export const coinOf = ({ ticket }: NpcShopRow): string => `icon/${ticket === 2 ? 'scratch-card' : 'coin'}`;

function pay(good: NpcShopRow): boolean {
  const bPaid = game.mgrGameVip.pay(waved(good), ITEM_REASON_DB_ID.purchase);
  if (!bPaid) game.mgrShop.tipItemNotEnough();
  return bPaid;
}

/** Sells a good that is used on the spot, such as a meal or a bath. */
export function enjoy(good: NpcShopRow): boolean {
  if (!isForNow(good) || hasEnough(good) || !pay(good)) return false;
  if (good.enough) game.mgrOptions.use(daily(good));
  serve(good);
  return true;
}
/** A good that helps only once a day is remembered like an option. */
const daily = ({ id }: NpcShopRow) => ({ id, once: 'day' }) as const;
export const wasHadToday = (good: NpcShopRow): boolean => Boolean(good.enough) && game.mgrOptions.isUsed(daily(good));
function hasEnough(good: NpcShopRow): boolean {
  if (!good.enough || !wasHadToday(good)) return false;
  game.mgrTip.showMsgTip(good.enough);
  return true;
}
/** Returns texts for the effects on mood, fullness and health: of eating the good now, or those of the item in the bag. */
export function tellEffects(good: NpcShopRow): string[] {
  if (isForNow(good)) return game.mgrPlayerState.tellGains(gainsOf(good), good.needMins / 60);
  const { feelNum = 0, fullNum = 0, healthNum = 0 } = cfg.get_food_db(good.itemId ?? 0) ?? {};
  return [feelNum, fullNum, healthNum].map((gain) => (gain ? getNumberStr(gain) : ''));
}
/** Lets a good take effect, whether it was paid or free. */
export function serve(good: NpcShopRow): void {
  const [feel = 0, full = 0, health = 0] = gainsOf(good);
  game.mgrSound.play(full > 0 ? SOUND.munch : SOUND.coins);
  game.mgrPlayerState.addStateByType(E_PLAYER_STATE.feel, feel);
  game.mgrPlayerState.addStateByType(E_PLAYER_STATE.full, full);
  game.mgrPlayerState.addStateByType(E_PLAYER_STATE.healthy, health);
  game.mgrPlayerState.savour([feel, full, health], good.needMins);
}

/** Sells a good that goes into the bag. */
export function takeAlong(good: NpcShopRow): boolean {
  if (good.itemId === undefined || !pay(good)) return false;
  game.mgrSound.play(SOUND.coins);
  const food = isForNow(good) ? { made: game.mgrGameTimer.getCurDayIndex(), keeps: FOOD_KEEPS } : {};
  game.mgrBag.addItemAmount(good.itemId, 1, ITEM_REASON_DB_ID.purchase, false, { price: priceOf(good), ...food });
  game.mgrGameTimer.trySkipTime(60 * wrappingOf(good));
  return true;
}
/** Returns the game minutes until the good is in the bag. */
export const wrappingOf = ({ needMins }: NpcShopRow): number => Math.min(WRAPPING_MINUTES, needMins);
/** Whether the player would only be told why they can't have the good. */
export const isRefused = (good: NpcShopRow): boolean =>
  wasHadToday(good) || (good.ticket && game.mgrLottery.whyNot(good.ticket) !== null) || (good.ticket !== 2 && !game.mgrBag.affords(priceOf(good)));
/** Sells a scratch ticket, for money or for points, and opens it. */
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
