import { cfg } from '@/cfg';
import type { PlotMainTaskRow } from '@/game/story/rows';
import { E_PLAYER_STATE, E_TASK_STATE, type JobId } from '@/zvframework/Const';
import { game } from '@/zvframework/game';
import { exact } from '@/zvframework/tools/data';
import { HOUR } from '@/zvframework/tools/time';
import { NOTHING_LOST, tellDebtFirst, tellMissedDebt, tellMissingFor } from './debts/purchases';
import { heldInAll, type Owed } from './debts/sums';
import { APP, lacksApp, whatToBuy } from './whatToBuy';

/** Targets from this number on aren't shown as numbers. */
const COUNTLESS = 100_000_000;
/** Targets from this number on are shown without tenths. */
const WHOLE = 20;
/** At most this many items of a reward are named. */
const MAX_NAMED_ITEMS = 2;
/** The place of both numbers in a text: what has been done, and what is wanted. */
const COUNT = '%c/%m';
const DEPOSIT = '%deposit';
/** The part of a step about eating, up to its end. It is replaced as a whole, because the player is less full again an hour after the meal. */
const FOOD = /%food.*/;
/** Whether the step asks the player to eat. */
export function wantsFood(taskId: number): boolean {
  const { exeMsg, param } = cfg.get_base_task_db(cfg.get_plot_main_task_db(taskId)?.baseTaskId ?? 0) ?? {};
  return game.mgrPlot.isTaskExecuting(taskId) && exeMsg === 'MSG_PLAYER_STATE' && param === String(E_PLAYER_STATE.full);
}
/** Returns the meal in the bag to eat first, and whether more food is needed. */
const tellFood = (missing: number): string => {
  const { mgrItems } = game;
  const meal = cfg.get_item_template_db(mgrItems.findMeal());
  return meal ? `先吃包里的${meal.name}${mgrItems.countMeals() < missing ? '，再买点' : ''}` : '买点吃的';
};

/** Returns the kinds of work that a step still waits for today, or for a finished step those that the player has done. */
function tellJobs(baseTaskId: number): string {
  const { each = [] } = cfg.get_base_task_db(baseTaskId) ?? {};
  const named = each === 'any' ? [] : each;
  const isDone = game.mgrTask.getBaseTaskState(baseTaskId) >= E_TASK_STATE.Finished;
  const isLeft = (job: string) => game.mgrTask.isStillMissing(baseTaskId, job) && !game.mgrOptions.isDoneToday(Number(job) as JobId);
  const told = named.filter((job) => (isDone ? game.mgrTask.hasCounted(baseTaskId, job) : isLeft(job)));
  const jobs = told.length > 0 ? told : named;
  const nameOf = (job: string | number) => cfg.get_job_base_info_db(Number(job))?.title ?? '';
  if (isDone) return jobs.map(nameOf).join('、');
  const next = game.mgrOptions.workToDo(({ work }) => jobs.some((job) => Number(job) === work.jobId))?.row.work.jobId;
  if (jobs.length > 1) game.mgrOptions.nameFirst(next);
  const [first, ...others] = [...jobs].sort((a, b) => Number(Number(b) === next) - Number(Number(a) === next)).map(nameOf);
  return others.length > 0 ? `${first}，或${others.join('、').replaceAll('看', '')}` : first!;
}

/** Returns a number as it is shown: small ones with a tenth, as money is written. It is never rounded up to the target. */
function readCount(amount: number, wanted = amount): number {
  if (wanted >= WHOLE) return Math.floor(exact(amount));
  const read = Math.round(amount * 10) / 10;
  return read >= wanted && amount < wanted ? Math.floor(amount * 10) / 10 : read;
}

