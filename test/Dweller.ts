import type { Debt } from '#content/goods/series/debts';
import { sisterDebts } from '#content/tables/story/sister.story';
import { sonDebts } from '#content/tables/story/son.story';
import type { PlotMainTaskRow } from '@/game/story/rows';
import type { BaseTaskRow } from '@/game/tasks/rows';
import type { Play } from '@/headless';
import { E_JOB_ID, E_PLAYER_STATE, E_TASK_STATE, TASK_TYPE } from '@/zvframework/Const';
import type { Deeds } from './Errands';
import { Finder } from './Finder';
import { HighWater } from './HighWater';
import { PageClosed } from './PageCloser';
import { Pupil } from './Pupil';
import { Shopper } from './Shopper';
import { Stroller } from './Stroller';
import { isDream, onNoScreen, Townsman } from './Townsman';
import { learnedInAnHour, levelAt, type Trade, trades, usualPay } from './trades';

const { feel: FEEL, full: FULL, healthy: HEALTH } = E_PLAYER_STATE;
const BILL = 113_000_004;
const [SMALL_HOUSE, FIRST_HOUSE] = [1, 1] as const;
const EVENING = 19;
const SHIFT = 2;
const MEAL = 40;
/** Milliseconds that a shift takes whoever plays it. */
const SHIFT_TAKES = 150_000;
const BRICKS = '搬砖';
/** Hours after which he comes again where nobody had time for him. */
const PATIENCE = 2;
/** 元 from which on the tools of a trade wait until nobody will call for the money. */
const DEAR_TOOL = 300;
/** What goes as the money comes: fares, tools that break, a ticket, something warm for somebody. */
const TRIFLES = 0.1;
/** What was not paid on its evening costs a tenth more. */
const DEARER = 1.1;
/** Days before a call on which he begins to save for it. */
const FORESIGHT = 13;
/** Whoever has this many times the rent of a better room takes it. */
const EASY = 4;
/** What a step costs whose taps he doesn't know yet, and that does not say so. */
const PRICES: Readonly<Partial<Record<BaseTaskRow['exeMsg'], number>>> = {
  MSG_BUY_FURNITURE: 540,
  MSG_JOIN_MASSAGE_ANYWAY: 80,
  MSG_HAIR_CUT: 40,
  MSG_RANCH_NEW_CATTLE_ENTER: 1200,
  MSG_MATERIAL_FACTORY_BUY_WOOD: 300,
};

/** They speak at home and in their village, where he does not go. */
const ELSEWHERE: ReadonlySet<string> = new Set(['NPCFather', 'NPCMother', 'NPCVillageHead']);
const WAYS_OUT = [
  '收下',
  '付清',
  '先不付',
  '离开',
  '知道了',
  'buttonSure',
  'buttonOk',
  'button2',
  'button1',
  'buttonClose',
  'buttonNewCloseMain',
  'buttonOldCloseMain',
  'buttonSkip',
] as const;
/** What happens without a way to it. */
const BY_ITSELF: ReadonlySet<string> = new Set([
  'MSG_START_NEW_DAY',
  'MSG_MONEY_NUM',
  'MSG_FINISH_JOB_ANY',
  'MSG_PAY_LOAN',
  'MSG_MOVE_BRICK_LEVEL',
  'MSG_RENT_HOUSE',
  'MSG_SELECT_HOTEL',
  'MSG_BUY_HOUSE',
  'MSG_HAVE_ITEM',
  'MSG_TAKE_HOUSE',
  // He works for it every day, and the town takes its time to choose.
  'MSG_REBUILT_NUM',
  'MSG_INFLUENCE_STAR_OVER',
]);

