import { cfg } from '@/cfg';
import type { OptionConditionRow, OptionRow } from '@/game/options/rows';
import type { ExtraOption, StoryStage } from '@/game/story/mgrStory';
import type { TaskOption } from '@/game/story/taskOptions';
import type { Speaker } from '@/world/actors/theWorld';
import { isBusy } from '@/world/busy';
import { Condition } from '@/world/condition/Condition';
import { GameController } from '@/world/control/GameController';
import { trips } from '@/world/trips';
import { game } from '@/zvframework/game';
import { isOnErrand, meet } from '@/zvframework/leadTo';
import { DialogBase } from '@/zvframework/view/DialogBase';
import { catchEarlyTap } from '@/zvframework/view/lateTap';

/** Id of a person's story when the patrol sends them home, less their own id. */
const GOES = 303_006_000;

/** An option that the player can choose in a talk. */
export interface TalkOption extends ExtraOption {
  callback(stage: StoryStage | null): void;
}

/**
 * Returns what a person says to the player now. First comes a line for this very moment, then at the first meeting an introduction, then lines that
 * the player hasn't heard, beginning with those that fit the moment, then the one heard longest ago. The usual line (`bMinimumGuarantee`) comes only
 * if there is no other, or in place of the same line twice in a row.
 */
export function getCondition(npcTag: string): OptionConditionRow | undefined {
  const rows = game.mgrGame.feedbackConditionConfigs.get(npcTag) ?? [];
  const holding = rows.filter((row) => !row.bMinimumGuarantee && Condition.holds(row.Condition, `fix_NPC_option_condition_db ${row.id}`));
  const now = holding.find(({ bNow }) => bNow);
  if (now) return now;
  const heard = game.mgrOptions.heardFrom(npcTag);
  const first = heard.length === 0 && (holding.find(({ bFirst }) => bFirst) ?? holding.find(({ Condition: when }) => when === ''));
  if (first) return first;
  const next = game.mgrOptions.turnOf(npcTag, holding, ({ Condition: when }) => when !== '');
  const usual = rows.findLast((row) => row.bMinimumGuarantee);
  const bAgain = next !== undefined && next.id === heard.at(-1) && cfg.get_story_db(next.storyId)?.talker !== undefined;
  return bAgain ? (usual ?? next) : (next ?? usual);
}

/**
 * Seconds between two checks whether all dialogs have closed. Two checks in a row have to find none, because one dialog may follow another. Inside
 * they are shorter, so that the street isn't seen in between.
 */
const LOOKS = { street: 0.5, inside: 0.1 };
/** Returns the person's story about what the player has just done there, which begins by itself; undefined if there is none. */
const toldAt = (tag: string, before: readonly unknown[]): TaskOption | undefined =>
  game.mgrPlot
    .getTaskOptions(tag)
    .find(
      ({ taskId, content }) =>
        !before.includes(content) && game.mgrPlot.isTaskFinished(taskId) && cfg.get_plot_main_task_db(taskId)?.finisTaskStoryId !== undefined,
    );
/**
 * Goes on with a talk when all dialogs have closed, if the person has something new to offer or a story to tell, but not in the evening. `bInside`:
 * goes on anyway, unless the player has begun a job or an errand.
 */
function talkOnAfter(actor: Speaker, bInside: boolean): void {
  const tag = actor.interactiveName;
  const offered = (): unknown[] => [
    ...(getCondition(tag)?.option ?? []).filter((id) => game.GameProxy.isOffered(cfg.get_fix_NPC_option_db(id)!)),
    ...game.mgrPlot.getTaskOptions(tag).map(({ content }) => content),
  ];
  const before = offered();
  let free = 0;
  const stop = GameController.ins?.registerCallback(
    () => {
      free = DialogBase.hasDialogExists() ? 0 : free + 1;
      if (free < 2 && !game.mgrDay.bInLight) return;
      stop?.();
      if (game.mgrDay.bInLight) return;
      const bStays = bInside && !isBusy() && !isOnErrand();
      const told = toldAt(tag, before);
      if (told) told.callback(null);
      else if (bStays || offered().some((id) => !before.includes(id))) startInteractive(actor);
    },
    LOOKS[bInside ? 'inside' : 'street'],
  );
}

