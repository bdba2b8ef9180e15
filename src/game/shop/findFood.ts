import { cfg } from '@/cfg';
import type { OptionRow } from '@/game/options/rows';
import { losses } from '@/world/work/takeTime';
import { fullAfter, tellHome } from '@/world/work/toll';
import { E_PLAYER_STATE } from '@/zvframework/Const';
import { game } from '@/zvframework/game';
import { hoursTo, isInReachToday, whyNotNow } from '@/zvframework/leadTo';
import { goodsOf, priceOf } from './counter';

/** What fills by less than this is only a taste. */
const A_MEAL = 5;

/** What the cheapest meal costs that comes of this answer: eaten there, or from the counter that it opens. */
function priceBy({ effects, adEventId, fullNum = 0, needCoin = 0 }: OptionRow): number {
  if (fullNum >= A_MEAL && !adEventId) return needCoin;
  const goods = effects.flatMap((effect) =>
    effect.do === 'open' && effect.view === 'vGeneralShopDialog' ? goodsOf((effect.context as { type: number }).type) : [],
  );
  return Math.min(...goods.filter((good) => (good.fullNum ?? 0) >= A_MEAL).map(priceOf));
}

/** Where in town he gets something to eat now for what he has in his purse, by the name of the place. */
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

/** Leads him to something to eat. What he carries comes first. */
export function findFood(): void {
  const itemId = game.mgrItems.findMeal();
  const place = itemId ? undefined : nearestMeal();
  if (itemId) game.mgrDirector.openDialog('vBagDialog', { itemId });
  else if (place) game.mgrOptions.leadToOffer(place, (row) => priceBy(row) <= game.mgrBag.gold);
  else game.mgrTip.showMsgTip('这会儿没有买得起的饭');
}
/** Whoever would come home from work with nothing in his stomach is led to a meal first. He may go all the same. */
losses.hunger = ({ toll }) => {
  if (!toll || fullAfter(toll) >= A_MEAL) return undefined;
  const eat = () => {
    game.mgrDirector.closeAllViews();
    findFood();
  };
  return { title: '肚子撑不住', says: `${tellHome(toll)}。`, keep: ['先吃饭', eat], lose: '照样去' };
};
/** Whoever is too weak to work, or would be when he gets there, hears so before he sets out, and is led to what helps. Answers whether he is. */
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