/** How somebody lives. */
export interface Temper {
  /** Hours of work a day, and how much of the usual pay he brings home. */
  hours: number;
  skill: number;
  /** So many steps of his tasks a day, and whether he says yes to whoever asks. */
  steps: number;
  agrees: (day: number) => boolean;
  /** So many trades he goes on with. */
  trades: number;
  /** What stays in the purse when he sees something that he likes, and whether he thinks of what he owes. */
  keeps: number;
  bThrifty?: boolean;
  /** Buys nothing but food, tools and a bed: for a month when his family's story has come so far. Lessons wait until he has what he owes. */
  bSaves?: boolean;
}
export const tempers = {
  diligent: { hours: 10, skill: 0.92, steps: 4, agrees: () => true, trades: 4, keeps: 100, bThrifty: true },
  wandering: { hours: 7, skill: 0.85, steps: 5, agrees: (day) => day % 3 > 0, trades: 8, keeps: 150 },
  careless: { hours: 6, skill: 0.65, steps: 2, agrees: (day) => day % 3 === 0, trades: 3, keeps: 40 },
} satisfies Record<string, Temper>;
/** Three who meet the first debts, and two of them buy nothing else: how much of each sum they have on its evening. */
export const savers = {
  diligent: tempers.diligent,
  ordinary: { ...tempers.wandering, hours: 6, bSaves: true },
  idle: { ...tempers.careless, hours: 2, steps: 1, bSaves: true },
} satisfies Record<string, Temper>;

/** What money comes from and goes to. */
export const uses = ['work', 'errands', 'family', 'food', 'home', 'tools', 'debts', 'wishes', 'town', 'rest'] as const;
export type Use = (typeof uses)[number];

export interface Evening {
  day: number;
  gold: number;
  /** 元 that each of them has brought, or taken. */
  flow: Record<Use, number>;
  /** What his card would have him save for. */
  longs: { title: string; price: number }[];
  earned: number;
  /** For debts, in the night. */
  paid: number;
  roof: string;
  /** The step of the main line. */
  wish: string;
  asked: string[];
  /** Houses that stand again after the flood. */
  rebuilt: number;
  /** What he has treated himself to. */
  bought: string[];
  /** Steps that count without having been done: he doesn't know the taps yet. */
  trusted: string[];
  /** What he could not get past. */
  trouble: string[];
  /** 元 of the next larger thing for which the money in his purse is meant, 0 for none. */
  dream: number;
}

/** Lives day by day: listens, does what his tasks ask, works, eats, pays and goes to bed. Shifts are not played, but paid as they pay. */
export class Dweller {
  readonly diary: Evening[] = [];
  private hand!: Townsman;
  private highWater!: HighWater;
  private shopper!: Shopper;
  /** Everything for which he knows the door and the taps. */
  private deeds!: Deeds;
  /** On which day he has seen a step first, and at which hour he was last sent away. */
  private readonly seen = new Map<number, number>();
  private readonly sentAway = new Map<number, number>();
  private readonly learned = new Map<string, number>();
  private readonly owned = new Set<string>();
  /** What he had when he last wrote down his money. */
  private counted = 0;
  /** Of the present day: hours and steps that he has done, and the hours in each trade. */
  private worked = { hours: 0, steps: 0, trades: new Map<string, number>() };
  protected today: Evening;

  constructor(
    protected play: Play,
    protected readonly life: 1 | 2,
    private readonly temper: Temper,
  ) {
    this.goOnIn(play);
    this.today = this.blank();
  }
  /** His life lies open in another window. */
  protected goOnIn(play: Play): void {
    this.play = play;
    this.hand = new Townsman(onNoScreen(play), true);
    this.hand.onAsked = () => this.beAsked();
    const visit = (place: string, words: string) => this.ask(place, words);
    this.highWater = new HighWater(play, this.hand, visit, () => this.attend());
    this.shopper = new Shopper(play, this.hand, visit);
    const pupil = new Pupil(play, this.hand, visit);
    if (this.temper.bSaves) pupil.keeps = () => this.debts[0]?.amount ?? 0;
    const errands = [this.shopper, pupil, new Finder(play, this.hand, visit), new Stroller(play, this.hand, visit), this.highWater];
    this.deeds = Object.assign({}, ...errands.map(({ deeds }) => deeds));
  }
  private blank(): Evening {
    const flow = Object.fromEntries(uses.map((use) => [use, 0])) as Evening['flow'];
    const lists = { longs: [], asked: [], bought: [], trusted: [], trouble: [] };
    return { day: this.day, gold: 0, flow, earned: 0, paid: 0, roof: '', wish: '', rebuilt: 0, dream: 0, ...lists };
  }
  /** What has changed in his purse since the last time was for this. */
  private book(use: Use): void {
    this.today.flow[use] += this.gold - this.counted;
    this.counted = this.gold;
  }
  protected get game(): Play['game'] {
    return this.play.game;
  }
  protected get day(): number {
    return this.play.game.mgrGameTimer.getCurDayIndex();
  }
  private get gold(): number {
    return this.play.gold;
  }

