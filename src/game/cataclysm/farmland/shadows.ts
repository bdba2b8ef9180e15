import { game } from '@/zvframework/game';
import { disaster } from '../disaster';
import { isAterCataclysm } from '../flood/stage';

/** Stories about the two missing women, in the order in which they are told. */
const stories: Readonly<Record<'yuyan' | 'qiyue', readonly number[]>> = {
  yuyan: [314_190_010, 314_190_030, 314_190_050],
  qiyue: [314_190_110, 314_190_130, 314_190_150],
};
const next = (told: readonly number[], played: readonly number[]): number => told[played.length] ?? 0;

export const isPlayedShadowStory = (place: number): boolean => disaster.farmland.playedShadowIds.includes(place);
export const getNextGuyuyanShadowStoryId = (): number => next(stories.yuyan, disaster.farmland.playedShadowIds);
export const playGuyuyanShadowStoryId = (place: number): void => keep(disaster.farmland.playedShadowIds, place);
export const isPlayedQiyueShadowStory = (place: number): boolean => disaster.farmland.playedQiyueShadowIds.includes(place);
export const getNextQiyueShadowStoryId = (): number => next(stories.qiyue, disaster.farmland.playedQiyueShadowIds);
export const playQiyueShadowStoryId = (place: number): void => keep(disaster.farmland.playedQiyueShadowIds, place);
function keep(played: number[], place: number): void {
  if (!played.includes(place)) played.push(place);
  game.mgrCataclysm3.saveRecord();
}

/** Whether the player dreams of a missing woman tonight. `step`: the step of her story that asks for the dream. */
const isDreamDue = (step: number): boolean => isAterCataclysm() && game.mgrPlot.isTaskExecuting(step);
export const isCanEnterGuyuyanMemory = (): boolean => isDreamDue(216_106_020);
export const isCanEnterQiyueMemory = (): boolean => isDreamDue(216_107_020);
/** By NPC id of a missing woman: the step in which a parcel from her lies at the parcel station. */
const parcels: Readonly<Record<number, number>> = { 4: 216_107_010, 18: 216_106_010 };
/** Whether the player still has to read the diary of this missing woman, or the rest of it. */
export const isDiaryLeft = (npcId: number): boolean => npcId in parcels && game.mgrPlot.isTaskExecuting(parcels[npcId]!);