/**
 * Returns the text of a task with its placeholders filled in. A finished task shows everything as done. A text that begins with "%taobao" is about
 * the shopping app; without the app it tells where to get it.
 * - "%c", "%m": what has been done, and what is wanted.
 * - "%short625": a price, and what the purse or the next debt would lack. "%down1": the same for the first payment on a house of type 1. "%give1":
 * for what the town's houses still need (2: its table).
 * - "%evening54": when a call comes. "%deposit": the way to a first shift in the underground. "%exam": what comes before the next driving test.
 * - "%beds": beds that the family lacks. "%food": a meal from the bag or a stall. "%jobs": kinds of work that still count.
 * - "%district": sales of the new district. "%brick_l", "%diversion_l", "%stall_l", "%express_l": the player's titles.
 * @piece stories
 */
export function tellProgress(words: string, baseTaskId = 0): string {
  // Most texts have no placeholders, and the task card asks for them several times a second.
  if (!words.includes('%')) return words;
  const isDone = game.mgrTask.getBaseTaskState(baseTaskId) >= E_TASK_STATE.Finished;
  if (!isDone && lacksApp(words)) return '先去飞鸟驿站装爱淘';
  const [done, wanted] = game.mgrTask.getBaseTaskProgress(baseTaskId);
  // Work is reported in seconds and shown in hours.
  const isTime = cfg.get_base_task_db(baseTaskId)?.exeMsg === 'MSG_WORKING_ACCUMULATED_TIME';
  const unit = isTime ? HOUR : 1;
  const [c, m] = wanted < COUNTLESS ? [readCount((isDone ? wanted : done) / unit, wanted / unit), readCount(wanted / unit)] : [Number(isDone), 1];
  const counted = words.replace(APP, '').replaceAll('%c', String(c)).replaceAll('%m', String(m));
  if (!counted.includes('%')) return counted;
  const bPaid = isDone || (counted.includes(DEPOSIT) && game.mgrSubway.isInDeposit());
  return counted
    .replace(DEPOSIT, bPaid && !isDone ? '去永兴医院体检' : '交费去体检')
    .replace(/%evening(\d+)/, (_, day) => (isDone ? '' : tellCall(game.mgrTask.eveningOfCall(Number(day)))))
    .replace(/，%(?:short|down|give)\d+/, () => (bPaid ? '' : `，${tellShort(priceOf(words), words.includes('%short'), loanOf(words))}`))
    .replace(FOOD, (step) => (isDone ? '吃过了' : step.replace('%food', tellFood(wanted - done))))
    .replace('%jobs', () => tellJobs(baseTaskId))
    .replace('%beds', () => (isDone ? '床齐了' : tellBeds()))
    .replace('，%exam', () => (isDone ? '' : `，${game.mgrDrivingTest.tellExam()}`))
    .replace('%district', () => game.mgrMapBuild.limitTaskText(baseTaskId))
    .replace('%brick_l', () => cfg.get_move_brick_titlte_db(game.mgrMoveBrick.level)?.name ?? '')
    .replace('%diversion_l', () => cfg.get_diversion_title_db(game.mgrDiversion.level)?.name ?? '')
    .replace('%stall_l', () => cfg.get_stall_title_level_db(game.mgrStall.stallTitleLevel)?.name ?? '')
    .replace('%express_l', () => cfg.get_delivery_level_db(game.mgrDelivery.calcLevel())?.title ?? '');
}

/**
 * Returns a step for another day, with what is still missing: "修好 7/8 栋房子" becomes "修好 8 栋房子，还差1栋". Numbers without a unit, such as fullness, are
 * left out, because they count for today alone.
 */
export function tellRest(words: string): string {
  const [count = '', done, wanted, unit] = /(\d+)\/(\d+) ?([^\s，\d]?)/.exec(words) ?? [];
  return `${count ? words.replace(`${done}/`, '') : words}${unit ? `，还差${Number(wanted) - Number(done)}${unit}` : ''}`;
}

/**
 * Returns a step as the task card and the list show it. If the step is finished, the text names the person to whom the player should report. `bFee`:
 * adds what the player has to pay for the step.
 */