  /** What money has come from and gone to after the first of these days, until the last is over. */
  flowBetween(from: number, to: number): Record<string, number> {
    const days = this.diary.filter(({ day }) => day > from && day <= to);
    return Object.fromEntries(uses.map((use) => [use, days.reduce((sum, { flow }) => sum + flow[use], 0)]));
  }

  /** From the title into the town. */
  async arrive(): Promise<void> {
    await this.hand.arrive(this.life);
  }
  async liveUntil(day: number): Promise<void> {
    while (this.day < day) await this.liveDay();
  }
  async liveDay(): Promise<void> {
    const { day } = this;
    this.today = this.blank();
    this.worked = { hours: 0, steps: 0, trades: new Map() };
    if (this.diary.length === 0) this.counted = this.gold;
    await this.through(() => this.attend());
    await this.through(() => this.work());
    this.book('errands');
    this.findBed();
    this.book('home');
    this.today.longs = this.longs();
    Object.assign(this.today, { gold: Math.round(this.gold), wish: this.mainStep(), dream: this.dream(), rebuilt: this.highWater.countHouses() });
    this.diary.push(this.today);
    await this.through(() => this.sleep(day));
  }
  /** One part of his day. */
  protected through(part: () => Promise<void>): Promise<void> {
    return part();
  }
  private mainStep(): string {
    const { mgrPlot } = this.game;
    const ids = mgrPlot.getAllNeedShowTaskIds().map(({ curTaskId }) => this.row(curTaskId));
    const main = ids.find((row) => row?.taskType === TASK_TYPE.main) ?? ids[0];
    return main ? `${main.preTitle ?? ''}${main.title}` : '';
  }
  private priceOf({ shortDesc = '' }: PlotMainTaskRow): number {
    return this.game.mgrTask.priceOf(shortDesc);
  }
  private longs(): Evening['longs'] {
    const { mgrPlot } = this.game;
    const rows = mgrPlot.getAllNeedShowTaskIds().flatMap(({ curTaskId: id }) => (mgrPlot.isTaskExecuting(id) ? [this.row(id)!] : []));
    return rows.map((row) => ({ title: row.title, price: this.priceOf(row) })).filter(({ price }) => price > 0);
  }
  /** On his card he finds what costs at least half of what he has. */
  private dream(): number {
    const sums = this.game.mgrPlot.getAllNeedShowTaskIds().map(({ curTaskId }) => {
      const { exeMsg, exeValue } = this.deedOf(curTaskId) ?? {};
      if (exeMsg === 'MSG_PAY_LOAN') return this.debts[0]?.amount ?? 0;
      return exeMsg === 'MSG_MONEY_NUM' ? exeValue! : this.priceOf(this.row(curTaskId)!);
    });
    const [next = 0] = sums.filter((sum) => sum > this.gold / 2).sort((a, b) => a - b);
    return next;
  }
  /** What he still owes, in the order in which he will be called. */
  private get debts(): Debt[] {
    const { mgrTask } = this.game;
    return (this.life === 1 ? sonDebts : sisterDebts).filter(({ baseTaskId }) => mgrTask.getBaseTaskState(baseTaskId) < E_TASK_STATE.Finished);
  }
  private deedOf(taskId: number): BaseTaskRow | undefined {
    return this.play.table('base_task_db')[this.row(taskId)?.baseTaskId ?? 0];
  }
  private wants(deed: BaseTaskRow['exeMsg']): boolean {
    const { mgrPlot } = this.game;
    return mgrPlot.getAllNeedShowTaskIds().some(({ curTaskId }) => !mgrPlot.isTaskFinished(curTaskId) && this.deedOf(curTaskId)?.exeMsg === deed);
  }
  private row(taskId: number): PlotMainTaskRow | undefined {
    return this.play.table('plot_main_task_db')[taskId];
  }

