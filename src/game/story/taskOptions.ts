import { cfg } from '@/cfg';
import type { OptionRow } from '@/game/options/rows';
import { takeTime } from '@/world/work/takeTime';
import { game } from '@/zvframework/game';
import { HOUR } from '@/zvframework/tools/time';
import { homeComingsFor } from './familyAway';
import type { StoryEnd, StoryStage } from './mgrStory';
import type { PlotMainTaskRow } from './rows';

/** Something in a talk that has to do with a story. */
export interface TaskOption {
  /** The step to which it belongs. */
  taskId: number;
  content: string;
  callback(stage: StoryStage | null): void;
}

/** Whether that is within `range` of the player, both ways. */
export function isNear(place: { x: number; y: number } | undefined, range: number): boolean {
  const role = game.mgrGame.getRolePos();
  return place !== undefined && Math.abs(place.x - role.x) <= range && Math.abs(place.y - role.y) <= range;
}
/** The player is where it has to happen, if it matters. */
export const isThere = (pathPoint = '', range = 0): boolean => !pathPoint || !range || isNear(game.mgrGame.getPathPointData(pathPoint), range);

/** Minutes from which on a way counts as a journey, with time to be back before the day is over. */
const JOURNEY = 60;
/** The hour after which nobody begins it today. */
export const lastHourOf = ({ minutes = 0 }: PlotMainTaskRow): number =>
  minutes >= JOURNEY ? game.mgrGameTimer.dayEndTime / HOUR - minutes / 60 : Number.POSITIVE_INFINITY;
/** Mood that some time with somebody brings, however long it is: nobody comes out of a good talk sadder. */
const COMPANY = 2;
function whyNot(row: PlotMainTaskRow): string {
  const { price = 0, needs = [], bGives } = row;
  const { mgrBag, mgrGameTimer, mgrPlot } = game;
  const [missing] = needs.find(([itemId, amount]) => mgrBag.getItemAmount(itemId) < amount) ?? [];
  if (bGives && missing) return `${cfg.get_item_template_db(missing)?.name}不够, 先去买`;
  if (!mgrBag.affords(price)) return '余额不足!';
  if (mgrGameTimer.getHour() <= lastHourOf(row)) return '';
  return mgrPlot.isThereTomorrow(row.id) ? '今天来不及了, 明天早点来' : '今天来不及了, 也不要紧';
}

/** One such thing: what the button says, the story that is told first, and what comes of it. */
interface Deed {
  taskId: number;
  content: string;
  storyId?: number;
  /** The row with which the story has to end for anything to come of it; any, without one. */
  endId?: number;
  /** Whose rooms are seen, when not those behind the door at which it is told. */
  room?: string;
  act(): void;
  minutes?: number;
  price?: number;
  /** Why it can't be done now, or ''. */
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
/** What the step itself asks for, with the money, the minutes and the things that it takes, and what is eaten there. */
function deed(row: PlotMainTaskRow, npcTag: string): Deed {
  const { id, executeTitle: name = row.title, price: needCoin = 0, minutes: needMins = 0, fills: fullNum = 0, needs = [], bGives } = row;
  const given = bGives ? needs.map(([itemId, amount]): [number, number] => [itemId, -amount]) : [];
  const feelNum = needMins && row.executeTaskStoryId ? COMPANY : 0;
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
      // A bite or a few coins that are handed over in a talk are in his bag when it ends.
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

/** Tells the story of a deed, on the stage of the present talk or on one of its own, and does it when the story ends where it has to. */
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

/** What somebody begins, pays and lets the player do, in that order. */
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
