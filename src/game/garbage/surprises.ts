import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';

/** Balloons with festive clothes, and a scrap of them. */
const CLOTHES = 4;
const SCRAP = ItemConst.ITEM_ID_ANNIVERSARY_2024_CLOTHES_FRAGMENT;
const SCRAPS = 5;

const balloonOf = (itemId: number): number | undefined => game.mgrAnniversary2024.balloonGift2Type[itemId];

/** What a balloon has brought. After many without a scrap comes a handful of them. */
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

/** Gifts show themselves, and money is counted in the purse. */
export const isUnseen = (itemId: number): boolean =>
  itemId === ItemConst.ITEM_ID_GOLD || itemId === ItemConst.ITEM_ID_DRAGON_LIGHT_GIFT || balloonOf(itemId) !== undefined;

/** What happens with a find that is more than a thing for the bag. */
export function surpriseIn(itemId: number): (() => void) | undefined {
  const { mgrDirector, mgrLottery, mgrNewYear2024 } = game;
  const balloon = balloonOf(itemId);
  if (balloon !== undefined) return () => openGift(balloon);
  if (itemId === ItemConst.ITEM_ID_DRAGON_LIGHT_GIFT) return () => mgrNewYear2024.openOnlineDragonLightGift();
  if (itemId === ItemConst.ITEM_ID_LETTER) return () => mgrDirector.openDialog('vEnvelopeDialog');
  if (itemId !== ItemConst.ITEM_ID_LOTTERY) return undefined;
  return () => mgrLottery.openLotterDialog();
}