  /** Answers whatever the town has opened before him. */
  protected async attend(): Promise<void> {
    const { play } = this;
    await play.live({ seconds: 1 });
    for (let turns = 0; play.dialogs().length > 0 || play.shows('vHud/buttonSkipPerform'); turns++) {
      if (turns > 40) {
        this.today.trouble.push(`${play.dialogs().join()} stays`);
        play.closeAll();
        turns = 0;
      }
      await this.hand.watch();
      // He has years before him, and finds out by himself.
      const { mgrGuide } = this.game;
      if (mgrGuide.isGuiding() && mgrGuide.activeGuideId) {
        mgrGuide.forceFinishGuide(mgrGuide.activeGuideId);
        mgrGuide.cancelGuide();
      }
      await this.answer();
      await play.live({ seconds: 0.5 });
    }
  }
  /** What lies on top. It may be covered by something else while he answers. */
  protected async answer(): Promise<void> {
    const { play, hand } = this;
    const open = play.dialogs().at(-1);
    try {
      if (open === 'vStoryDialog') await hand.readStory();
      else if (open === 'vMobileDialog') await hand.answerCall();
      else if (isDream(open)) await hand.dream();
      // Nobody outruns the river: he waits for it.
      else if (open === 'vCataclysm2FloodDialog') await play.live({ seconds: 5 });
      else if (open === 'vSeriesTaskReceiveDialog') await this.beAsked();
      else for (const way of WAYS_OUT) if (await hand.tapWhere(`${open}/${way}`)) return;
    } catch (error) {
      if (error instanceof PageClosed) throw error;
      if (play.dialogs().at(-1) === open) this.today.trouble.push(`${open}: ${(error as Error).message}`);
    }
  }
  private async beAsked(): Promise<void> {
    const agrees = this.temper.agrees(this.day);
    const { context } = this.play.view('vSeriesTaskReceiveDialog');
    const { preTitle = '', title } = this.row(context.taskId)!;
    this.today.asked.push(`${agrees ? '' : '–'}${preTitle}${title}`);
    await this.play.tap(`vSeriesTaskReceiveDialog/${agrees ? 'buttonAccept' : '改天吧'}`);
  }

