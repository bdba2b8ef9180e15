/*
 * Runs the mishaps at the stall as a state machine that waits, sends a thief or raises the wind. A
 * customer's visit may schedule one event, whose delay runs down in the waiting state; `settle`
 * leads back there afterwards. The wind tilts goods further the longer they go untouched, until
 * they fly off, and may also bring finds to pick up. The thief's own view is created here, and
 * `stealEvent` or `catchThief` ends the episode. Goods taken by either go through `lose`, which
 * gathers the names for `tellLost`.
 */
import { cfg } from '@/cfg';
import { ITEM_REASON_DB_ID, SPINE_DB_ID } from '@/cfgIds';
import type { Node } from '@/engine/node';
import { platform } from '@/engine/platform/platform';
import { stopTweens, tween } from '@/engine/tween';
import { picture } from '@/kit/build';
import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';
import { SFSM } from '@/zvframework/SFSM';
import type { Spine } from '@/zvframework/Spine';
import { SOUND } from '@/zvframework/sounds';
import { RoundTableProbability, random, randomFloat } from '@/zvframework/tools/random';
import { registerTouchHandler } from '@/zvframework/touchHandler';
import type { vStallDialog } from '../views/vStallDialog';
import type { vStallThiefNode } from '../views/vStallThiefNode';
import { POSITIONS, type Position } from './StallTable';

const ST_SP_CHECK = 1;
const ST_SP_THIEF = 2;
const ST_SP_WIND = 3;

/** Percent of customers who bring a thief behind them, and of those who bring the wind. */
const CHANCE = { thief: 8, wind: 6 } as const;
/** Least and most seconds until it comes. */
const COMES = [2, 8] as const;

const windyDuration = 10;
/**
 * In 10 seconds of wind this gives two draws, after about 4 and 8 seconds, so the chance of at
 * least one find is 1 - 0.8 × 0.8 = 36%.
 */
const blowItemInterval = 4;
const blowItemRatio = 0.2;
const SWING = 1;
const maxFlyAngle = 80;
const GUSTS = [-400, -100, 200] as const;
const TICKET = { weight: 20, width: 55, height: 41 } as const;
const THIEF = 'NPCStealPeople';

const now = (): number => platform.ticks() / 1000;

/** Events at the stall: wind that takes goods, and a thief. */
export class StallEvents {
  private readonly SP_FSM = new SFSM();
  /**
   * The one event that is scheduled, with the seconds still to wait; null when there is none.
   */
  private next: { state: number; wait: number } | null = null;
  private windyLeftDuration = 0;
  private blowItemLeftDuration = 0;
  private leftWindyChangeDuration = 0;
  /**
   * Time in seconds, by `now`, at which each position was last steadied.
   */
  private readonly clickStopWindyPosTime: Record<Position, number> = { 1: 0, 2: 0, 3: 0, 4: 0, 5: 0 };
  private spineWinds: Spine[] = [];
  thief: vStallThiefNode | null = null;
  /** Names of what was lost on this visit. */
  private readonly lost = { 小偷拿走: [] as string[], 大风刮走: [] as string[] };

  constructor(private readonly panel: vStallDialog) {
    this.SP_FSM.rgState(ST_SP_CHECK, null, this.exeCheck, null, this);
    this.SP_FSM.rgState(ST_SP_THIEF, this.inThief, null, null, this);
    this.SP_FSM.rgState(ST_SP_WIND, this.inWind, this.exeWind, this.outWind, this);
    this.SP_FSM.setNextState(ST_SP_CHECK);
  }
  update(dt: number): void {
    this.SP_FSM.update(dt);
    // The field keeps pointing to a thief who has gone, hence the check with `isValid`.
    if (this.thief?.isValid) this.thief.live(dt);
  }

  /** Called when a customer stops at the stall. Draws whether a thief or the wind follows. */
  onVisit(): void {
    const drawn = random() * 100;
    // One event at a time: while one is scheduled, a visit adds nothing. A draw below 8 brings the
    // thief, from 8 up to 14 the wind, and the remaining 86% nothing.
    if (this.next || drawn >= CHANCE.thief + CHANCE.wind) return;
    this.next = { state: drawn < CHANCE.thief ? ST_SP_THIEF : ST_SP_WIND, wait: randomFloat(...COMES) };
  }
  private exeCheck(dt: number): void {
    if (!this.next) return;
    // Runs only in the waiting state, so an event scheduled during wind or theft holds its delay
    // until that is over.
    this.next.wait -= dt;
    if (this.next.wait > 0) return;
    this.SP_FSM.setNextState(this.next.state);
    this.next = null;
  }
  private lose(itemId: number, how: keyof StallEvents['lost']): void {
    // The name is noted only if the stock was really booked out.
    if (game.mgrStall.saleItem(itemId, 0, 1)) this.lost[how].push(cfg.get_stall_item_db(itemId)!.name);
  }
  tellLost(): string {
    const told = Object.entries(this.lost).filter(([, names]) => names.length > 0);
    // The keys are the words shown to the player. One good A stolen and two goods B and C blown
    // away give "小偷拿走了A，大风刮走了B、C". Without losses the text is empty.
    return told.map(([how, names]) => `${how}了${names.join('、')}`).join('，');
  }
  private settle(): void {
    this.SP_FSM.setNextState(ST_SP_CHECK);
  }

