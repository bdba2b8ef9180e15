import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';

/** `CLOTHES`: type of the balloons with festive clothes. `SCRAP`: a scrap of such clothes. `SCRAPS`: scraps in a balloon after many without one. */
const CLOTHES = 4;
const SCRAP = ItemConst.ITEM_ID_ANNIVERSARY_2024_CLOTHES_FRAGMENT;
const SCRAPS = 5;

const balloonOf = (itemId: number): number | undefined => game.mgrAnniversary2024.balloonGift2Type[itemId];

/** Gives the player what is in a balloon. After many balloons without a scrap of cloth the next one contains a handful of scraps. */
function openGift(balloon: number): void {
  const { mgrAnniversary2024: feast, mgrBag, mgrDrop } = game;
  const drawn = mgrDrop.drop(cfg.get_balloon_type_db(balloon)!.dropId!).map(({ itemId, amount }): [number, number] => [itemId, amount]);
  if (balloon !== CLOTHES) {
    mgrBag.giveAndShow(drawn);
    return;
  }
  if (drawn.some(([itemId]) => itemId === SCRAP)) feast.cleanNoFragmentCount();
  else feast.addNoFragmentCount();
  mgrBag.giveAndShow(feast.tryTriggerGuaranteed() ? [[SCRAP, SCRAPS]] : drawn);
}

/** Whether picking up this item shows no tip: gifts open by themselves, and money shows in the purse. */
export const isUnseen = (itemId: number): boolean =>
  itemId === ItemConst.ITEM_ID_GOLD || itemId === ItemConst.ITEM_ID_DRAGON_LIGHT_GIFT || balloonOf(itemId) !== undefined;

/** Returns what opens a find at once; undefined for a find that goes into the bag. */
export function surpriseIn(itemId: number): (() => void) | undefined {
  const { mgrDirector, mgrLottery, mgrNewYear2024 } = game;
  const balloon = balloonOf(itemId);
  if (balloon !== undefined) return () => openGift(balloon);
  if (itemId === ItemConst.ITEM_ID_DRAGON_LIGHT_GIFT) return () => mgrNewYear2024.openOnlineDragonLightGift();
  if (itemId === ItemConst.ITEM_ID_LETTER) return () => mgrDirector.openDialog('vEnvelopeDialog');
  if (itemId !== ItemConst.ITEM_ID_LOTTERY) return undefined;
  return () => mgrLottery.openLotterDialog();
}
