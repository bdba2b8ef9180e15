import { cfg } from '@/cfg';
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

/** Ends a shift for the rebuilding, with its experience and its wage. `hours`: how long the player stayed. */
export function endForTown(hall: keyof typeof halls, moved: Readonly<Record<number, number>>, wage: number, hours: number, then?: object): void {
  const { playMethodId, buff, each, items, told } = halls[hall];
  const made = Object.values(moved).reduce((sum, one) => sum + one, 0);
  if (made > 0) game.mgrJob.finishedWork();
  const worked = Math.min(1, hours / cfg.get_play_method_db(playMethodId)!.usual!.hours);
  const addExp = game.mgrCataclysm2.learnFromShift(playMethodId, buff, each * made, 5, worked);
  const pieces = Object.entries(items)
    .map(([kind, itemId]) => ({ itemId, amount: moved[Number(kind)] ?? 0 }))
    .filter(({ amount }) => amount > 0);
  const rewards = game.mgrCataclysm2.payOut(pieces, Math.round(wage));
  game.mgrDirector.openDialog('vWorkEndDialog', { addExp, [told]: { ...moved }, rewards, playMethodId, ...then });
}
