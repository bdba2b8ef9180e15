import type { Debt } from '#content/goods/series/debts';
import { sisterDebts } from '#content/tables/story/sister.story';
import { sonDebts } from '#content/tables/story/son.story';
import type { ItemReason } from '@/cfgIds';
import type { PlotMainTaskRow } from '@/game/story/rows';
import type { BaseTaskRow } from '@/game/tasks/rows';
import type { Play } from '@/headless';
import { E_JOB_ID, E_PLAYER_STATE, TASK_TYPE } from '@/zvframework/Const';
import type { Deeds } from './Errands';
import { Finder } from './Finder';
import { HighWater } from './HighWater';
import { hands } from './hands';
import { PageClosed } from './PageCloser';
import { Pupil } from './Pupil';
import { Shopper } from './Shopper';
import { Stroller } from './Stroller';
import { isDream, onNoScreen, Townsman } from './Townsman';
import { learnedInAnHour, levelAt, type Trade, trades, usualPay } from './trades';

const { feel: FEEL, full: FULL, healthy: HEALTH } = E_PLAYER_STATE;
const [GOLD, BILL] = [2, 113_000_004] as const;
const [SMALL_HOUSE, FIRST_HOUSE] = [1, 1] as const;
const EVENING = 19;
const SHIFT = 2;
const MEAL = 40;
/** Real milliseconds that a shift takes when it is played. */
const SHIFT_REAL_MS = 150_000;
const BRICKS = '搬砖';
/** 元 of a shift at the building site that even a clumsy player gets. */
const SURE_PAY = 10;
/** Hours until the player tries a step again after being sent away. */
const RETRY_HOURS = 2;
/** 元 from which a tool is expensive: it is bought only with money that no debt needs. */
const DEAR_TOOL = 300;
/** Share of all pay that is spent on small things: fares, broken tools, a ticket, a warm drink for a friend. */
const SMALL_EXPENSES = 0.1;
/** Factor by which a debt grows if it isn't paid on its evening. */
const LATE_FACTOR = 1.1;
/** Days before a debt is due on which the player begins to save for it. */
const SAVING_DAYS = 13;
/** The player takes a better room when the purse holds this many times its rent. */
const RENTS_IN_PURSE = 4;
/** 元 for steps without a price of their own that this player can't play by tapping. */
const PRICES: Readonly<Partial<Record<BaseTaskRow['exeMsg'], number>>> = {
  MSG_BUY_FURNITURE: 540,
  MSG_JOIN_MASSAGE_ANYWAY: 80,
  MSG_HAIR_CUT: 40,
  MSG_RANCH_NEW_CATTLE_ENTER: 1200,
  MSG_MATERIAL_FACTORY_BUY_WOOD: 300,
};

/** Family members at home and people in the village. This player never goes there. */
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
  'buttonBack',
  'buttonNewCloseMain',
  'buttonOldCloseMain',
  'buttonSkip',
] as const;
/** Messages of steps that are fulfilled in the course of a day, so that the player goes nowhere for them. */
const BY_ITSELF: ReadonlySet<string> = new Set([
  'MSG_START_NEW_DAY',
  'MSG_MONEY_NUM',
  'MSG_SAVED_NUM',
  'MSG_FINISH_SHIFT',
  'MSG_PAY_LOAN',
  'MSG_MOVE_BRICK_LEVEL',
  'MSG_RENT_HOUSE',
  'MSG_SELECT_HOTEL',
  'MSG_BUY_HOUSE',
  'MSG_HAVE_ITEM',
  'MSG_TAKE_HOUSE',
  // Rebuilding after the flood: the player works for it every day, and the town chooses the house.
  'MSG_REBUILT_NUM',
  'MSG_INFLUENCE_STAR_OVER',
]);