/** Whether a person has a task for the player, or waits for the player to finish one. */
export const isHaveTask = (npcTag: string): boolean => game.mgrPlot.getTaskOptions(npcTag).length > 0;

/** Returns the options of a talk with this person, in the order in which they are shown. */
export function getOptions(actor: Speaker, optionIds: readonly number[]): TalkOption[] {
  const tag = actor.interactiveName;
  const options: TalkOption[] = [];
  const rows = optionIds.flatMap((id) => cfg.get_fix_NPC_option_db(id) ?? []);
  const talks = game.mgrPlot.getTaskOptions(tag);
  // Only one option is marked as the next step of a task.
  const meant = game.mgrPlot.getMeant(tag, rows.filter(game.GameProxy.isOffered), talks);
  const bCounters = game.mgrGame.getNpcFeedbackConfig(tag)?.bCounters === true;
  for (const row of rows) {
    if (game.GameProxy.isWorkOfToday(row))
      options.push({ content: `${row.name}\n今天干过了`, bNotNow: true, callback: () => game.mgrTip.showMsgTip('今天干过了，明天再来') });
    if (!game.GameProxy.isOffered(row)) continue;
    const bTask = row === meant;
    const callback = () => {
      const bInside = bCounters && !row.work && row.effects.every((effect) => effect.do === 'open');
      if (row.bLeadsOn || bInside) talkOnAfter(actor, bInside);
      game.GameProxy.tryUseOption(row, tag, { uid: actor.uuid });
    };
    if (row.needCoin || !row.adEventId) options.push({ content: game.GameProxy.tellOption(row), bTask, callback });
    else if (game.mgrAd.preCheckCanTriggerAdEvent(row.adEventId) && !(row.type === 10 && game.mgrGame.isBycycleVip())) {
      game.mgrSdk.statisVideoPointEvent(row.adEventId, 1);
      options.push({ content: row.name, bAd: true, bTask, callback });
    }
  }
  options.push(...game.mgrDelivery.getTalkOptions(tag), ...talks.map((talk) => ({ ...talk, bTask: talk === meant })));
  const person = game.mgrGame.getNpcFeedbackConfig(tag);
  if (person?.bCanPunish && game.mgrSecurityGuard.isWorking()) {
    const punish = () => {
      game.mgrGame.setNpcPunished(tag);
      game.mgrSecurityGuard.finishWarnTanfan();
      if (cfg.get_story_db(GOES + person.id)) game.GameProxy.playStory(GOES + person.id, '', null, null, tag);
    };
    options.push({ content: '违规惩罚', bTask: true, callback: punish });
  }
  return options;
}

