import { cfg } from '@/cfg';
import type { OptionRow } from '@/game/options/rows';
import { Condition } from '@/world/condition/Condition';
import { game } from '@/zvframework/game';
import { type Later, later } from '@/zvframework/later';
import { isFarther, wanderers } from '@/zvframework/leadTo';
import { sum } from '@/zvframework/tools/data';
import { hoursText } from '@/zvframework/tools/texts';
import { deedOf } from './steps';

/** Whether it hands over one of these things, for its price or for nothing. */
const hands =
  (things: readonly number[]) =>
  ({ effects }: OptionRow): boolean =>
    effects.some((effect) => effect.do === 'items' && effect.list.some(([itemId, amount]) => amount > 0 && things.includes(itemId)));
/** Counters behind an answer. */
const countersOf = ({ effects }: OptionRow): number[] =>
  effects.flatMap((effect) => (effect.do === 'open' && effect.view === 'vGeneralShopDialog' ? (effect.context as { type: number }).type : []));
/** Whether it opens a counter on which one of these things stands. */
const sells =
  (things: readonly number[]) =>
  (row: OptionRow): boolean =>
    countersOf(row).some((type) => game.mgrShop.isSoldAt(type, things));

/** Whether the step only wants that one answer, however often. */
function isUseOf(taskId: number): (row: OptionRow) => boolean {
  const { exeMsg, param } = deedOf(taskId) ?? {};
  return ({ id }) => exeMsg === 'MSG_USE_OFFER' && String(id) === param;
}

/** Whether the step calls it by its name. */
function isNamedBy(taskId: number): (row: OptionRow) => boolean {
  const { title, shortDesc = '', tip = '' } = cfg.get_plot_main_task_db(taskId) ?? {};
  return ({ name }) => `${title} ${shortDesc} ${tip}`.includes(name);
}

/** Which of these offers the step means. */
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
    // Whoever is to bring something is shown the shelf where it lies.
    sells(things),
    ({ does }) => bBuys && does?.some((one) => one === 'MSG_GOT_ITEM'),
    ({ name }) => name === mgrPlot.sightOf(taskId),
    isUseOf(taskId),
    isNamedBy(taskId),
    ({ work }) => exeMsg === 'MSG_FINISH_JOB' && work?.jobId !== undefined && String(work.jobId) === param,
    // Today this comes first, and on other days that.
    ({ id, does }) => does?.some((one) => typeof one !== 'string' && one[0] === exeMsg && Condition.holds(one[1], `fix_NPC_option_db ${id}`)),
    (row) => row.does?.some((one) => one === exeMsg) && !isOtherThing(row),
    // Whatever he does there, he has spoken with that person.
    () => exeMsg === 'MSG_NPC_INTERACTIVE',
    // It begins at this door, and goes on behind it.
    game.GameProxy.leadsIn,
    () => offered.length === 1,
  ];
  const isMeant = ways.find((fits) => offered.some(fits));
  return isMeant ? offered.filter(isMeant) : [];
}

/** Things that the step still lacks, and how many. */
function wantedFor(taskId: number): [itemId: number, amount: number][] {
  const { needs = [], baseTaskId = 0 } = cfg.get_plot_main_task_db(taskId) ?? {};
  const { exeMsg, param } = cfg.get_base_task_db(baseTaskId) ?? {};
  const [done, wanted] = game.mgrTask.getBaseTaskProgress(baseTaskId);
  const lacking = needs.map(([itemId, amount]): [number, number] => [itemId, amount - game.mgrBag.getItemAmount(itemId)]);
  if (exeMsg === 'MSG_HAVE_ITEM' || exeMsg === 'MSG_GOT_ITEM') lacking.push([Number(param), wanted - done]);
  return lacking.filter(([, amount]) => amount > 0);
}
/** 元 that go over the counter behind this answer for these things. */
const paidFor = (row: OptionRow, things: readonly [itemId: number, amount: number][]): number =>
  sum(countersOf(row).map((type) => game.mgrShop.priceAt(type, things)));
/** The same where he buys as many at a time as he likes: all at once they are cheapest. */
const lotFor = ({ effects }: OptionRow, things: readonly [itemId: number, amount: number][]): number =>
  effects.some((effect) => effect.do === 'open' && effect.view === 'vBuildingMaterialsShopDialog')
    ? (game.mgrBuildingMaterialsShop.priceOfLot(things) ?? 0)
    : 0;
/**
 * 元 that a step takes first where it leads, by the answer that is marked for it there: its price, that of the things for which he comes, or else the least
 * that one pays behind it (`bLeast`). Nothing for what the step says itself, or for a meal, which he may also have cheaper.
 */
export function feeOf(taskId: number): { price: number; bLeast?: boolean } {
  const { GameProxy, mgrOptions, mgrPlot, mgrTask } = game;
  const { price, shortDesc = '', executeTaskNpcTag } = cfg.get_plot_main_task_db(taskId) ?? {};
  // What he does for a neighbour has a step of its own.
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

/** Whether it is offered in dry weather, be it used up for today. */
const isOfDryDays = ({ id, Condition: condition }: OptionRow): boolean =>
  Condition.holds(condition, `fix_NPC_option_db ${id}`, (name) => (name === 'RAIN' || name === 'SNOW' ? 0 : null));
/** Whether in rain or snow only the sky keeps it from being offered today. */
const isRainedOff = (row: OptionRow): boolean => !game.mgrOptions.isUsed(row) && !game.GameProxy.isOfferedToday(row) && isOfDryDays(row);

/** The last hour of what a step means at the place to which it leads. */
export function offeredUntil(taskId: number): number {
  const { GameProxy, mgrOptions, mgrPlot } = game;
  if (cfg.get_plot_main_task_db(taskId)?.executeTaskNpcTag || !mgrPlot.isTaskExecuting(taskId)) return Infinity;
  const [place = '', whom = place] = mgrPlot.wayOf(taskId);
  const meant = askedBy(taskId, mgrOptions.offersOf(whom).filter(GameProxy.isOfferedToday));
  return meant.length > 0 ? Math.max(...meant.map(({ hours, work }) => (hours ?? work)?.to ?? Infinity)) : Infinity;
}

/**
 * When to come for what a step means, if the place is open, and that has not begun, or is over for today: "松松肩膀: 每天 7:00-20:00", or would be before
 * he is there, or had already: "请你吃饭: 今天做过了，明天再来"; or that it isn't done in this weather.
 */
export function whyNotOffered(taskId: number): Later | undefined {
  const { GameProxy, mgrGameTimer, mgrOptions, mgrPlot } = game;
  if (cfg.get_plot_main_task_db(taskId)?.executeTaskNpcTag || !mgrPlot.isTaskExecuting(taskId)) return undefined;
  const [place = '', whom = place] = mgrPlot.wayOf(taskId);
  const hour = mgrGameTimer.getHour();
  // Whoever comes too early for work may sit down and wait.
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
  // The card asks several times a second, and on most days nothing there has been done yet.
  const ways = offers.some(isDone) ? askedBy(taskId, offers.filter(isOfDryDays)) : [];
  return ways.length > 0 && ways.every(isDone) ? { says: `${ways[0]!.name}: 今天做过了，明天再来` } : undefined;
}