  // ——— the wind

  get isWinding(): boolean {
    // True as soon as the wind is queued, before the gusts appear.
    return this.SP_FSM.getNextState() === ST_SP_WIND;
  }
  beginWind(): void {
    this.SP_FSM.setNextState(ST_SP_WIND);
  }
  private inWind(): void {
    game.mgrTip.showMsgTip('刮大风啦！保护好自己的货品！');
    game.mgrSound.play(SOUND.wind);
    for (const x of GUSTS) {
      const gust = game.mgrPool.get('spine', SPINE_DB_ID.kcj_feng);
      // The pool may have none to give; the wind then blows with fewer gusts.
      if (!gust) continue;
      gust.scaleX = -1;
      gust.play('idle2');
      this.panel.nodeGround.addChild(gust, 500).setPosition(x, 0);
      this.spineWinds.push(gust);
    }
    this.windyLeftDuration = windyDuration;
    this.blowItemLeftDuration = blowItemInterval;
    this.leftWindyChangeDuration = SWING;
    // Starts the untouched time of all goods at zero. Without this it would count from an old
    // touch, or from 0, and goods could fly off at the first swing.
    this.steadyAll();
  }
  private exeWind(dt: number): void {
    this.blowItemLeftDuration -= dt;
    if (this.blowItemLeftDuration <= 0) {
      this.blowItemLeftDuration = blowItemInterval;
      if (random() <= blowItemRatio) this.blowIn();
    }
    this.leftWindyChangeDuration -= dt;
    if (this.leftWindyChangeDuration <= 0) {
      this.leftWindyChangeDuration = SWING;
      for (const pos of POSITIONS) this.swing(pos);
    }
    this.windyLeftDuration -= dt;
    if (this.windyLeftDuration <= 0) this.settle();
  }
  private outWind(): void {
    // Gusts go back to the pool and the list is emptied, so that none is returned twice after the
    // next wind.
    for (const gust of this.spineWinds) game.mgrPool.put(gust);
    this.spineWinds = [];
    for (const pos of POSITIONS) this.rest(pos);
  }

  /** Stops the goods at this position from swinging. */
  stopWindyPosFunc(pos: Position): void {
    this.clickStopWindyPosTime[pos] = now();
    this.rest(pos);
  }
  private steadyAll(): void {
    for (const pos of POSITIONS) this.stopWindyPosFunc(pos);
  }
  private rest(pos: Position): void {
    const icon = this.panel.table.iconOf(pos);
    // A swing repeats endlessly, so it must be stopped before the next one starts. Stopping can
    // leave the icon tilted, which is why the angle is set back too.
    stopTweens(icon);
    icon.angle = 0;
  }
  private swing(pos: Position): void {
    const { table } = this.panel;
    this.rest(pos);
    if (!table.isStallPosHaveItem(pos)) return;
    const item = cfg.get_stall_item_db(table.pos2ItemId[pos])!;
    const unheld = now() - this.clickStopWindyPosTime[pos];
    // Within a second of a touch the good stands still. After that the angle grows with the time:
    // at 10 degrees a second it is 50 after 5 seconds, still holds at exactly 80, and beyond that
    // the good flies off.
    const angle = unheld < 1 ? 0 : item.addflyAngleSecond * unheld;
    if (angle <= maxFlyAngle) {
      if (angle > 0) tween(table.iconOf(pos)).to(0.1, { angle }).to(0.1, { angle: 0 }).repeat().start();
      return;
    }
    game.mgrTip.showMsgTip(`${item.name}被大风刮走啦`);
    // Taken before the box is cleared, as the start of the flight.
    const from = table.iconOf(pos).toWorld();
    this.lose(item.id, '大风刮走');
    game.mgrTask.commitData('MSG_WIND_SCRAPE_AWAY_ITEM_NUM', 1);
    // The box is cleared even if pieces of this good are left in the bag, so the player has to put
    // it out again.
    table.clear(pos);
    game.mgrTip.showItemJumpTo(item.icon, 80, 80, from, this.panel.nodeGround2.toWorld());
  }