export function tellStep(taskId: number, bFee = true): string {
  const row = cfg.get_plot_main_task_db(taskId);
  const { shortDesc = '', baseTaskId, finisTaskNpcTag = '' } = row ?? {};
  const waits = game.mgrPlot.getTaskState(taskId) === E_TASK_STATE.Finished && game.mgrGame.getNpcFeedbackConfig(finisTaskNpcTag)?.npcName;
  const bDoor = finisTaskNpcTag.startsWith('Building');
  // A step that only waited for a new day needed no work, so "办妥了" ("done") doesn't fit.
  const bNight = cfg.get_base_task_db(baseTaskId ?? 0)?.exeMsg === 'MSG_START_NEW_DAY';
  if (waits && bNight) return `日子到了，${bDoor ? '去' : '去找'}${waits}`;
  if (waits) return `办妥了，${bDoor ? '回' : '回去找'}${waits}`;
  const ordered = cfg.get_item_template_db(game.mgrPlot.orderedFor(taskId));
  if (ordered) return `去飞鸟驿站取${ordered.name}`;
  if (game.mgrRentHouse.wayByVoucher(taskId)) return '拿包里的十日券住进去';
  const first = beforeHouse(taskId);
  if (first) return `${whatToBuy(taskId)}，${first.says}`;
  const sight = game.mgrPlot.sightOf(taskId);
  const step = sight && shortDesc.includes(COUNT) ? COUNT : shortDesc;
  const fee = bFee && game.mgrPlot.tellFee(taskId);
  const says = `${tellProgress(sight ? `${sight}，${step}` : step, baseTaskId)}${fee ? `，${fee}` : ''}`;
  // What a wish brings stands beside its price: "买块红地毯，120块，心态+15，屋顶晚一天".
  const { brings = '' } = cfg.get_small_wish_db(taskId) ?? {};
  const [joy = NOTHING_LOST] = /心态\+\d+|[^，]*多挣\d+%/.exec(brings) ?? [];
  const told = says.replace(NOTHING_LOST, joy);
  const words = joy === NOTHING_LOST ? told : told.replace(/，买了，?/, `，${joy}，`);
  if (!row || !game.mgrPlot.isToClaim(taskId)) return words;
  // Names the reward, so that the player knows what the tap is for.
  const gains = (row.rewardItems ?? []).slice(0, MAX_NAMED_ITEMS).map(([itemId, amount]) => game.mgrBag.tellGain(itemId, amount));
  return [bNight ? '日子到了' : tellDone(/\d\/\d/.test(words) ? tellAhead(row) : words), ...gains].join('，');
}
/** Returns what the reward is for, without present numbers: the player may be hungry again after "吃到饱腹 90/90". */
function tellDone(words: string): string {
  const [deed = ''] = words.split('，');
  return deed.endsWith('了') ? deed : `做好了：${deed.replace(/^(再|接下来)/, '')}`;
}

/** Returns what a step of another day will be about, without what is done or missing by now: "为还老乡干活 2班", "把心态养到 60". */
export function tellAhead({ shortDesc = '', baseTaskId }: PlotMainTaskRow): string {
  const words = shortDesc.replace(/^%evening\d+|，%(?:short|down|give)\d+|(?<!到) %c\/%m$/g, '').replace('%c/%m', '%m');
  return tellProgress(words, baseTaskId);
}

const tellCall = (day: number): string => (day === game.mgrGameTimer.getCurDayIndex() ? '今晚' : `第${day}天晚上`);

/** Returns what is still missing for a wish, with the money for a bill put aside: "买条项链，连屋瓦还差1434块". */
function tellWish(taskId: number, bill?: Pick<Owed, 'amount' | 'title'>): string {
  const { shortDesc = '' } = cfg.get_plot_main_task_db(taskId) ?? {};
  const missing = Math.ceil(priceOf(shortDesc) + (bill?.amount ?? 0) - game.mgrGameTimer.getTotalAssets());
  return priceOf(shortDesc) > 0 && missing > 0 ? `${whatToBuy(taskId)}，${bill ? `连${bill.title}` : ''}还差${missing}块` : '';
}

