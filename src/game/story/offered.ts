import { cfg } from '@/cfg';
import type { OptionRow } from '@/game/options/rows';
import { Condition } from '@/world/condition/Condition';
import { game } from '@/zvframework/game';
import { type Later, later } from '@/zvframework/later';
import { isFarther, wanderers } from '@/zvframework/leadTo';
import { sum } from '@/zvframework/tools/data';
import { hoursText } from '@/zvframework/tools/texts';
import { deedOf } from './steps';

/** Returns a filter for options that give one of these items, for a price or for free. */
const hands =
  (things: readonly number[]) =>
  ({ effects }: OptionRow): boolean =>
    effects.some((effect) => effect.do === 'items' && effect.list.some(([itemId, amount]) => amount > 0 && things.includes(itemId)));
/** Returns the counters that an option opens. */
const countersOf = ({ effects }: OptionRow): number[] =>
  effects.flatMap((effect) => (effect.do === 'open' && effect.view === 'vGeneralShopDialog' ? (effect.context as { type: number }).type : []));
/** Returns a filter for options that open a counter with one of these items. */
const sells =
  (things: readonly number[]) =>
  (row: OptionRow): boolean =>
    countersOf(row).some((type) => game.mgrShop.isSoldAt(type, things));

/** Returns a filter for the option whose use the step counts. */
function isUseOf(taskId: number): (row: OptionRow) => boolean {
  const { exeMsg, param } = deedOf(taskId) ?? {};
  return ({ id }) => exeMsg === 'MSG_USE_OFFER' && String(id) === param;
}

/** Returns a filter for options that the step calls by their name. */
function isNamedBy(taskId: number): (row: OptionRow) => boolean {
  const { title, shortDesc = '', tip = '' } = cfg.get_plot_main_task_db(taskId) ?? {};
  return ({ name }) => `${title} ${shortDesc} ${tip}`.includes(name);
}

/** Returns which of these offers the step means. */
export function askedBy(taskId: number, offered: readonly OptionRow[]): readonly OptionRow[] {
  const { exeMsg = '', param } = deedOf(taskId) ?? {};
  const { mgrOptions, mgrPlot } = game;
  const [place = ''] = mgrPlot.wayOf(taskId);
  const work = mgrOptions.wayToWork(place);
  if (work) return offered.filter(work.isMeant);
  const lacking = [...mgrPlot.lackingThings(taskId), ...[wanderers[place]?.buys?.() ?? []].flat()];
  const bBuys = lacking.length > 0;
  const things = exeMsg === 'MSG_HAVE_ITEM' || exeMsg === 'MSG_GOT_ITEM' ? [...lacking, Number(param)] : lacking;
  const isOtherThing = ({ effects }: OptionRow) => things.length > 0 && effects.some((effect) => effect.do === 'items');
  const ways: ((row: OptionRow) => boolean | undefined)[] = [
    hands(things),
    // A player who has to bring something is shown the shelf where it lies.
    sells(things),
    ({ does }) => bBuys && does?.some((one) => one === 'MSG_GOT_ITEM'),
    ({ name }) => name === mgrPlot.sightOf(taskId),
    isUseOf(taskId),
    isNamedBy(taskId),
    ({ work }) => exeMsg === 'MSG_FINISH_JOB' && work?.jobId !== undefined && String(work.jobId) === param,
    // Some options count for a step only under a condition.
    ({ id, does }) => does?.some((one) => typeof one !== 'string' && one[0] === exeMsg && Condition.holds(one[1], `fix_NPC_option_db ${id}`)),
    (row) => row.does?.some((one) => one === exeMsg) && !isOtherThing(row),
    // A step that asks for a talk with a person counts whatever the player does there.
    () => exeMsg === 'MSG_NPC_INTERACTIVE',
    // The step begins at this door and goes on behind it.
    game.GameProxy.leadsIn,
    () => offered.length === 1,
  ];
  const isMeant = ways.find((fits) => offered.some(fits));
  return isMeant ? offered.filter(isMeant) : [];
}

/** Returns the items that the step still lacks, and how many. */
function wantedFor(taskId: number): [itemId: number, amount: number][] {
  const { needs = [], baseTaskId = 0 } = cfg.get_plot_main_task_db(taskId) ?? {};
  const { exeMsg, param } = cfg.get_base_task_db(baseTaskId) ?? {};
  const [done, wanted] = game.mgrTask.getBaseTaskProgress(baseTaskId);
  const lacking = needs.map(([itemId, amount]): [number, number] => [itemId, amount - game.mgrBag.getItemAmount(itemId)]);
  if (exeMsg === 'MSG_HAVE_ITEM' || exeMsg === 'MSG_GOT_ITEM') lacking.push([Number(param), wanted - done]);
  return lacking.filter(([, amount]) => amount > 0);
}
/** Returns the 元 for these items at the counters that this option opens. */
const paidFor = (row: OptionRow, things: readonly [itemId: number, amount: number][]): number =>
  sum(countersOf(row).map((type) => game.mgrShop.priceAt(type, things)));
/** Returns the 元 for these items where the player can buy any number at once, which is cheapest; 0 elsewhere. */
const lotFor = ({ effects }: OptionRow, things: readonly [itemId: number, amount: number][]): number =>
  effects.some((effect) => effect.do === 'open' && effect.view === 'vBuildingMaterialsShopDialog')
    ? (game.mgrBuildingMaterialsShop.priceOfLot(things) ?? 0)
    : 0;