  /** Lets the wind bring a thing that the player can pick up. */
  private blowIn(): void {
    // Counted before the draw, so it also counts when nothing turns up.
    game.mgrTask.commitData('MSG_WIND_SCRAPE_ITEM_NUM', 1);
    const light = Object.values(cfg.get_stall_item_db_map()).filter(({ bBanTaoBao, bWindy }) => !bBanTaoBao && bWindy);
    // Goods without a `windWeight` get 0.
    const things = light.map(({ id, name, icon, windWeight = 0 }) => ({ id, name, icon, weight: windWeight }));
    const ticket = cfg.get_item_template_db(ItemConst.ITEM_ID_LOTTERY);
    if (ticket && game.mgrLottery.isCanShowLottery()) things.push({ ...ticket, weight: game.mgrStall.bDebug ? 100 * TICKET.weight : TICKET.weight });
    const thing = RoundTableProbability(things, 'weight');
    if (!thing) return;
    const bTicket = thing.id === ItemConst.ITEM_ID_LOTTERY;
    const { nodeGround3: ground } = this.panel;
    const { width, height } = ground;
    const found = picture(thing.icon, bTicket ? TICKET : { width: 80, height: 80 });
    // Comes in from the far left and lands at a random spot on the ground. It can be tapped only
    // after landing, because the touch handler is registered then.
    ground.addChild(found).setPosition(-700, -height / 2);
    tween(found)
      .jump(0.5, { x: randomFloat(-width / 2, width / 2), y: randomFloat(-height / 2, height / 2) }, 100)
      .call(() => {
        tween(found).to(0.8, { scaleX: 1.1, scaleY: 1.1 }).to(0.8, { scaleX: 0.9, scaleY: 0.9 }).repeat().start();
        registerTouchHandler(found, () => this.pickUp(found, thing, bTicket));
      })
      .start();
  }
  private pickUp(found: Node, { id, name }: { id: number; name: string }, bTicket: boolean): void {
    found.destroy();
    game.mgrTip.showMsgTip(`真幸运！大风刮来的${name}被你捡到了,打开背包看看吧。`);
    if (bTicket) {
      game.mgrLottery.addShowLotteryCount();
      // `now` runs on while the lottery dialog is open, so the goods are steadied when it closes;
      // otherwise that time would count as untouched. The panel may be gone by then, hence the
      // check.
      game.mgrLottery.openLotterDialog({ fOnDialogClose: () => this.panel.isValid && this.steadyAll() });
    } else game.mgrBag.addItemAmount(id, 1, ITEM_REASON_DB_ID.stallWindfall);
  }

  // ——— the thief

  beginThief(): void {
    this.SP_FSM.setNextState(ST_SP_THIEF);
  }
  private inThief(): void {
    // The state has no update of its own: it lasts until the thief has stolen, found nothing or
    // been caught.
    this.thief = game.mgrDirector.createView('vStallThiefNode', { spineId: THIEF, panel: this.panel }) as vStallThiefNode;
    this.panel.nodeThieves.addChild(this.thief);
  }
  /** The thief gets away with goods, but not during a deal, when the player watches them. */
  stealEvent(): void {
    const { thief, panel } = this;
    if (!thief) return;
    const leave = () => {
      if (thief.isValid) thief.goOut();
      this.settle();
    };
    if (!panel.isStallHaveItem()) {
      thief.stealNothing();
      this.settle();
      return;
    }
    if (panel.isBarginDialogue()) {
      game.mgrTip.showMsgTip('小偷跑掉了，但还好你注意力集中，没有丢东西。');
      leave();
      return;
    }
    const itemId = panel.randomOneGoods();
    const pos = panel.table.posOf(itemId);
    // The good drawn may stand in no box, in which case nothing is lost.
    if (!pos) {
      game.mgrTip.showMsgTip('小偷跑掉了，还好你没有东西。');
      leave();
      return;
    }
    game.mgrTip.showMsgTip('小偷跑掉了并趁你不注意顺走了你的东西');
    const from = panel.table.iconOf(pos).toWorld();
    // Must come before the check below, which reads the amount in the bag. If this was the last
    // piece, the box is cleared; if more are left, the good stays on show.
    this.lose(itemId, '小偷拿走');
    if (!panel.table.isStallPosHaveItem(pos)) panel.table.clear(pos);
    // `leave` is handed on with the flying icon, so the event stays open until it is called.
    game.mgrTip.showItemJumpTo(cfg.get_stall_item_db(itemId)!.icon, 80, 80, from, thief.getHeadGPos(), leave);
  }
  catchThief(gold: number, x: number, y: number): void {
    game.mgrBag.addItemAmount(ItemConst.ITEM_ID_GOLD, gold, '');
    this.panel.burstMoney({ x, y: y + 70 }, gold);
    this.settle();
  }
}
