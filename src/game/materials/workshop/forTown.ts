import { play_method } from '@/zvframework/Const';
import { game } from '@/zvframework/game';
import { MATERIAL_TYPE } from '../materialType';

/** What a hall makes for the rebuilding: steel by the stars of its mould, wood by its weight. It lies in the bag as soon as it is done. */
export const steelItemId: Readonly<Record<number, number>> = { 1: 10_002_118, 2: 10_002_119, 3: 10_002_120 };
export const woodItemId: Readonly<Record<number, number>> = { 1: 10_002_121, 2: 10_002_122 };

const halls = {
  [MATERIAL_TYPE.steel]: { playMethodId: play_method.steel, buff: 'steel_buff1', each: 4, items: steelItemId, told: 'movedSteelInfos' },
  [MATERIAL_TYPE.wood]: { playMethodId: play_method.wood, buff: 'wood_buff1', each: 2, items: woodItemId, told: 'movedWoodInfos' },
} as const;

/** Nobody is paid for it, but he gets better at it. `cost`: 元 that he has spent meanwhile. */
export function endForTown(hall: keyof typeof halls, moved: Readonly<Record<number, number>>, cost: number, then?: object): void {
  const { playMethodId, buff, each, items, told } = halls[hall];
  const made = Object.values(moved).reduce((sum, one) => sum + one, 0);
  // Nobody is paid, and it is a day's work all the same.
  if (made > 0) game.mgrTask.commitData('MSG_FINISH_JOB_ANY', 1);
  const addExp = game.mgrCataclysm2.calcValueByMedalBuff(buff, made > 0 ? each * made + 5 : 0);
  game.mgrCataclysm2.addPlayMethodExp(playMethodId, addExp);
  const rewards = Object.entries(items).flatMap(([kind, itemId]) => (moved[Number(kind)] ? [{ itemId, amount: moved[Number(kind)] }] : []));
  game.mgrDirector.openDialog('vWorkEndDialog', { addExp, [told]: { ...moved }, rewards, playMethodId, cost, ...then });
}
