import { cfg } from '@/cfg';
import type { OptionRow } from '@/game/options/rows';
import { losses } from '@/world/work/takeTime';
import { fullAfter, tellHome } from '@/world/work/toll';
import { E_PLAYER_STATE } from '@/zvframework/Const';
import { game } from '@/zvframework/game';
import { hoursTo, isInReachToday, whyNotNow } from '@/zvframework/leadTo';
import { goodsOf, priceOf } from './counter';

/** Fullness from which food counts as a meal. */
const A_MEAL = 5;

/** Returns the price of the cheapest meal that an option leads to, eaten there or sold at the counter that it opens. Infinity if there is none. */
function priceBy({ effects, adEventId, fullNum = 0, needCoin = 0 }: OptionRow): number {
  if (fullNum >= A_MEAL && !adEventId) return needCoin;
  const goods = effects.flatMap((effect) =>
    effect.do === 'open' && effect.view === 'vGeneralShopDialog' ? goodsOf((effect.context as { type: number }).type) : [],
  );
  return Math.min(...goods.filter((good) => (good.fullNum ?? 0) >= A_MEAL).map(priceOf));
}

/** Returns the nearest place in town where the player can buy a meal now. */
function nearestMeal(): string | undefined {
  const { gold } = game.mgrBag;
  const sellsOne = (place: string) => {
    const prices = game.mgrOptions.offersOf(place).filter((row) => !row.work && game.GameProxy.isOffered(row));
    const price = Math.min(...prices.map(priceBy));
    return price <= gold && !whyNotNow(place) && isInReachToday(place, price);
  };
  const places = Object.values(cfg.get_fix_NPC_feedback_db_map()).map(({ npcTag }) => npcTag);
  return places.filter(sellsOne).sort((a, b) => hoursTo(a) - hoursTo(b))[0];
}

/** Leads the player to a meal: to one in the bag, or else to the nearest one that they can pay. */
export function findFood(): void {
  const itemId = game.mgrItems.findMeal();
  const place = itemId ? undefined : nearestMeal();
  if (itemId) game.mgrDirector.openDialog('vBagDialog', { itemId });
  else if (place) game.mgrOptions.leadToOffer(place, (row) => priceBy(row) <= game.mgrBag.gold);
  else game.mgrTip.showMsgTip('这会儿没有买得起的饭');
}
/** Before a job that would leave the player starving, they are led to a meal first. They may go to work all the same. */
losses.hunger = ({ toll }) => {
  if (!toll || fullAfter(toll) >= A_MEAL) return undefined;
  const eat = () => {
    game.mgrDirector.closeAllViews();
    findFood();
  };
  return { title: '肚子撑不住', says: `${tellHome(toll)}。`, keep: ['先吃饭', eat], lose: '照样去' };
};
/**
 * Called before the player sets out for work. If they are too weak for it, or would be on arrival, they are told so and led to what helps. Returns
 * whether that is so.
 */
export function strengthen(place: string): boolean {
  const { bCanJob, bUseFull, bUseHealth, jobTip, missing } = game.mgrPlayerState.getStateAnimationData(hoursTo(place));
  if (bCanJob) return false;
  const itemId = bUseFull ? 0 : game.mgrItems.findHelp(bUseHealth ? E_PLAYER_STATE.healthy : E_PLAYER_STATE.feel, missing);
  const held = cfg.get_item_template_db(itemId);
  game.mgrTip.showMsgTip(held ? jobTip.replace(/，.*/, `，包里有${held.name}`) : jobTip);
  if (bUseFull) findFood();
  else if (held) game.mgrDirector.openDialog('vBagDialog', { itemId });
  else game.mgrOptions.leadToOffer(bUseHealth ? 'Buildinglinic' : 'NPCTangRen', ({ does }) => does?.includes('MSG_PLAYER_STATE') === true);
  return true;
}