  /** What stands on the card: the first step, and then whatever has waited longest. */
  private get card(): number[] {
    const [first = 0, ...others] = this.game.mgrPlot.getAllNeedShowTaskIds().map(({ curTaskId }) => curTaskId);
    for (const id of others) if (!this.seen.has(id)) this.seen.set(id, this.day);
    return [first, ...others.sort((a, b) => this.seen.get(a)! - this.seen.get(b)!)].filter(Boolean);
  }
  /** One step of it. False when there is nothing that he could do at once. */
  private async goOn(): Promise<boolean> {
    const { mgrPlot, mgrTask } = this.game;
    const now = 24 * this.day + this.game.mgrGameTimer.getHour();
    for (const curTaskId of this.card) {
      if (now - (this.sentAway.get(curTaskId) ?? 0) < PATIENCE) continue;
      if (mgrPlot.isTaskFinished(curTaskId)) {
        mgrPlot.obtainTaskReward(curTaskId);
        await this.attend();
        continue;
      }
      const row = this.row(curTaskId)!;
      const deed = this.deedOf(curTaskId);
      if (!deed) continue;
      const price = this.priceOf(row);
      if (BY_ITSELF.has(deed.exeMsg) || (price > 0 && deed.exeMsg === 'MSG_HAVE_ITEM')) continue;
      // The card tells when to come.
      if (row.receiveTaskPathPointId && !this.game.mgrGame.isOpen(row.receiveTaskPathPointId)) continue;
      if (this.game.mgrBrother.whyNotNow(curTaskId)) continue;
      if (row.executeTaskNpcTag && !ELSEWHERE.has(row.executeTaskNpcTag)) {
        this.fetch(row);
        const words = `${row.executeTitle}${row.price ? `[${row.price}块]` : ''}`;
        if (await this.visit(row.executeTaskNpcTag, words, () => !mgrPlot.isTaskExecuting(curTaskId))) return true;
        // Who was out for breakfast is back by then.
        if (!row.condition && this.sentAway.has(curTaskId)) this.today.trouble.push(`nobody at ${row.executeTaskNpcTag} says ${row.executeTitle}`);
        this.sentAway.set(curTaskId, now);
        continue;
      }
      const byHand = this.deeds[`${deed.exeMsg}:${deed.param}`] ?? this.deeds[deed.exeMsg];
      if (byHand) {
        const troubles = this.today.trouble.length;
        if (await this.tryOut(deed.exeMsg, byHand)) return true;
        if (this.today.trouble.length > troubles) this.sentAway.set(curTaskId, now);
        continue;
      }
      const cost = PRICES[deed.exeMsg] ?? price;
      // What comes back every day is done once a day.
      const spares = this.temper.bThrifty ? this.instalment : 0;
      if (cost > Math.max(0, this.gold - spares) || this.today.trusted.includes(deed.exeMsg)) continue;
      this.play.gold -= cost;
      this.today.trusted.push(deed.exeMsg);
      // Different things are told one by one.
      const things = Array.isArray(deed.each) ? deed.each.slice(0, deed.exeValue) : undefined;
      for (const thing of things ?? []) mgrTask.commitData(deed.exeMsg, 1, String(deed.param), thing);
      if (!things) mgrTask.commitData(deed.exeMsg, deed.exeValue, String(deed.param));
      if (mgrPlot.isTaskFinished(curTaskId)) return true;
      this.today.trouble.push(`${deed.exeMsg} ${deed.param} does not count for ${row.title}`);
    }
    return false;
  }
  /** What somebody waits for: he passes the counter on his way. */
  private fetch({ needs = [] }: PlotMainTaskRow): void {
    const { mgrBag } = this.game;
    for (const [itemId, amount] of needs) {
      const missing = amount - mgrBag.getItemAmount(itemId);
      const good = Object.values(this.play.table('npc_shop_db')).find((row) => row.itemId === itemId);
      if (missing <= 0 || !good || this.gold < missing * good.price) continue;
      this.play.gold -= missing * good.price;
      mgrBag.addItemAmount(itemId, missing, '');
    }
  }
  /** What the bank takes on one of the next evenings for his house. */
  private get instalment(): number {
    const { mgrCataclysm2, mgrHouseBuy } = this.game;
    return mgrCataclysm2.isAterCataclysm() ? 0 : (mgrHouseBuy.getInInstallmentHouseInfo()?.periodPrice ?? 0);
  }
  /** What has to stay in the purse, so that whoever calls for money on his evening gets it. */
  private get kept(): number {
    const { bThrifty } = this.temper;
    const keeps = this.temper.keeps + (bThrifty ? this.instalment : 0);
    // Whoever has asked for time knows by now.
    const [called] = this.debts.filter(({ day }) => day < this.day);
    if (!bThrifty) return keeps + (called ? DEARER * called.amount : 0);
    const earned = 0.7 * (this.diary.at(-1)?.earned ?? 0);
    let [owed, lacks] = [0, 0];
    for (const { amount, day } of this.debts) {
      const left = Math.max(0, day - this.day);
      if (left > FORESIGHT) break;
      owed += amount;
      lacks = Math.max(lacks, owed - earned * left);
    }
    return keeps + lacks;
  }
  /** Once a day he looks into the windows. What he has wished for is his as soon as the purse allows it. */
  private async shop(): Promise<void> {
    if (this.temper.bSaves) return;
    const { mgrPlot, mgrRentHouse, mgrTask } = this.game;
    for (const { curTaskId } of mgrPlot.getAllNeedShowTaskIds()) {
      const row = this.row(curTaskId)!;
      const deed = this.deedOf(curTaskId);
      const price = this.priceOf(row);
      if (!deed || !(price > 0) || !mgrPlot.isTaskExecuting(curTaskId) || this.gold < price + this.kept) continue;
      // Who counts his money wants a roof first.
      if (this.temper.bThrifty && this.wants('MSG_BUY_HOUSE')) continue;
      if (deed.exeMsg === 'MSG_RENT_HOUSE' && mgrRentHouse.rentHose(Math.max(1, deed.exeValue))) this.today.bought.push(row.title);
      // The shop would ask whether he can spare it.
      if (deed.exeMsg !== 'MSG_HAVE_ITEM' || mgrTask.tellRisk(price)) continue;
      const itemId = Number(deed.param);
      const { name } = this.play.table('item_template_db')[itemId]!;
      if (await this.tryOut(`buying ${name}`, () => this.shopper.buy(itemId, price, row.receiveTaskPathPointId))) this.today.bought.push(name);
      else this.today.trouble.push(`nobody sells ${name}`);
    }
  }
  private async tryOut(what: string, byHand: () => Promise<boolean>): Promise<boolean> {
    try {
      return await byHand();
    } catch (error) {
      if (error instanceof PageClosed) throw error;
      this.today.trouble.push(`${what}: ${(error as Error).message}`);
      this.play.closeAll();
      return false;
    } finally {
      await this.attend();
    }
  }
  private async visit(tag: string, words: string, isTold?: () => boolean): Promise<boolean> {
    try {
      return await this.ask(tag, words, isTold);
    } finally {
      await this.attend();
    }
  }
  /** Goes there and asks for it. What opens then is his. */
  private async ask(tag: string, words: string, isTold?: () => boolean): Promise<boolean> {
    const place = this.game.mgrGame.getWayTo(tag);
    if (place) this.play.world.transmitToPos(place.x, place.y - 20);
    try {
      await this.hand.ask(tag, words, isTold);
      return true;
    } catch (error) {
      if (error instanceof PageClosed) throw error;
      return false;
    }
  }

