import { homeComingOf } from '#content/goods/comesHome';
import { cfg } from '@/cfg';
import { father, mother, sister } from '@/world/home/family';
import { isOut } from '@/world/home/HouseBrowsingRole';
import { game } from '@/zvframework/game';
import { slot } from '@/zvframework/slot';
import { speaksIn } from './speakers';

const FAMILY = ['portrait/NPCFather/', 'portrait/NPCMother/', 'portrait/NPCSister/'];
/** Whether somebody of the family has a word in a story. Stories don't change. */
const speaks = slot.memory(() => ({ in: new Map<number, boolean>() }));

/** Why a step waits that is a talk with the family, while mother, father and sister sit on the hill, or while the little brother has not come home. */
export function whyFamilyWaits(taskId: number): string | undefined {
  const row = cfg.get_plot_main_task_db(taskId);
  if (row && game.mgrBrother.isMissedIn(row)) return '小满还没回来';
  const storyId = row?.executeTaskStoryId;
  // What is wished for from day to day says by itself when it fits, such as their visit.
  if (!storyId || !game.mgrCataclysm.isParentsLeave() || cfg.get_small_wish_db(taskId)) return undefined;
  if (!speaks.in.has(storyId)) speaks.in.set(storyId, speaksIn(storyId, FAMILY));
  return speaks.in.get(storyId) ? `家里人在山上, ${game.mgrCataclysm.tellParentsReturn()}` : undefined;
}
/** Whether it waits for them until the water comes, and is over then: whoever has said yes to the water goes on without that talk. */
export const isMissedForGood = (taskId: number): boolean =>
  game.mgrCataclysm2.isInCountDown() && cfg.get_plot_main_task_db(taskId)?.bDry === true && whyFamilyWaits(taskId) !== undefined;

/** The stories to play before a talk at home: whoever has a word in it, and is at work or in school, comes for a moment. */
export const homeComingsFor = (storyId: number): number[] =>
  [father, mother, sister]
    .filter(({ npcName, hours }) => speaksIn(storyId, [`portrait/${npcName}/`]) && isOut(hours()))
    .map(({ npcName }) => homeComingOf(npcName, game.mgrGameTimer.getCurDayIndex()));