/** Finds days in a condition, such as `DAY>=4` and `DAY>3`. */
const DAYS = /DAY>(=?)(\d+)/g;
/** Days after the first coming offer within which others are announced too. Players don't wait for something that is months away. */
const SOON_AFTER = 14;
/** Returns when an offer opens that only lacks its day or hour, in words such as `上午10点起`, `今天17点起`, `第4天起`; undefined for all others. */
function comesWhen(row: OptionRow): { day: number; says: string } | undefined {
  const today = game.mgrGameTimer.getCurDayIndex();
  const { Condition: when = '', hours } = row;
  const days = [...when.matchAll(DAYS)].map(([, bFrom, day]) => Number(day) + (bFrom ? 0 : 1)).sort((a, b) => a - b);
  const isThen = (day: number) => {
    // Offers that depend on the weather aren't announced.
    const then: Record<string, number> = {
      DAY: day,
      WEEKDAY: (game.mgrGameTimer.getWeekDay() + day - today) % 7,
      RAIN: Number.NaN,
      SNOW: Number.NaN,
    };
    return Condition.holds(when, `fix_NPC_option_db ${row.id}`, (name) => then[name] ?? null);
  };
  if (hours && game.GameProxy.isOfferedToday(row) && game.mgrGameTimer.getHour() < hours.from)
    return { day: today, says: `${hours.from < 12 ? '上午' : '今天'}${hours.from}点起` };
  // Asks about tomorrow itself, because today's offer may be another one by then.
  if (hours && isThen(today + 1)) return { day: today + 1, says: `明天${hours.from}点起` };
  const first = days.find((day) => day > today && isThen(day));
  return first === undefined ? undefined : { day: first, says: `第${first}天起` };
}
/** Returns the coming offers of a door that has none today, so that the player knows that there will be some. */
function getLaterOptions(optionIds: readonly number[]): TalkOption[] {
  const coming = optionIds.flatMap((id) => {
    const row = cfg.get_fix_NPC_option_db(id);
    const when = row && !game.mgrOptions.isUsed(row) && comesWhen(row);
    return when ? { name: row.name, ...when } : [];
  });
  const first = Math.min(...coming.map(({ day }) => day));
  return coming
    .filter(({ day }) => day <= first + SOON_AFTER)
    .map(({ name, says }) => ({ content: `${name}\n${says}`, bNotNow: true, callback: () => game.mgrTip.showMsgTip(`${name}：${says}`) }));
}

/** Leaves out the last options if a talk has no room for all. Those for a task stay. */
function fitting(options: readonly TalkOption[]): TalkOption[] {
  const spare = Math.max(0, options.length + 1 - game.mgrStory.MOST_OPTIONS);
  const others = options.filter(({ bTask }) => !bTask);
  const left = others.slice(Math.max(0, others.length - spare));
  return options.filter((option) => !left.includes(option));
}

/** Begins a talk with a person, who says a line and offers options. */
export function startInteractive(actor: Speaker): void {
  const tag = actor.interactiveName;
  const deed = meet(tag);
  if (deed) {
    deed();
    // This opens by itself at the end of the player's way, so an early tap must choose nothing.
    catchEarlyTap();
    return;
  }
  // The first time with a dinner guest, the dinner's story begins at once, unless the player is at work or was sent there for something else.
  const treat = game.mgrLove.isRestaurantCanTreat(tag, game.mgrLove.getTreatNpcId());
  if (treat && !treat.bGreeted && !trips.busy && !game.mgrPlot.isSentTo(tag)) {
    game.mgrLove.greetTwo(treat);
    return;
  }
  // A player who comes exactly at the hour that the card has named finds the task open.
  game.mgrPlot.settle();
  const answer = getCondition(tag);
  if (!answer) return;
  game.mgrOptions.hear(tag, answer.id);
  actor.database?.setData('bTalking', true);
  const usable = fitting([...game.mgrLove.getTalkOptions(tag), ...getOptions(actor, answer.option)]);
  const own = actor.tells?.(answer.bMinimumGuarantee === true, usable.length);
  const options = own?.bAlone ? [] : own || usable.length ? usable : getLaterOptions(answer.option);
  // A house without options tells the player that there is nothing to do.
  const bForNothing = !own && !options.length && tag.startsWith('Building');
  // Adds a way out, so that the player needn't choose an offer.
  if (options.length || bForNothing) options.push({ content: bForNothing ? '走了' : '下次再说', callback: () => {} });
  const hint = bForNothing ? '（眼下这儿没有你能办的事。）' : '';
  let stage: StoryStage | null = null;
  stage = game.GameProxy.playStory(
    own?.storyId ?? answer.storyId,
    hint,
    options,
    (number, open) => options[number - 1]?.callback(open ?? stage),
    tag,
  );
  game.mgrSdk.statisCommonEvent(game.mgrGame.getNpcFeedbackConfig(tag)!.statisPoint);
}
