import { play_method } from '@/zvframework/Const';
import { game } from '@/zvframework/game';
import { MATERIAL_TYPE } from '../materialType';

/** Products for the rebuilding: steel by its stars, wood by its weight. They go into the bag at once. */
export const steelItemId: Readonly<Record<number, number>> = { 1: 10_002_118, 2: 10_002_119, 3: 10_002_120 };
export const woodItemId: Readonly<Record<number, number>> = { 1: 10_002_121, 2: 10_002_122 };

const halls = {
  [MATERIAL_TYPE.steel]: { playMethodId: play_method.steel, buff: 'steel_buff1', each: 4, items: steelItemId, told: 'movedSteelInfos' },
  [MATERIAL_TYPE.wood]: { playMethodId: play_method.wood, buff: 'wood_buff1', each: 2, items: woodItemId, told: 'movedWoodInfos' },
} as const;

/** Ends an unpaid shift for the rebuilding, with its experience. `cost`: 元 spent during it. */
export function endForTown(hall: keyof typeof halls, moved: Readonly<Record<number, number>>, cost: number, then?: object): void {
  const { playMethodId, buff, each, items, told } = halls[hall];
  const made = Object.values(moved).reduce((sum, one) => sum + one, 0);
  // Unpaid, but it counts as a job.
  if (made > 0) game.mgrTask.commitData('MSG_FINISH_JOB_ANY', 1);
  const addExp = game.mgrCataclysm2.calcValueByMedalBuff(buff, made > 0 ? each * made + 5 : 0);
  game.mgrCataclysm2.addPlayMethodExp(playMethodId, addExp);
  const rewards = Object.entries(items).flatMap(([kind, itemId]) => (moved[Number(kind)] ? [{ itemId, amount: moved[Number(kind)] }] : []));
  game.mgrDirector.openDialog('vWorkEndDialog', { addExp, [told]: { ...moved }, rewards, playMethodId, cost, ...then });
}
