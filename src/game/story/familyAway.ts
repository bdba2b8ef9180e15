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
/** How long one of them is looked for. Then he comes home by himself. */
const WAITS = 3 * DAY;
/** Who of the family has a word in a story. Stories don't change. */
const speaks = slot.memory(() => ({ in: new Map<number, readonly (typeof father)[]>() }));
function speakersIn(storyId: number): readonly (typeof father)[] {
  if (!speaks.in.has(storyId))
    speaks.in.set(
      storyId,
      FAMILY.filter(({ npcName }) => speaksIn(storyId, [`portrait/${npcName}/`])),
    );
  return speaks.in.get(storyId)!;
}

/** Whom of the family the player meets in town on a page, while it lives there, too. Those of school are told in class. */
function metOn(taskId: number): readonly (typeof father)[] {
  const { executeTaskStoryId: storyId, executeTaskNpcTag: at } = cfg.get_plot_main_task_db(taskId) ?? {};
  if (!storyId || at === SCHOOL || !cfg.get_small_wish_db(taskId)?.bPage) return [];
  return game.mgrHouseBuy.isFamilyInTown() ? speakersIn(storyId) : [];
}
const isNew = (taskId: number): boolean => game.mgrGameTimer.elapsed(game.mgrPlot.getTaskInfo(taskId)?.taskStartTime ?? 0) < WAITS;
/** Whether he stands in town now, where the player can meet him. */
export const isSoughtInTown = (npcName: string): boolean =>
  game.mgrPlot.getAllTaskIds().some(({ curTaskId }) => {
    if (!game.mgrPlot.isTaskExecuting(curTaskId) || !isNew(curTaskId)) return false;
    return metOn(curTaskId).some((one) => one.npcName === npcName) && !game.mgrPlot.outlookOf(curTaskId).waits;
  });
/** Who of them is at work, on errands or in class at this hour, whoever comes home last first. */
function busyOn(taskId: number): readonly (typeof father)[] {
  if (cfg.get_small_wish_db(taskId)?.bDayOff) return [];
  const busy = metOn(taskId).filter(({ day }) => isOut(day()));
  return busy.sort((a, b) => b.day().backTime - a.day().backTime);
}
const isLate = ({ day }: typeof father): boolean => day().backTime * HOUR >= game.mgrGameTimer.dayEndTime;
/** Whether nobody can read a page today, as one of them works into the night. */
export const isForAnotherDay = (taskId: number): boolean => busyOn(taskId).some(isLate);
/** Whether tonight nobody knows if it can be read tomorrow: only whoever works late today is surely home for supper then. */
export const mayBeForAnotherDay = (taskId: number): boolean =>
  !cfg.get_small_wish_db(taskId)?.bDayOff && metOn(taskId).some((one) => one !== sister && !isLate(one));
/** Until when one of them has to work or sits in class. Nobody who works late every day keeps a page waiting for ever. */
function whyBusy(taskId: number): Later | undefined {
  const [last] = game.mgrPlot.isTaskExecuting(taskId) ? busyOn(taskId) : [];
  if (!last) return undefined;
  const says = `${last.called}${last.errand()}`;
  if (!isLate(last)) return later(`${says}, ${last.day().backTime}:00以后再来`, last.day().backTime);
  return isNew(taskId) ? { says: `${says}, 明天再来` } : undefined;
}

/** Why a step waits that is a talk with the family, while mother, father and sister sit on the hill, or while the little brother has not come home. */
export function whyFamilyWaits(taskId: number): Later | undefined {
  const row = cfg.get_plot_main_task_db(taskId);
  if (row && game.mgrBrother.isMissedIn(row)) return { says: '小满还没回来' };
  const storyId = row?.executeTaskStoryId;
  // What is wished for from day to day says by itself when it fits, such as their visit.
  if (cfg.get_small_wish_db(taskId)) return whyBusy(taskId);
  if (!storyId || !game.mgrCataclysm.isParentsLeave()) return undefined;
  return speakersIn(storyId).length > 0 ? { says: `家里人在山上, ${game.mgrCataclysm.tellParentsReturn()}` } : undefined;
}
/** Whether it waits for them until the water comes, and is over then: whoever has said yes to the water goes on without that talk. */
export const isMissedForGood = (taskId: number): boolean =>
  game.mgrCataclysm2.isInCountDown() && cfg.get_plot_main_task_db(taskId)?.bDry === true && whyFamilyWaits(taskId) !== undefined;

/** The stories to play before a talk at home: whoever has a word in it, and is at work or in school, comes for a moment. */
export const homeComingsFor = (storyId: number): number[] =>
  speakersIn(storyId)
    .filter(({ hours }) => isOut(hours()))
    .map(({ npcName }) => homeComingOf(npcName, game.mgrGameTimer.getCurDayIndex()));