/** Returns what is still missing for a sum that the main story waits for: "老屋，还差638块". */
function tellSum(taskId: number): string {
  const { title, baseTaskId = 0 } = cfg.get_plot_main_task_db(taskId)!;
  return `${title}，还差${Math.ceil(Number(cfg.get_base_task_db(baseTaskId)?.exeValue) - game.mgrGameTimer.getTotalAssets())}块`;
}

/** Returns the text of the evening about what the player saves for, and what it will bring: "惦记着：买条项链，还差1434块。到时候：傍晚在家戴，心态+6". */
export function tellDream(bill?: Pick<Owed, 'amount' | 'title'>): string {
  const { dream } = game.mgrPlot;
  const leadsTo = cfg.get_plot_main_task_db(dream)?.brings;
  const brings = leadsTo ?? cfg.get_small_wish_db(dream)?.brings;
  if (!brings || !game.mgrPlot.isTaskExecuting(dream) || game.mgrPlot.orderedFor(dream)) return '';
  return `惦记着：${leadsTo ? tellSum(dream) : tellWish(dream, bill) || `${whatToBuy(dream)}，${beforeHouse(dream)?.says ?? '钱够了'}`}。${leadsTo ? brings : `到时候：${brings}`}`;
}

/** Returns the price in the text of a step; 0 for none. */
export function priceOf(words: string): number {
  if (words.includes('%beds')) return game.mgrHouseDecoration.getMissingBeds()?.price ?? 0;
  const [, kind, number] = /%(short|down|give)(\d+)/.exec(words) ?? [];
  if (kind === 'give') return number === '1' ? game.mgrCataclysm2.getMissingMoney() : game.mgrCataclysm3.getMissingMoney();
  return kind === 'down' ? game.mgrHouseBuy.getFirstPayment(Number(number)) : Number(number ?? 0);
}

const houseOf = (words: string): number => Number(/%down(\d+)/.exec(words)?.[1] ?? 0);
/** Returns the 元 a day that a house goes on costing after its first payment. */
const loanOf = (words: string): number => (houseOf(words) ? game.mgrHouseBuy.getLoanADay(houseOf(words)) : 0);
/** Returns what a player who has the first payment for a house still has to do before buying it, and where: "剩900块 3/10天". */
export function beforeHouse(taskId: number): ReturnType<typeof game.mgrHouseBuy.getNextToBuy> {
  const { shortDesc = '', baseTaskId = 0 } = cfg.get_plot_main_task_db(taskId) ?? {};
  const type = houseOf(shortDesc);
  const bBuys = type > 0 && cfg.get_base_task_db(baseTaskId)?.exeMsg === 'MSG_BUY_HOUSE' && game.mgrPlot.isTaskExecuting(taskId);
  return bBuys && heldInAll() >= priceOf(shortDesc) ? game.mgrHouseBuy.getNextToBuy(type) : undefined;
}

function tellBeds(): string {
  const beds = game.mgrHouseDecoration.getMissingBeds();
  if (!beds) return '先有自己的家，再摆床';
  const { toBuy, price, from } = beds;
  if (toBuy) return `${toBuy}张床${tellShort(price)}`;
  return from ? `去${from.says}把床收进背包` : '床齐了，回家装修';
}
/**
 * Returns a price, and what is missing for it or which debt comes first. If there is enough money, the text says what the purchase does to the next
 * debt, what a house goes on costing, or how little a wish leaves in the purse.
 */
function tellShort(price: number, bWish = false, loanADay = 0): string {
  const missing = tellMissingFor(price);
  if (missing) return `${price}块，${(bWish && tellDebtFirst(price)) || missing}`;
  const owed = tellMissedDebt(price);
  const left = Math.floor(game.mgrBag.gold - price);
  if (!owed && loanADay) return `${price}块够了，往后一天${loanADay}块`;
  if (owed) return `${price}块，${owed}`;
  return bWish && left < price / 2 ? `${price}块，买完剩${left}块` : `${price}块，钱够了`;
}
