import { ITEM_REASON_DB_ID } from '@/cfgIds';
import { WORK } from '@/world/work/kinds';
import { tellFestivals } from '@/world/work/tellFestivals';
import { tire, tollOfHours } from '@/world/work/toll';
import { game } from '@/zvframework/game';
import { exact } from '@/zvframework/tools/data';
import { mapOf } from '@/zvframework/tools/shape';
import { MATERIAL_TYPE } from '../materialType';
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
  /** 元 that good days and privileges have added to that. */
  added: 0,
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

function workHours(...work: Parameters<typeof tollOfHours>): void {
  tire(tollOfHours(...work));
  game.mgrTask.commitData('MSG_WORKING_ACCUMULATED_TIME', 3600 * work[0]);
}
function book(hall: number, profit: number, sold: number): void {
  game.mgrMaterialsFactory.addFlowVolume(hall, profit);
  if (sold > 0) game.mgrJob.finishedWork();
  game.mgrProcessingPlant.findPage(profit);
}
function endSteel({ hall, bForTown, hours, sellPrice, added, moved, steel }: HallShift, then: Then): void {
  game.mgrTask.commitData('MSG_DO_STEEL_WORK_TIME', hours);
  game.mgrMaterialsFactory.addRestSteel(Math.ceil(exact(100 * steel)) / 100);
  workHours(hours, 'heavy');
  if (bForTown) {
    endForTown(MATERIAL_TYPE.steel, moved, sellPrice, hours, then);
    return;
  }
  book(hall, sellPrice, sellPrice);
  game.mgrDirector.openDialog('vMaterialSteelOverDialog', { movedTemplateInfo: moved, totalPrice: sellPrice, added, hours, ...then });
}
function endWood({ hall, bForTown, hours, sellPrice: sold, added: before, cost, moved, onScales }: HallShift, then: Then): void {
  const { raised, paid } = sellLog(onScales);
  const [sellPrice, added] = [sold + raised, before + paid - raised];
  game.mgrTask.commitData('MSG_DO_WOOD_WORK_TIME', hours);
  workHours(hours, 'heavy');
  if (bForTown) {
    endForTown(MATERIAL_TYPE.wood, moved, sellPrice, hours, then);
    return;
  }
  book(hall, sellPrice - cost, sellPrice);
  game.mgrDirector.openDialog('vMaterialWoodOverDialog', { totalCuttingPrice: cost, sellPrice, added, hours, ...then });
}
function endTiles({ hall, hours, sellPrice, cost, fine }: HallShift, then: Then): void {
  const { mgrBag, mgrTask } = game;
  const profit = sellPrice - cost - fine;
  mgrTask.commitData('MSG_DO_TILE_WORK_TIME', hours);
  mgrBag.charge(cost, ITEM_REASON_DB_ID.tileMaterial);
  workHours(hours, 'light');
  book(hall, profit, sellPrice);
  if (profit) tellFestivals({ workId: WORK.workshop, bWell: profit > 0 });
  mgrTask.commitData('MSG_MATERIAL_FACTORY_FINISH_TILE', 1);
  game.mgrDirector.openDialog('vMaterialTileOverDialog', { cost, sellPrice, fine, hours, ...then });
}

/** Sells a log, and returns the amounts before and after the VIP bonus. */
export function sellLog(worth: number): ReturnType<typeof payWage> {
  if (worth <= 0) return { raised: 0, paid: 0 };
  const wage = payWage(worth, ITEM_REASON_DB_ID.wood);
  game.mgrTip.showMsgTip(`出售木头成功,获得出售金额${Math.round(wage.raised * 10) / 10}`);
  return wage;
}
