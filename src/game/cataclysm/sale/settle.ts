import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import { exact } from '@/zvframework/tools/data';
import { listOf, mapOf } from '@/zvframework/tools/shape';
import { sendBigFlashHelpAward } from './helpers';
import { returnTicket } from './tickets';

/** Pieces by item id. */
type Units = Record<number, number>;
/** The result of a sale if it ended now. */
export interface SaleTotals {
  selfBuyedItemInfo: Units;
  /** All that the helpers took; the player gets a part of it. */
  teamBuyedItemInfo: Units;
  /** Mail codes of the helpers who get a reward. */
  helpers: string[];
  /** Real seconds. */
  passTime: number;
}
export const freshSale: SaleTotals = { selfBuyedItemInfo: mapOf(0), teamBuyedItemInfo: mapOf(0), helpers: listOf(''), passTime: 0 };

/** Most pieces of one kind that a sale can bring: more than ten times the stock of the store. */
const MAX_PIECES = 5000;

/** Rounds up to whole pieces; 10 × 0.3 is 3 and not a little more. */
const wholes = (amount: number): number => Math.ceil(exact(amount));
/** Drops goods that the store doesn't sell, and returns whole pieces. */
const counted = (units: Units, share = 1): Units =>
  Object.fromEntries(
    Object.entries(units)
      .filter(([itemId, amount]) => cfg.get_flash_sale_item_db(itemId) && amount > 0)
      .map(([itemId, amount]) => [itemId, Math.min(MAX_PIECES, wholes(amount * share))]),
  );

/**
 * Puts the goods into the bag and thanks the helpers. `closed` is called when the bill is closed; null shows no bill, and undefined means that the
 * page was closed during the sale.
 */
export function settleSale({ selfBuyedItemInfo, teamBuyedItemInfo, helpers, passTime }: SaleTotals, closed?: (() => void) | null): void {
  // The shift is closed first, so that the sale can't be paid out twice.
  game.mgrShift.close('mgrCataclysm');
  // The page was closed before the player could take anything, so the ticket comes back.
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
