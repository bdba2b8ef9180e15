import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import { exact } from '@/zvframework/tools/data';
import { listOf, mapOf } from '@/zvframework/tools/shape';
import { sendBigFlashHelpAward } from './helpers';
import { returnTicket } from './tickets';

/** Item → units. */
type Units = Record<number, number>;
/** What a sale comes to if it ends now. */
export interface SaleTotals {
  selfBuyedItemInfo: Units;
  /** As they took it; only a part of it becomes the player's. */
  teamBuyedItemInfo: Units;
  /** Mail codes of the helpers who are thanked. */
  helpers: string[];
  /** Real seconds. */
  passTime: number;
}
export const freshSale: SaleTotals = { selfBuyedItemInfo: mapOf(0), teamBuyedItemInfo: mapOf(0), helpers: listOf(''), passTime: 0 };

/** Nobody carries more of a kind out of a store that has sold all of it ten times. */
const MOST = 5000;

/** A part of something counts as a whole one; 10 × 0.3 is no more than 3. */
const wholes = (amount: number): number => Math.ceil(exact(amount));
/** Only what the store sells. */
const counted = (units: Units, share = 1): Units =>
  Object.fromEntries(
    Object.entries(units)
      .filter(([itemId, amount]) => cfg.get_flash_sale_item_db(itemId) && amount > 0)
      .map(([itemId, amount]) => [itemId, Math.min(MOST, wholes(amount * share))]),
  );

/**
 * The goods go into the player's bag, and his helpers are thanked. `closed` comes when the bill is put away; with null there is none, and
 * without it the page was closed in the middle.
 */
export function settleSale({ selfBuyedItemInfo, teamBuyedItemInfo, helpers, passTime }: SaleTotals, closed?: (() => void) | null): void {
  // First of all: what is paid is open no more.
  game.mgrShift.close('mgrCataclysm');
  // Nobody pays for a sale of which he has seen only the door.
  const bEmpty = [selfBuyedItemInfo, teamBuyedItemInfo].every((taken) => Object.keys(taken).length === 0);
  if (closed === undefined && passTime <= 0 && bEmpty) {
    returnTicket();
    return;
  }
  const team = counted(teamBuyedItemInfo, cfg.get_cataclysm_base_config_db(1)!.teamAmountRatio);
  const own = counted(selfBuyedItemInfo);
  for (const units of [team, own]) for (const [itemId, amount] of Object.entries(units)) game.mgrBag.addItemAmount(Number(itemId), amount, '');
  game.mgrTask.commitData('MSG_FINISH_BIG_FLASH_SALE', 1);
  for (const code of helpers) sendBigFlashHelpAward(code);
  if (closed !== null)
    game.mgrDirector.openDialog('vBigFlashSaleOverDialog', { passTime, teamBuyedItemInfo: team, selfBuyedItemInfo: own, fOnDialogClose: closed });
}
