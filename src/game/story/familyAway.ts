import { homeComingOf } from '#content/goods/comesHome';
import { cfg } from '@/cfg';
import { father, mother, sister } from '@/world/home/family';
import { isOut } from '@/world/home/HouseBrowsingRole';
import { game } from '@/zvframework/game';
import { type Later, later } from '@/zvframework/later';
import { slot } from '@/zvframework/slot';
import { DAY, HOUR } from '@/zvframework/tools/time';
import { speaksIn } from './speakers';

const FAMILY = [father, mother, sister];
const SCHOOL = 'BuildingSchool';
/** Game time for which a family member waits in town for the player, or can hold up a daily story by working late. */
const WAITS = 3 * DAY;
/** Story → family members who speak in it. Kept, because stories don't change. */
const speaks = slot.memory(() => ({ in: new Map<number, readonly (typeof father)[]>() }));
function speakersIn(storyId: number): readonly (typeof father)[] {
  if (!speaks.in.has(storyId))
    speaks.in.set(
      storyId,
      FAMILY.filter(({ npcName }) => speaksIn(storyId, [`portrait/${npcName}/`])),
    );
  return speaks.in.get(storyId)!;
}

/**
 * Returns the family members whom the player meets in town for a daily story, if the family lives there. None for a story at the school, which is
 * told in class.
 */
function metOn(taskId: number): readonly (typeof father)[] {
  const { executeTaskStoryId: storyId, executeTaskNpcTag: at } = cfg.get_plot_main_task_db(taskId) ?? {};
  if (!storyId || at === SCHOOL || !cfg.get_small_wish_db(taskId)?.bPage) return [];
  return game.mgrHouseBuy.isFamilyInTown() ? speakersIn(storyId) : [];
}
const isNew = (taskId: number): boolean => game.mgrGameTimer.elapsed(game.mgrPlot.getTaskInfo(taskId)?.taskStartTime ?? 0) < WAITS;
/** Whether this family member stands in town now, so that the player can meet them for a daily story. */
export const isSoughtInTown = (npcName: string): boolean =>
  game.mgrPlot.getAllTaskIds().some(({ curTaskId }) => {
    if (!game.mgrPlot.isTaskExecuting(curTaskId) || !isNew(curTaskId)) return false;
    return metOn(curTaskId).some((one) => one.npcName === npcName) && !game.mgrPlot.outlookOf(curTaskId).waits;
  });
/** Returns which family members in this daily story are at work, on errands or in class at this hour; the last one home comes first. */
function busyOn(taskId: number): readonly (typeof father)[] {
  if (cfg.get_small_wish_db(taskId)?.bDayOff) return [];
  const busy = metOn(taskId).filter(({ day }) => isOut(day()));
  return busy.sort((a, b) => b.day().backTime - a.day().backTime);
}
const isLate = ({ day }: typeof father): boolean => day().backTime * HOUR >= game.mgrGameTimer.dayEndTime;
/** Whether a daily story can't be told today, because somebody in it works into the night. */
export const isForAnotherDay = (taskId: number): boolean => busyOn(taskId).some(isLate);
/** Whether a daily story may be impossible tomorrow. Only a family member who works late today is certain to be home for supper then. */
export const mayBeForAnotherDay = (taskId: number): boolean =>
  !cfg.get_small_wish_db(taskId)?.bDayOff && metOn(taskId).some((one) => one !== sister && !isLate(one));
/** Returns until when somebody in a daily story works or sits in class. Somebody who works late every day doesn't hold up a story for ever. */
function whyBusy(taskId: number): Later | undefined {
  const [last] = game.mgrPlot.isTaskExecuting(taskId) ? busyOn(taskId) : [];
  if (!last) return undefined;
  const says = `${last.called}${last.errand()}`;
  if (!isLate(last)) return later(`${says}, ${last.day().backTime}:00以后再来`, last.day().backTime);
  return isNew(taskId) ? { says: `${says}, 明天再来` } : undefined;
}

/** Returns why a talk with the family has to wait: parents and sister are on the hill, or the little brother hasn't come home. */
export function whyFamilyWaits(taskId: number): Later | undefined {
  const row = cfg.get_plot_main_task_db(taskId);
  if (row && game.mgrBrother.isMissedIn(row)) return { says: '小满还没回来' };
  const storyId = row?.executeTaskStoryId;
  // The conditions of a wish tell when the family can be met, so only their working hours matter here.
  if (cfg.get_small_wish_db(taskId)) return whyBusy(taskId);
  if (!storyId || !game.mgrCataclysm.isParentsLeave()) return undefined;
  return speakersIn(storyId).length > 0 ? { says: `家里人在山上, ${game.mgrCataclysm.tellParentsReturn()}` } : undefined;
}
/** Whether a step waits for the family until the flood comes, and is over then. A player who has agreed to the flood goes on without it. */
export const isMissedForGood = (taskId: number): boolean =>
  game.mgrCataclysm2.isInCountDown() && cfg.get_plot_main_task_db(taskId)?.bDry === true && whyFamilyWaits(taskId) !== undefined;

/** Returns the stories to play before a talk at home: those who speak in it but are at work or in school come home for a moment. */
export const homeComingsFor = (storyId: number): number[] =>
  speakersIn(storyId)
    .filter(({ hours }) => isOut(hours()))
    .map(({ npcName }) => homeComingOf(npcName, game.mgrGameTimer.getCurDayIndex()));