/**
 * Returns the 元 that the player first pays at the place to which a step leads: the price of the option that is marked there, the price of the items
 * that the step needs, or else the lowest price behind the option (`bLeast`). 0 if the text of the step names its price, and for a meal, which can
 * also be had cheaper.
 */
export function feeOf(taskId: number): { price: number; bLeast?: boolean } {
  const { GameProxy, mgrOptions, mgrPlot, mgrTask } = game;
  const { price, shortDesc = '', executeTaskNpcTag } = cfg.get_plot_main_task_db(taskId) ?? {};
  // A favour for a neighbour has a step of its own.
  const bOther = mgrPlot.meantBy(taskId) !== taskId || mgrPlot.orderedFor(taskId) > 0;
  if (!mgrPlot.isTaskExecuting(taskId) || mgrTask.priceOf(shortDesc) > 0 || bOther) return { price: 0 };
  const wanted = wantedFor(taskId);
  if (price !== undefined || (executeTaskNpcTag && wanted.length === 0)) return { price: price ?? 0 };
  const [place = '', whom = place] = mgrPlot.wayOf(taskId);
  const first = wanderers[place]?.price?.();
  if (first !== undefined) return { price: first };
  if (mgrOptions.wayToWork(place) || mgrPlot.sightOf(taskId) || mgrTask.wantsFood(taskId)) return { price: 0 };
  const [meant] = askedBy(taskId, mgrOptions.offersOf(whom).filter(GameProxy.isOfferedToday));
  if (!meant || meant.work) return { price: 0 };
  const sure = GameProxy.priceOf(meant) || paidFor(meant, wanted);
  const least = sure || lotFor(meant, wanted) || GameProxy.leastOf(meant.effects);
  return { price: Number.isFinite(least) ? least : 0, bLeast: sure === 0 };
}

/** Whether the option is offered in dry weather, even if it is used up for today. */
const isOfDryDays = ({ id, Condition: condition }: OptionRow): boolean =>
  Condition.holds(condition, `fix_NPC_option_db ${id}`, (name) => (name === 'RAIN' || name === 'SNOW' ? 0 : null));
/** Whether only rain or snow keeps the option from being offered today. */
const isRainedOff = (row: OptionRow): boolean => !game.mgrOptions.isUsed(row) && !game.GameProxy.isOfferedToday(row) && isOfDryDays(row);

/** Returns the last hour at which the place offers what the step means. */
export function offeredUntil(taskId: number): number {
  const { GameProxy, mgrOptions, mgrPlot } = game;
  if (cfg.get_plot_main_task_db(taskId)?.executeTaskNpcTag || !mgrPlot.isTaskExecuting(taskId)) return Infinity;
  const [place = '', whom = place] = mgrPlot.wayOf(taskId);
  const meant = askedBy(taskId, mgrOptions.offersOf(whom).filter(GameProxy.isOfferedToday));
  return meant.length > 0 ? Math.max(...meant.map(({ hours, work }) => (hours ?? work)?.to ?? Infinity)) : Infinity;
}

/**
 * Returns when to come for the offer that a step asks for, if its place is open but doesn't offer it now: "松松肩膀: 每天 7:00-20:00", "请你吃饭: 今天做过了，明天再来".
 * Also if the player would arrive too late, or if the weather is wrong.
 */
export function whyNotOffered(taskId: number): Later | undefined {
  const { GameProxy, mgrGameTimer, mgrOptions, mgrPlot } = game;
  if (cfg.get_plot_main_task_db(taskId)?.executeTaskNpcTag || !mgrPlot.isTaskExecuting(taskId)) return undefined;
  const [place = '', whom = place] = mgrPlot.wayOf(taskId);
  const hour = mgrGameTimer.getHour();
  // A player who comes too early for work may sit down and wait.
  const isOff = ({ hours, work }: OptionRow) => (hours ? hour < hours.from || hours.to <= hour : work !== undefined && work.to < hour);
  const isTooFar = ({ hours, work }: OptionRow) => isFarther(place, ((hours ?? work)?.to ?? Number.POSITIVE_INFINITY) - hour);
  const offers = mgrOptions.offersOf(whom);
  const rainedOff = game.mgrWeather.isRainOrSnow() ? offers.filter(isRainedOff) : [];
  const today = () => offers.filter((row) => rainedOff.includes(row) || GameProxy.isOfferedToday(row));
  const meant = rainedOff.length > 0 || offers.some((row) => isOff(row) || isTooFar(row)) ? askedBy(taskId, today()) : [];
  const [first] = meant;
  const { from, to } = first?.hours ?? first?.work ?? {};
  if (to && meant.every(isOff)) return later(`${first!.name}: 每天 ${hoursText(from!, to)}`, from!);
  if (to && meant.every((row) => isOff(row) || isTooFar(row))) return { says: '今天赶不到了，明天再去' };
  if (first && meant.every((row) => rainedOff.includes(row))) return { says: `等${game.mgrWeather.isSnow() ? '雪' : '雨'}停了再来` };
  const isDone = (row: OptionRow) => row.once === 'day' && mgrOptions.isUsed(row);
  // Asked first, because the card asks several times a second, and on most days nothing there has been done yet.
  const ways = offers.some(isDone) ? askedBy(taskId, offers.filter(isOfDryDays)) : [];
  return ways.length > 0 && ways.every(isDone) ? { says: `${ways[0]!.name}: 今天做过了，明天再来` } : undefined;
}
