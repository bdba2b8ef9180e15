import { cfg } from '@/cfg';
import type { OptionRow } from '@/game/options/rows';
import { takeTime } from '@/world/work/takeTime';
import { game } from '@/zvframework/game';
import { HOUR } from '@/zvframework/tools/time';
import { homeComingsFor } from './familyAway';
import type { StoryEnd, StoryStage } from './mgrStory';
import type { PlotMainTaskRow } from './rows';

/** An answer in a talk that belongs to a step of a story. */
export interface TaskOption {
  /** Id of the step. */
  taskId: number;
  content: string;
  callback(stage: StoryStage | null): void;
}

/** Whether a place is within `range` map units of the player, in both directions. */
export function isNear(place: { x: number; y: number } | undefined, range: number): boolean {
  const role = game.mgrGame.getRolePos();
  return place !== undefined && Math.abs(place.x - role.x) <= range && Math.abs(place.y - role.y) <= range;
}
/** Whether the player is at the place where a step has to happen. True for a step without one. */
export const isThere = (pathPoint = '', range = 0): boolean => !pathPoint || !range || isNear(game.mgrGame.getPathPointData(pathPoint), range);

/** Minutes from which a step counts as a journey, from which the player must be back before the day is over. */
const JOURNEY_MINUTES = 60;
/** Returns the last hour at which a step can begin. */
export const lastHourOf = ({ minutes = 0 }: PlotMainTaskRow): number =>
  minutes >= JOURNEY_MINUTES ? game.mgrGameTimer.dayEndTime / HOUR - minutes / 60 : Number.POSITIVE_INFINITY;
/** Mood that time with somebody brings, however long it is, so that nobody is sadder after a good talk. */
const COMPANY_MOOD = 2;
function whyNot(row: PlotMainTaskRow): string {
  const { price = 0, needs = [], bGives } = row;
  const { mgrBag, mgrGameTimer, mgrPlot } = game;
  const [missing] = needs.find(([itemId, amount]) => mgrBag.getItemAmount(itemId) < amount) ?? [];
  if (bGives && missing) return `${cfg.get_item_template_db(missing)?.name}不够, 先去买`;
  if (!mgrBag.affords(price)) return '余额不足!';
  if (mgrGameTimer.getHour() <= lastHourOf(row)) return '';
  return mgrPlot.isThereTomorrow(row.id) ? '今天来不及了, 明天早点来' : '今天来不及了, 也不要紧';
}

/** An answer with the words on its button, the story that is told first, and what follows. */
interface Deed {
  taskId: number;
  content: string;
  storyId?: number;
  /** The row with which the story has to end for `act` to follow. Without one, any. */
  endId?: number;
  /** The house whose room is shown, if it isn't behind the door at which the story is told. */
  room?: string;
  act(): void;
  minutes?: number;
  price?: number;
  /** Returns why the deed can't be done now, or ''. */
  refusal?(): string;
}

const beginning = ({ id, title, firstReceiveTitle = title, firstReceiveStoryId }: PlotMainTaskRow): Deed => ({
  taskId: id,
  content: firstReceiveTitle,
  storyId: firstReceiveStoryId,
  act: () => game.mgrPlot.accept(id),
});
const reward = ({ id, title, finishTitle = title, finisTaskStoryId, finishTaskStoryEndId }: PlotMainTaskRow): Deed => ({
  taskId: id,
  content: finishTitle,
  storyId: finisTaskStoryId,
  endId: finishTaskStoryEndId,
  act: () => void game.mgrPlot.obtainTaskReward(id),
});
/** Returns what a step asks for, with the money, the minutes and the items that it takes, and the food in it. */
function deed(row: PlotMainTaskRow, npcTag: string): Deed {
  const { id, executeTitle: name = row.title, price: needCoin = 0, minutes: needMins = 0, fills: fullNum = 0, needs = [], bGives } = row;
  const given = bGives ? needs.map(([itemId, amount]): [number, number] => [itemId, -amount]) : [];
  const feelNum = needMins && row.executeTaskStoryId ? COMPANY_MOOD : 0;
  const takes: OptionRow = { id, name, needCoin, needMins, feelNum, fullNum, effects: given.length ? [{ do: 'items', list: given }] : [] };
  return {
    taskId: id,
    content: game.GameProxy.pricedName(takes),
    storyId: row.executeTaskStoryId,
    endId: row.executeTaskStoryEndId,
    ...(row.bAtHome && { room: row.executeTaskNpcTag }),
    act: () => {
      game.mgrTask.finishBaseTask(row.baseTaskId ?? 0);
      if (needCoin || needMins || fullNum || given.length) game.GameProxy.useOption(takes);
      const next = cfg.get_fix_NPC_option_db(row.executeOptionId ?? 0);
      if (next && game.GameProxy.isOffered(next)) game.GameProxy.useOption(next, npcTag);
      // Food or a few coins that are handed over in the talk are in the bag when it ends.
      if (game.mgrPlot.isToClaim(id) && (row.bBrief || game.mgrPlot.needsNoWindow(id))) {
        game.mgrPlot.obtainTaskReward(id);
        game.mgrHud.commitTask();
      }
    },
    minutes: needMins,
    price: needCoin,
    refusal: () => whyNot(row),
  };
}

/** Tells the story of a deed, in the current dialog or in one of its own, and does the deed if the story ends where it has to. */
function carryOut(deed: Deed, npcTag: string, stage: StoryStage | null): void {
  const tip = deed.refusal?.();
  if (tip) game.mgrTip.showMsgTip(tip);
  else takeTime({ minutes: deed.minutes ?? 0, price: deed.price ?? 0 }, () => tellAndAct(deed, npcTag, stage));
}
function tellAndAct({ storyId, endId, room, act }: Deed, npcTag: string, stage: StoryStage | null): void {
  if (!storyId) {
    act();
    return;
  }
  const onEnd: StoryEnd = (_number, _dialog, lastStoryId) => void ((!endId || lastStoryId === endId) && act());
  const tell = ([id, ...others]: readonly number[]): void => {
    const then = others.length > 0 ? () => tell(others) : onEnd;
    if (stage?.isValid) stage.showNewStory(id!, null, null, then, false, room ?? npcTag);
    else game.mgrStory.playStory(id, null, null, then, room ?? npcTag);
  };
  tell([...game.mgrBrother.getWayTo(npcTag, storyId), ...(room ? homeComingsFor(storyId) : []), storyId]);
}

/** Returns the answers of a person: stories that can begin, then rewards, then steps to do. */
export function taskOptions(npcTag: string, starts: readonly number[], finished: readonly number[], executing: readonly number[]): TaskOption[] {
  const rows = (ids: readonly number[]) => ids.flatMap((id) => cfg.get_plot_main_task_db(id) ?? []);
  const deeds = [
    ...rows(starts).map(beginning),
    ...rows(finished)
      .filter((row) => isThere(row.receiveTaskPathPointId, row.receiveTaskRange))
      .map(reward),
    ...rows(executing)
      .filter((row) => isThere(row.finishTaskPathPoint, row.fishTaskRange))
      .map((row) => deed(row, npcTag)),
  ];
  return deeds.flatMap((one) =>
    one.content ? [{ taskId: one.taskId, content: one.content, callback: (stage: StoryStage | null) => carryOut(one, npcTag, stage) }] : [],
  );
}