/** A player's way of living. */
export interface Temper {
  /** `hours`: hours of work a day. `skill`: share of the usual pay that the player earns. */
  hours: number;
  skill: number;
  /** `steps`: task steps a day. `agrees`: whether the player accepts an invitation on that day. */
  steps: number;
  agrees: (day: number) => boolean;
  /** Number of trades in which the player gains experience. */
  trades: number;
  /** `keeps`: 元 that must stay in the purse after a purchase for pleasure. `bThrifty`: whether the player saves for debts. */
  keeps: number;
  bThrifty?: boolean;
  /**
   * Buys only food, tools and a bed, or rents a room if the main story asks for one. Lessons and expensive tools wait while a debt needs the money.
   */
  bSaves?: boolean;
  /** Works an extra shift on the day on which a debt is due, if the purse doesn't hold enough. */
  bCatchesUp?: boolean;
}
export const tempers = {
  diligent: { hours: 10, skill: 0.92, steps: 4, agrees: () => true, trades: 4, keeps: 100, bThrifty: true },
  wandering: { hours: 7, skill: 0.85, steps: 5, agrees: (day) => day % 3 > 0, trades: 8, keeps: 150 },
  careless: { hours: 6, skill: 0.65, steps: 2, agrees: (day) => day % 3 === 0, trades: 3, keeps: 40 },
} satisfies Record<string, Temper>;
/**
 * Three players in the time before the first debts; two of them buy only what they need. Tests check how much of each debt they have on its evening.
 */
export const savers = {
  diligent: tempers.diligent,
  ordinary: { ...tempers.wandering, hours: 6, bSaves: true, bCatchesUp: true },
  idle: { ...tempers.careless, hours: 2, steps: 1, bSaves: true },
} satisfies Record<string, Temper>;

/** Reasons why money comes in or goes out. */
export const uses = ['work', 'errands', 'family', 'food', 'home', 'tools', 'debts', 'wishes', 'town', 'rest'] as const;
export type Use = (typeof uses)[number];

export interface Evening {
  day: number;
  gold: number;
  /** 元 by use: above 0 for income, below 0 for spending. */
  flow: Record<Use, number>;
  /** Steps on the task card that have a price. */
  longs: { title: string; price: number }[];
  earned: number;
  /** 元 paid for debts in the night. */
  paid: number;
  roof: string;
  /** The present step of the main story. */
  wish: string;
  asked: string[];
  /** Houses that stand again after the flood. */
  rebuilt: number;
  /** Names of things that were bought for pleasure. */
  bought: string[];
  /** Steps that were counted as done without being played, because this player doesn't know how to tap through them. */
  trusted: string[];
  /** Things that did not work, in words. */
  trouble: string[];
  /** 元 of the next larger wish on the task card, 0 for none. */
  dream: number;
}

/**
 * A player who lives day by day: listens to people, does tasks, works, eats, pays and goes to bed. Shifts aren't played: the player gets their usual
 * pay.
 */
export class Dweller {
  readonly diary: Evening[] = [];
  private hand!: Townsman;
  private highWater!: HighWater;
  private shopper!: Shopper;
  /** The steps that this player can do by tapping, by the message that counts them. */
  private deeds!: Deeds;
  /** By step: the day on which it first stood on the task card, and the hour at which the player was refused. */
  private readonly seen = new Map<number, number>();
  private readonly sentAway = new Map<number, number>();
  private readonly learned = new Map<string, number>();
  private readonly owned = new Set<string>();
  /** 元 in the purse when money was last booked. */
  private counted = 0;
  /** Work of the present day: hours, task steps, and hours in each trade. */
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
  /** Goes on with the same life in another window, after the page was closed. */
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
  /** Books what has changed in the purse since the last booking. */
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

  /** Returns 元 by use for the days after `from`, up to and including `to`. */
  flowBetween(from: number, to: number): Record<string, number> {
    const days = this.diary.filter(({ day }) => day > from && day <= to);
    return Object.fromEntries(uses.map((use) => [use, days.reduce((sum, { flow }) => sum + flow[use], 0)]));
  }