  protected async work(): Promise<void> {
    const { worked } = this;
    const { trades: done } = worked;
    for (; worked.hours < this.temper.hours && this.game.mgrGameTimer.getHour() < EVENING; worked.hours += SHIFT) {
      // Some doors open late: he does not do everything before breakfast.
      while (worked.steps < (this.temper.steps * (worked.hours + SHIFT)) / this.temper.hours && (await this.goOn())) worked.steps++;
      this.book('errands');
      this.eat();
      this.book('food');
      if (worked.hours === SHIFT) await this.shop();
      this.book('wishes');
      // Every other shift is for the town, as long as its houses lie in mud.
      const bBuilds = worked.hours % (2 * SHIFT) === 0 && this.wants('MSG_REBUILT_NUM');
      if (bBuilds && (await this.tryOut('work for the town', () => this.highWater.build()))) {
        this.book('town');
        continue;
      }
      const trade = this.bestTrade(done);
      done.set(trade.name, (done.get(trade.name) ?? 0) + SHIFT);
      this.shift(trade);
      await this.attend();
    }
    await this.meetBrother();
  }
  /** When the last shift is over, so is school. */
  private async meetBrother(): Promise<void> {
    for (const curTaskId of this.card) {
      const { seeksBrother, executeTaskNpcTag, executeTitle } = this.row(curTaskId)!;
      const { mgrPlot } = this.game;
      const bThere = seeksBrother && mgrPlot.isTaskExecuting(curTaskId) && mgrPlot.whyTaskWaits(curTaskId) === undefined;
      if (bThere) await this.visit(executeTaskNpcTag!, executeTitle!);
    }
  }
  private levelOf({ name }: Trade): number {
    return levelAt(this.learned.get(name) ?? 0);
  }
  private payOf(trade: Trade): number {
    return usualPay(trade, this.levelOf(trade));
  }
  private bestTrade(done: ReadonlyMap<string, number>): Trade {
    const bricks = trades.find(({ name }) => name === BRICKS)!;
    if (this.wants('MSG_MOVE_BRICK_LEVEL')) return bricks;
    const spares = this.temper.bThrifty ? this.kept : 0;
    const may = (trade: Trade) =>
      trade.fromDay <= this.day &&
      this.day % trade.every === 0 &&
      (done.get(trade.name) ?? 0) + SHIFT <= Math.max(SHIFT, trade.hours) &&
      (this.owned.has(trade.name) || this.gold > 3 * trade.outlay + (trade.outlay >= DEAR_TOOL ? spares : 0));
    const open = trades.filter(may).sort((a, b) => this.payOf(b) - this.payOf(a));
    const known = open.filter(({ name }) => this.learned.has(name)).slice(0, this.temper.trades);
    const best = open[0] && (known.length < this.temper.trades || this.day % 5 === 0) ? open[0] : known[0];
    return best ?? bricks;
  }
  private shift(trade: Trade): void {
    const { mgrJob, mgrMoveBrick, mgrPlayerState, mgrGameTimer } = this.game;
    if (!this.owned.has(trade.name)) this.play.gold -= trade.outlay;
    this.owned.add(trade.name);
    this.book('tools');
    const exp = learnedInAnHour(this.levelOf(trade)) * SHIFT;
    const pay = Math.round(this.payOf(trade) * SHIFT * this.temper.skill);
    this.learned.set(trade.name, (this.learned.get(trade.name) ?? 0) + exp);
    if (trade.name === BRICKS) mgrMoveBrick.setCurExp(this.learned.get(trade.name)!);
    this.play.gold += Math.round(pay * (1 - TRIFLES));
    this.book('work');
    this.today.earned += pay;
    mgrPlayerState.addStateByType(FULL, -4);
    mgrJob.finishedJob(trade.name === BRICKS ? E_JOB_ID.moveBrick : E_JOB_ID.waiter);
    mgrGameTimer.trySkipTime(SHIFT * 3600);
    // Whoever plays it sits there for some minutes, and mud grows meanwhile.
    this.play.machine.setDate(this.play.machine.now() + SHIFT_TAKES);
  }
  protected eat(): void {
    const { mgrPlayerState } = this.game;
    while (mgrPlayerState.getStateNumByType(FULL) < 50 && this.gold > 11) {
      this.play.gold -= 0.28 * MEAL;
      mgrPlayerState.addStateByType(FULL, MEAL);
    }
    for (const state of [FEEL, HEALTH])
      if (mgrPlayerState.getStateNumByType(state) < 30 && this.gold > 20) {
        this.play.gold -= 20;
        mgrPlayerState.addStateByType(state, 40);
      }
  }

