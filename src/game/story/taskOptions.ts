import { cfg } from '@/cfg';
import type { OptionRow } from '@/game/options/rows';
import { game } from '@/zvframework/game';
import type { StoryEnd, StoryStage } from './mgrStory';
import type { PlotMainTaskRow } from './rows';
import { whyNotYet } from './urgency';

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
function whyNot({ price = 0, minutes = 0, needs = [], bGives }: PlotMainTaskRow): string {
  const { mgrBag, mgrGameTimer } = game;
  const [missing] = needs.find(([itemId, amount]) => mgrBag.getItemAmount(itemId) < amount) ?? [];
  if (bGives && missing) return `${cfg.get_item_template_db(missing)?.name}不够, 先去买`;
  if (mgrBag.gold < price) return '余额不足!';
  return minutes >= JOURNEY && mgrGameTimer.getTodayTime() + 60 * minutes > mgrGameTimer.dayEndTime ? '今天来不及了, 明天早点来' : '';
}

/** What somebody begins, pays and lets the player do, in that order. A story told first has to end where the row says. */
export function taskOptions(npcTag: string, starts: readonly number[], finished: readonly number[], executing: readonly number[]): TaskOption[] {
  const option = (
    taskId: number,
    content: string,
    storyId: number | undefined,
    endId: number | undefined,
    act: () => void,
    refusal = () => '',
  ): TaskOption => ({
    taskId,
    content,
    callback: (stage) => {
      const tip = refusal();
      if (tip) return game.mgrTip.showMsgTip(tip);
      if (!storyId) return act();
      const onEnd: StoryEnd = (_number, _dialog, lastStoryId) => void ((!endId || lastStoryId === endId) && act());
      const tell = ([id, ...others]: readonly number[]): void => {
        const then = others.length > 0 ? () => tell(others) : onEnd;
        if (stage?.isValid) stage.showNewStory(id!, null, null, then, false, npcTag);
        else game.mgrStory.playStory(id, null, null, then, npcTag);
      };
      tell([...game.mgrBrother.getWayTo(npcTag, storyId), storyId]);
    },
  });
  const rows = (ids: readonly number[]) => ids.flatMap((id) => cfg.get_plot_main_task_db(id) ?? []);
  return [
    ...rows(starts).map((row) =>
      option(row.id, row.firstReceiveTitle ?? row.title, row.firstReceiveStoryId, 0, () => game.mgrPlot.unlockNewTaskId(row.id)),
    ),
    ...rows(finished)
      .filter((row) => isThere(row.receiveTaskPathPointId, row.receiveTaskRange))
      .map((row) =>
        option(
          row.id,
          row.finishTitle ?? row.title,
          row.finisTaskStoryId,
          row.finishTaskStoryEndId,
          () => void game.mgrPlot.obtainTaskReward(row.id),
          () => whyNotYet(row.id) ?? '',
        ),
      ),
    ...rows(executing)
      .filter((row) => isThere(row.finishTaskPathPoint, row.fishTaskRange))
      .map((row) => {
        const { id, executeTitle: name = row.title, price: needCoin = 0, minutes: needMins = 0, needs = [], bGives } = row;
        const given = bGives ? needs.map(([itemId, amount]): [number, number] => [itemId, -amount]) : [];
        const takes: OptionRow = { id, name, needCoin, needMins, effects: given.length ? [{ do: 'items', list: given }] : [] };
        const act = () => {
          game.mgrTask.finishBaseTask(row.baseTaskId ?? 0);
          if (needCoin || needMins || given.length) game.GameProxy.useOption(takes);
          const next = cfg.get_fix_NPC_option_db(row.executeOptionId ?? 0);
          if (next && game.GameProxy.isOffered(next)) game.GameProxy.useOption(next, npcTag);
        };
        return option(id, game.GameProxy.pricedName(takes), row.executeTaskStoryId, row.executeTaskStoryEndId, act, () => whyNot(row));
      }),
  ].filter(({ content }) => content);
}