  /** Comes from the title screen into the town. */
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
  /** Plays one part of the day. Subclasses catch the closing of the page here. */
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
  /** Returns the price of the cheapest wish on the task card that costs more than half of the purse; 0 for none. */
  private dream(): number {
    const sums = this.game.mgrPlot.getAllNeedShowTaskIds().map(({ curTaskId }) => {
      const { exeMsg, exeValue } = this.deedOf(curTaskId) ?? {};
      if (exeMsg === 'MSG_PAY_LOAN') return this.debts[0]?.amount ?? 0;
      return exeMsg === 'MSG_SAVED_NUM' ? exeValue! : this.priceOf(this.row(curTaskId)!);
    });
    const [next = 0] = sums.filter((sum) => sum > this.gold / 2).sort((a, b) => a - b);
    return next;
  }
  /** Returns the open debts and the bills of the next days, in the order in which they are due. */
  private get debts(): Pick<Debt, 'amount' | 'day'>[] {
    const { mgrTask } = this.game;
    const debts = (this.life === 1 ? sonDebts : sisterDebts).filter(({ baseTaskId }) => !mgrTask.isBaseTaskFinised(baseTaskId));
    return [...debts, ...mgrTask.getDebts().filter(({ title }) => title)].sort((a, b) => a.day - b.day);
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

  /** Answers all dialogs that are open. */
  protected async attend(): Promise<void> {
    const { play } = this;
    // People speak to the player only after some seconds without a tap.
    await play.live({ seconds: 4 });
    for (let turns = 0; play.dialogs().length > 0 || play.shows('vHud/buttonSkipPerform'); turns++) {
      if (turns > 40) {
        this.today.trouble.push(`${play.dialogs().join()} stays`);
        play.closeAll();
        turns = 0;
      }
      await this.hand.watch();
      // Tutorials are skipped: this player lives for months and needs none.
      const { mgrGuide } = this.game;
      if (mgrGuide.isGuiding() && mgrGuide.activeGuideId) {
        mgrGuide.forceFinishGuide(mgrGuide.activeGuideId);
        mgrGuide.cancelGuide();
      }
      await this.answer();
      await play.live({ seconds: 0.5 });
    }
  }
  /** Answers the dialog on top. Another dialog may open over it meanwhile. */
  protected async answer(): Promise<void> {
    const { play, hand } = this;
    const open = play.dialogs().at(-1);
    try {
      if (open === 'vStoryDialog') await hand.readStory();
      else if (open === 'vMobileDialog') await hand.answerCall();
      // The son writes to his mother from his bed.
      else if (open === 'vChatDialog') await hand.readStory('vChatDialog');
      else if (isDream(open)) await hand.dream();
      else if (open === 'v2DreamDialog') await hand.tapWhere(open);
      // The flood can't be skipped, nor can the ceremony of thanks after it.
      else if (open === 'vCataclysm2FloodDialog' || open === 'vCataclysm3AnimDialog') await play.live({ seconds: 5 });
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

  /** Returns the steps on the task card: the first one, then the others, those that have waited longest first. */
  private get card(): number[] {
    const [first = 0, ...others] = this.game.mgrPlot.getAllNeedShowTaskIds().map(({ curTaskId }) => curTaskId);
    for (const id of others) if (!this.seen.has(id)) this.seen.set(id, this.day);
    return [first, ...others.sort((a, b) => this.seen.get(a)! - this.seen.get(b)!)].filter(Boolean);
  }
  /** Does one step of the task card. Returns false if none can be done now. */
  private async goOn(): Promise<boolean> {
    const { mgrPlot, mgrTask } = this.game;
    const now = 24 * this.day + this.game.mgrGameTimer.getHour();
    for (const curTaskId of this.card) {
      if (now - (this.sentAway.get(curTaskId) ?? 0) < RETRY_HOURS) continue;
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
      // The step waits for something, and the task card says for what.
      if (mgrPlot.whyTaskWaits(curTaskId)) continue;
      const whom = row.bAtHome ? mgrPlot.wayOf(curTaskId)[1] : row.executeTaskNpcTag;
      if (whom && !ELSEWHERE.has(whom)) {
        this.fetch(row);
        const words = `${row.executeTitle}${row.price ? `[${row.price}块]` : ''}`;
        if (await this.visit(whom, words, () => !mgrPlot.isTaskExecuting(curTaskId))) return true;
        // A step without a condition can be done at any hour, so the second refusal is a fault.
        if (!row.condition && this.sentAway.has(curTaskId)) this.today.trouble.push(`nobody at ${whom} says ${row.executeTitle}`);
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
      // A step that returns every day is paid and counted once a day.
      const spares = this.temper.bThrifty ? this.instalment : 0;
      if (cost > Math.max(0, this.gold - spares) || this.today.trusted.includes(deed.exeMsg)) continue;
      this.play.gold -= cost;
      this.today.trusted.push(deed.exeMsg);
      // If a step asks for several different things, each is counted separately.
      const things = Array.isArray(deed.each) ? deed.each.slice(0, deed.exeValue) : undefined;
      for (const thing of things ?? []) mgrTask.commitData(deed.exeMsg, 1, String(deed.param), thing);
      if (!things) mgrTask.commitData(deed.exeMsg, deed.exeValue, String(deed.param), deed.only);
      if (mgrPlot.isTaskFinished(curTaskId)) return true;
      this.today.trouble.push(`${deed.exeMsg} ${deed.param} does not count for ${row.title}`);
    }
    return false;
  }
  /** Buys the things that a task needs, at their usual price, without going to a shop. */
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
  /** Returns the 元 of the next instalment for the house, which the bank takes in the evening; 0 without a loan. */
  private get instalment(): number {
    const { mgrCataclysm2, mgrHouseBuy } = this.game;
    return mgrCataclysm2.isAterCataclysm() ? 0 : (mgrHouseBuy.getInInstallmentHouseInfo()?.periodPrice ?? 0);
  }
  /** Whether the purse doesn't hold enough for tonight's debt. */
  private lacksToday(): boolean {
    const [next] = this.debts;
    return next !== undefined && next.day === this.day && this.gold < next.amount;
  }
  /** Returns the 元 that have to stay in the purse for the debts of the next days. */
  private get kept(): number {
    const { bThrifty } = this.temper;
    const keeps = this.temper.keeps + (bThrifty ? this.instalment : 0);
    // A careless player saves only for a debt that is already overdue.
    const [called] = this.debts.filter(({ day }) => day < this.day);
    if (!bThrifty) return keeps + (called ? LATE_FACTOR * called.amount : 0);
    const earned = 0.7 * (this.diary.at(-1)?.earned ?? 0);
    let [owed, lacks] = [0, 0];
    for (const { amount, day } of this.debts) {
      const left = Math.max(0, day - this.day);
      if (left > SAVING_DAYS) break;
      owed += amount;
      lacks = Math.max(lacks, owed - earned * left);
    }
    return keeps + lacks;
  }
  /** Buys things that the task card shows as wishes, if the purse allows it. Called once a day. */
  private async shop(): Promise<void> {
    if (this.temper.bSaves) return;
    const { mgrPlot, mgrRentHouse, mgrTask } = this.game;
    for (const { curTaskId } of mgrPlot.getAllNeedShowTaskIds()) {
      const row = this.row(curTaskId)!;
      const deed = this.deedOf(curTaskId);
      const price = this.priceOf(row);
      if (!deed || !(price > 0) || !mgrPlot.isTaskExecuting(curTaskId) || this.gold < price + this.kept) continue;
      // A thrifty player buys the house first.
      if (this.temper.bThrifty && this.wants('MSG_BUY_HOUSE')) continue;
      if (deed.exeMsg === 'MSG_RENT_HOUSE' && mgrRentHouse.rentHose(Math.max(1, deed.exeValue))) this.today.bought.push(row.title);
      // The shop warns if the money is needed for a debt. Then the player doesn't buy.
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
  /** Goes to a person or a building and asks for something. The caller answers the dialogs that open. */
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
    const hours = this.temper.hours + (this.temper.bCatchesUp && this.lacksToday() ? SHIFT : 0);
    for (; worked.hours < hours && this.game.mgrGameTimer.getHour() < EVENING; worked.hours += SHIFT) {
      // Steps are spread over the day, because some places open late.
      while (worked.steps < (this.temper.steps * (worked.hours + SHIFT)) / this.temper.hours && (await this.goOn())) worked.steps++;
      this.book('errands');
      this.eat();
      this.book('food');
      if (worked.hours === SHIFT) await this.shop();
      this.book('wishes');
      // After the flood, every other shift is work for the town until all houses stand again.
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
  /** Meets 小满, the sister's little brother, who is out of school when the last shift is over. */
  private async meetBrother(): Promise<void> {
    for (const curTaskId of this.card) {
      const { seeksBrother, executeTaskNpcTag, executeTitle } = this.row(curTaskId)!;
      const { mgrPlot } = this.game;
      const bThere = seeksBrother && executeTaskNpcTag && mgrPlot.isTaskExecuting(curTaskId) && mgrPlot.whyTaskWaits(curTaskId) === undefined;
      if (bThere) await this.visit(executeTaskNpcTag, executeTitle!);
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
    const { bThrifty, bSaves } = this.temper;
    const spares = bThrifty ? this.kept : bSaves ? (this.debts[0]?.amount ?? 0) : 0;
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
    const { mgrJob, mgrPlayerState, mgrGameTimer } = this.game;
    if (!this.owned.has(trade.name)) this.play.gold -= trade.outlay;
    this.owned.add(trade.name);
    this.book('tools');
    const exp = learnedInAnHour(this.levelOf(trade)) * SHIFT;
    const sure = trade.name === BRICKS ? SURE_PAY : 0;
    const pay = sure + Math.round((this.payOf(trade) * SHIFT - sure) * this.temper.skill);
    this.learned.set(trade.name, (this.learned.get(trade.name) ?? 0) + exp);
    // Stores the skill of this trade in the game too, so that somebody who plays this life on gets no explanations again.
    const hand = hands.find((one) => one.trade === trade.name);
    hand?.practise?.(this.play, this.levelOf(trade), this.learned.get(trade.name)!);
    // Some reasons for income stand for several trades.
    const paysFor = (earns = '') => earns !== '' && (earns.includes(trade.name) || trade.name.includes(earns));
    const { id: reason } = Object.values(this.play.table('item_reason_db')).find(({ earns }) => paysFor(earns))!;
    this.game.mgrBag.addItemAmount(GOLD, Math.round(pay * (1 - SMALL_EXPENSES)), reason as ItemReason);
    this.book('work');
    this.today.earned += pay;
    mgrPlayerState.addStateByType(FULL, -4);
    mgrJob.finishedJob(hand?.jobId ?? E_JOB_ID.waiter);
    mgrGameTimer.trySkipTime(SHIFT * 3600);
    // A played shift takes minutes of real time, in which the mud in the streets grows.
    this.play.machine.setDate(this.play.machine.now() + SHIFT_REAL_MS);
  }
  protected eat(): void {
    const { mgrBag, mgrPlayerState, mgrPlot, mgrNewItem } = this.game;
    // The player looks at each new item in the bag, so that none is marked as new tomorrow.
    for (const { itemId } of mgrBag.getAllItems()) mgrNewItem.clickNewItemInBag(itemId);
    // Gifts are eaten first, unless a neighbour waits for them.
    const promised = new Set(mgrPlot.getAllNeedShowTaskIds().flatMap(({ curTaskId }) => (this.row(curTaskId)?.needs ?? []).map(([id]) => id)));
    for (const { id, fullNum } of Object.values(this.play.table('food_db')))
      while (fullNum > 0 && !promised.has(id) && mgrPlayerState.getStateNumByType(FULL) < 50 && mgrBag.getItemAmount(id) > 0) {
        mgrBag.addItemAmount(id, -1, '');
        mgrPlayerState.addStateByType(FULL, fullNum);
      }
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
    // The player gets the bank statement that a task asks for, without going to the bank.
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

  /** Whether the next step of the main story asks for a rented room. */
  private needsDoor(): boolean {
    const { mgrPlot } = this.game;
    return mgrPlot
      .getAllNeedShowTaskIds()
      .some(({ curTaskId: id }) => this.row(id)?.taskType === TASK_TYPE.main && this.deedOf(id)?.exeMsg === 'MSG_RENT_HOUSE');
  }
  private rentRoom(): boolean {
    const { mgrRentHouse } = this.game;
    const kind = [3, 2].find((one) => this.gold > RENTS_IN_PURSE * mgrRentHouse.getRentConsume(one) + this.kept) ?? 1;
    return this.gold > mgrRentHouse.getRentConsume(kind) + 15 && mgrRentHouse.rentHose(kind);
  }

  protected async sleep(day: number): Promise<void> {
    if (this.day !== day) return;
    await this.play.pass({ hours: 24 });
    for (let turns = 0; this.day === day; turns++) {
      if (turns > 100) throw new Error(`day ${day} does not end: ${this.play.dialogs().join(', ')}; ${this.play.texts().slice(-8).join(' | ')}`);
      const before = this.gold;
      // Debts are collected on the phone or in a talk.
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