  private findBed(): void {
    const { mgrCataclysm2, mgrRentHouse, mgrHotel, mgrHouseBuy, mgrBag } = this.game;
    if (mgrCataclysm2.isAterCataclysm()) {
      this.today.roof = 'tent';
      return;
    }
    if (mgrHouseBuy.isHaveHouseType(SMALL_HOUSE, true)) this.today.roof = 'house';
    else if (mgrRentHouse.getRentHoseId() > 0 || ((!this.temper.bSaves || this.needsDoor()) && this.rentRoom())) this.today.roof = 'room';
    else this.today.roof = mgrHotel.book(1) ? 'hotel' : 'bench';
    if (this.life !== 1 || this.today.roof === 'house') return;
    // The bank prints it for whoever has been asked for it.
    if (this.wants('MSG_HAVE_ITEM') && mgrHouseBuy.countGoodDays(SMALL_HOUSE) >= 5 && mgrBag.getItemAmount(BILL) === 0)
      mgrBag.addItemAmount(BILL, 1, '');
    const { downPayments } = mgrHouseBuy.getHouseBuyInfo(SMALL_HOUSE);
    if (mgrHouseBuy.isWaiting(SMALL_HOUSE)) {
      if (mgrHouseBuy.mayTakeHouse(SMALL_HOUSE)) mgrHouseBuy.takeHouse(SMALL_HOUSE);
    } else if (mgrHouseBuy.isHaveLoanQualifications(SMALL_HOUSE) && this.gold > downPayments + 300) {
      this.play.gold -= downPayments;
      mgrHouseBuy.buyHousePayment(FIRST_HOUSE, false);
    }
  }

  /** Its next step waits for one. */
  private needsDoor(): boolean {
    const { mgrPlot } = this.game;
    return mgrPlot
      .getAllNeedShowTaskIds()
      .some(({ curTaskId: id }) => this.row(id)?.taskType === TASK_TYPE.main && this.deedOf(id)?.exeMsg === 'MSG_RENT_HOUSE');
  }
  private rentRoom(): boolean {
    const { mgrRentHouse } = this.game;
    const kind = [3, 2].find((one) => this.gold > EASY * mgrRentHouse.getRentConsume(one) + this.kept) ?? 1;
    return this.gold > mgrRentHouse.getRentConsume(kind) + 15 && mgrRentHouse.rentHose(kind);
  }

  protected async sleep(day: number): Promise<void> {
    if (this.day !== day) return;
    await this.play.pass({ hours: 24 });
    for (let turns = 0; this.day === day; turns++) {
      if (turns > 100) throw new Error(`day ${day} does not end: ${this.play.dialogs().join(', ')}; ${this.play.texts().slice(-8).join(' | ')}`);
      const before = this.gold;
      // On the phone, or across the table.
      const bCalled = this.play.dialogs().some((name) => ['vMobileDialog', 'vStoryDialog'].includes(name));
      const bill = this.play.dialogs().at(-1) === 'vPhoneBillDialog' ? this.play.view('vPhoneBillDialog') : undefined;
      await this.answer();
      if (bCalled) this.today.paid += Math.round(before - this.gold);
      if (bill?.bGetParents) {
        this.today.flow.family += bill.income;
        this.counted += bill.income;
      }
      this.book(bCalled ? 'debts' : bill ? 'home' : 'rest');
      await this.play.live({ seconds: 1 });
    }
  }
}
