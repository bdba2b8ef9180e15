import { ITEM_REASON_DB_ID } from '@/cfgIds';
import { WORK } from '@/world/work/kinds';
import { tellFestivals } from '@/world/work/tellFestivals';
import { game } from '@/zvframework/game';
import { exact } from '@/zvframework/tools/data';
import { mapOf } from '@/zvframework/tools/shape';
import { MATERIAL_TYPE } from '../materialType';
import { tire } from './afterWork';
import { endForTown } from './forTown';
import { payWage } from './pay';

/** The work of a shift in one of the three workshops. */
export const noWork = {
  /** A `MATERIAL_TYPE`. */
  hall: 0,
  /** The work is for the rebuilding. */
  bForTown: false,
  hours: 0,
  /** 元 paid for the products; during the rebuilding the wage so far, which is paid at the end. */
  sellPrice: 0,
  /** 元 for cuts, paid one by one, or for the material of tiles, paid at the end. */
  cost: 0,
  fine: 0,
  /** Moulds carried out, by stars; during the rebuilding also pieces of wood, by kind. */
  moved: mapOf(0),
  /** Tons in the furnaces. */
  steel: 0,
  /** 元 for the finished log on the scales. */
  onScales: 0,
};
export type HallShift = typeof noWork;

/** Ends a shift: sells or stores what is left, counts the work, and shows the result. */
export function endShift(shift: HallShift, fOnDialogClose?: () => void): void {
  game.mgrShift.close('mgrMaterialsFactory');
  const then = fOnDialogClose && { fOnDialogClose };
  if (shift.hall === MATERIAL_TYPE.steel) endSteel(shift, then);
  else if (shift.hall === MATERIAL_TYPE.wood) endWood(shift, then);
  else if (shift.hall === MATERIAL_TYPE.tile) endTiles(shift, then);
}
type Then = { fOnDialogClose: () => void } | undefined;

function book(hall: number, profit: number, sold: number): void {
  game.mgrMaterialsFactory.addFlowVolume(hall, profit);
  if (sold > 0) game.mgrJob.finishedWork();
  game.mgrProcessingPlant.findPage(profit);
}
function endSteel({ hall, bForTown, hours, sellPrice, moved, steel }: HallShift, then: Then): void {
  game.mgrTask.commitData('MSG_DO_STEEL_WORK_TIME', hours);
  game.mgrMaterialsFactory.addRestSteel(Math.ceil(exact(100 * steel)) / 100);
  tire(hours, true);
  if (bForTown) {
    endForTown(MATERIAL_TYPE.steel, moved, sellPrice, then);
    return;
  }
  book(hall, sellPrice, sellPrice);
  game.mgrDirector.openDialog('vMaterialSteelOverDialog', { movedTemplateInfo: moved, totalPrice: sellPrice, hours, ...then });
}
function endWood({ hall, bForTown, hours, sellPrice: sold, cost, moved, onScales }: HallShift, then: Then): void {
  const sellPrice = sold + sellLog(onScales);
  game.mgrTask.commitData('MSG_DO_WOOD_WORK_TIME', hours);
  tire(hours, true);
  if (bForTown) {
    endForTown(MATERIAL_TYPE.wood, moved, sellPrice, then);
    return;
  }
  book(hall, sellPrice - cost, sellPrice);
  game.mgrDirector.openDialog('vMaterialWoodOverDialog', { totalCuttingPrice: cost, sellPrice, hours, ...then });
}
function endTiles({ hall, hours, sellPrice, cost, fine }: HallShift, then: Then): void {
  const { mgrBag, mgrTask } = game;
  const profit = sellPrice - cost - fine;
  mgrTask.commitData('MSG_DO_TILE_WORK_TIME', hours);
  mgrBag.charge(cost, ITEM_REASON_DB_ID.tileMaterial);
  tire(hours, false);
  book(hall, profit, sellPrice);
  if (profit) tellFestivals({ workId: WORK.workshop, bWell: profit > 0 });
  mgrTask.commitData('MSG_MATERIAL_FACTORY_FINISH_TILE', 1);
  game.mgrDirector.openDialog('vMaterialTileOverDialog', { cost, sellPrice, fine, hours, ...then });
}

/** Sells a log, and answers the amount before the VIP bonus. */
export function sellLog(worth: number): number {
  if (worth <= 0) return 0;
  const { raised } = payWage(worth, ITEM_REASON_DB_ID.wood);
  game.mgrTip.showMsgTip(`出售木头成功,获得出售金额${Math.round(raised * 10) / 10}`);
  return raised;
}
