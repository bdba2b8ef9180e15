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

/** Stories of those whom the patrol sends home, by their numbers. */
const GOES = 303_006_000;

/** What can be chosen in a talk. */
export interface TalkOption extends ExtraOption {
  callback(stage: StoryStage | null): void;
}

/**
 * What somebody says to the player now: with his first line he makes himself known, or with one for newcomers; then what he has not said yet, first
 * what fits the moment; then what has not been heard for longest. In some minutes there is only one thing to say. Nobody says the same twice running while he has his usual word, which else he only
 * says for want of others; what is written on a door is so until it changes.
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

/** Seconds between two looks at whether the last screen has gone. One may follow the other, so it has to be so twice. Inside nobody sees the street meanwhile. */
const LOOKS = { street: 0.5, inside: 0.1 };
/** What the player has just done there, if somebody has a story to tell about it: nobody has to ask for that. */
const toldAt = (tag: string, before: readonly unknown[]): TaskOption | undefined =>
  game.mgrPlot
    .getTaskOptions(tag)
    .find(
      ({ taskId, content }) =>
        !before.includes(content) && game.mgrPlot.isTaskFinished(taskId) && cfg.get_plot_main_task_db(taskId)?.finisTaskStoryId !== undefined,
    );
/**
 * As soon as nothing lies over the town, he goes on talking if he has something new to offer or has just got what he waited for, but not into the night. `bInside`: also without it,
 * unless the player has gone to work or set out.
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

/** Whether somebody has a task for the player, or waits for one to be brought. */
export const isHaveTask = (npcTag: string): boolean => game.mgrPlot.getTaskOptions(npcTag).length > 0;

/** What can be done with somebody, in the order in which it is shown. */
export function getOptions(actor: Speaker, optionIds: readonly number[]): TalkOption[] {
  const tag = actor.interactiveName;
  const options: TalkOption[] = [];
  const rows = optionIds.flatMap((id) => cfg.get_fix_NPC_option_db(id) ?? []);
  const talks = game.mgrPlot.getTaskOptions(tag);
  // One mark leads, and not two.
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

/** Days named in a condition, as the first one on which it may hold: `DAY>=4`, `DAY>3`. */
const DAYS = /DAY>(=?)(\d+)/g;
/** Days by which something may come after the first that a door will hold, and be told with it: nobody waits for what is months away. */
const SOON_AFTER = 14;
/** When something comes that only the day or the hour still keeps away: `上午10点起`, `今天17点起`, `第4天起`. */
function comesWhen(row: OptionRow): { day: number; says: string } | undefined {
  const today = game.mgrGameTimer.getCurDayIndex();
  const { Condition: when = '', hours } = row;
  const days = [...when.matchAll(DAYS)].map(([, bFrom, day]) => Number(day) + (bFrom ? 0 : 1)).sort((a, b) => a - b);
  const isThen = (day: number) => {
    // Nobody promises what hangs on the weather.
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
  // What was there today may be something else by then.
  if (hours && isThen(today + 1)) return { day: today + 1, says: `明天${hours.from}点起` };
  const first = days.find((day) => day > today && isThen(day));
  return first === undefined ? undefined : { day: first, says: `第${first}天起` };
}
/** What a door that holds nothing today will hold: nobody goes in for a line of words alone and wonders. */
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

/** As many as a talk has room for beside the way out. What a task waits for stays among them. */
function fitting(options: readonly TalkOption[]): TalkOption[] {
  const spare = Math.max(0, options.length + 1 - game.mgrStory.MOST_OPTIONS);
  const others = options.filter(({ bTask }) => !bTask);
  const left = others.slice(Math.max(0, others.length - spare));
  return options.filter((option) => !left.includes(option));
}

/** A tap on somebody's title: he says his word, and offers what he has. */
export function startInteractive(actor: Speaker): void {
  const tag = actor.interactiveName;
  const deed = meet(tag);
  if (deed) {
    deed();
    // It opens by itself at the end of his way: a finger that sends him on hires nobody.
    catchEarlyTap();
    return;
  }
  // With a dinner guest, the dinner's story begins at once, the first time, unless he is at work or was sent there for something else.
  const treat = game.mgrLove.isRestaurantCanTreat(tag, game.mgrLove.getTreatNpcId());
  if (treat && !treat.bGreeted && !trips.busy && !game.mgrPlot.isSentTo(tag)) {
    game.mgrLove.greetTwo(treat);
    return;
  }
  // Whoever comes on the stroke finds what the card has foretold for that hour.
  game.mgrPlot.settle();
  const answer = getCondition(tag);
  if (!answer) return;
  game.mgrOptions.hear(tag, answer.id);
  actor.database?.setData('bTalking', true);
  const usable = fitting([...game.mgrLove.getTalkOptions(tag), ...getOptions(actor, answer.option)]);
  const own = actor.tells?.(answer.bMinimumGuarantee === true, usable.length);
  const options = own?.bAlone ? [] : own || usable.length ? usable : getLaterOptions(answer.option);
  // A house without options says that it has nothing for him.
  const bForNothing = !own && !options.length && tag.startsWith('Building');
  // Nobody has to buy something to get away.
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
