/*
 * Runs the prize machine: choosing a pool, paying for one or ten draws and playing the drum until
 * the prizes are shown. The manager decides the prizes in draw, before anything moves; the state
 * machine then goes from ST_WAIT through ST_SHOOT and ST_OVER back to ST_WAIT as mere show. The
 * pool on display depends on the current turn, which update checks once a second, and on the
 * selected tab. Most of the panel is redrawn by refreshAll whenever one of these or the player's
 * balance changes.
 */
import { cfg } from '@/cfg';
import type { Node } from '@/engine/node';
import { RigidBody } from '@/engine/physics/rigidBody';
import type { Touch } from '@/engine/touch';
import { tween } from '@/engine/tween';
import { picture } from '@/kit/build';
import { addBall, addDrum } from '@/kit/drum';
import { priced } from '@/kit/purse';
import { game } from '@/zvframework/game';
import { SFSM } from '@/zvframework/SFSM';
import { SOUND } from '@/zvframework/sounds';
import { random, randomOne } from '@/zvframework/tools/random';
import { dialog } from '@/zvframework/view/view';
import type { Prize } from '../prizes';
import type { HappyFightLotteryRow } from '../rows';
import { pictures } from './preload';
import type prefab from './vHappyFightLotteryDialog.prefab';

const [ST_INIT, ST_WAIT, ST_SHOOT, ST_OVER] = [1, 2, 3, 4] as const;
const BALLS = 14;
const RADIUS = 25;
/** Half the width and height of the drum's inside. */
const DRUM = { x: 147, y: 139 };
/**
 * Seconds that the drum shakes after a draw.
 */
const SHAKES = 2;

/** The prize machine, a drum full of capsules. Prizes are in the bag before the drum stops. */
export class vHappyFightLotteryDialog extends dialog<typeof prefab>() {
  /**
   * Turn whose pools are on display; -1 until the resources are loaded.
   */
  curTurnIdx = -1;
  curSelectIdx = 0;
  allRewrads: Prize[] = [];
  balls: RigidBody[] = [];
  ballRewards: Node[] = [];
  passTime = 0;
  private readonly FSM = new SFSM();
  /**
   * Starts at a full second, so the first update fills the countdown without delay.
   */
  private sinceClock = 1;
  /** Whether the player has won something and hasn't seen it yet. */
  private bUnseen = false;

  override _getPreloadRess() {
    return pictures('game/robothall/yard', 'game/robothall/machine', 'game/robothall/glass');
  }
  override onResourceLoaded(): void {
    this.bFullScreen = true;
    addDrum(this.nodeBallBox, DRUM.x, DRUM.y, 0.9);
    for (let i = 0; i < BALLS; i++) {
      // Sets the capsules out in rows of four, one diameter apart, so that they start without
      // overlapping. The first lies at (-75, -75) and the last, with i = 13, at (-25, 75), well
      // inside the drum.
      const ball = picture(`game/robothall/ball${(i % 3) + 1}`).setPosition(((i % 4) - 1.5) * 2 * RADIUS, (Math.floor(i / 4) - 1.5) * 2 * RADIUS);
      addBall(ball, RADIUS, 0.9);
      this.nodeBallBox.addChild(ball);
    }
    for (let i = 0; i < 3; i++) this.nodeBallReward.addChild(picture(`game/robothall/ball${i + 1}`)).setPosition((i - 1) * 44, 0);
    this.FSM.rgState(ST_INIT, this.inInit, null, null, this);
    this.FSM.rgState(ST_WAIT, null, null, null, this);
    this.FSM.rgState(ST_SHOOT, this.inShoot, this.exeShoot, null, this);
    this.FSM.rgState(ST_OVER, this.inOver, null, null, this);
    this.FSM.setNextState(ST_INIT);
    this.curTurnIdx = game.mgrHappyFight.getCurLotteryTurnIdx();
    this.refreshAll();
    // The prices are passed as functions because the cost changes with the tab and the turn.
    priced(this.buttonOne, () => this.costOf(1));
    priced(this.buttonTen, () => this.costOf(10));
  }
  override update(dt: number): void {
    super.update?.(dt);
    if (!this.isResourceLoaded()) return;
    const seconds = Math.max(0, Math.min(0.1, dt));
    this.FSM.update(seconds);
    this.sinceClock += seconds;
    if (this.sinceClock < 1) return;
    this.sinceClock = 0;
    // 7384 seconds left are shown as 2 hours and 3 minutes; the odd seconds are dropped.
    const left = game.mgrHappyFight.getLotteryRestSeconds();
    this.labelRefreshGap.string = `${Math.floor(left / 3600)}时${Math.floor((left % 3600) / 60)}分后换货`;
    const turn = game.mgrHappyFight.getCurLotteryTurnIdx();
    // When the turn changes while the dialog is open, the new pool is shown without reopening it.
    if (turn === this.curTurnIdx) return;
    this.curTurnIdx = turn;
    this.refreshAll();
  }

  // ——— the drum

  /** Lets the capsules float: they push off from the wall and slowly come to rest. */
  private inInit(): void {
    // Each child of nodeBallBox needs a rigid body, so nothing but capsules may be added there.
    this.balls = this.nodeBallBox.children.map((node) => {
      const linearVelocity = { x: randomOne([-1, 1])! * random(150, 250), y: random(-250, -150) };
      return Object.assign(node.getComponent(RigidBody)!, { linearVelocity, angularVelocity: 10, linearDamping: 0.2, angularDamping: 0.2 });
    });
    this.ballRewards = [...this.nodeBallReward.children];
    for (const ball of this.ballRewards) ball.active = false;
    this.FSM.setNextState(ST_WAIT);
  }
  private inShoot(): void {
    this.passTime = 0;
    game.mgrSound.play(SOUND.railJoints);
  }
  private exeShoot(dt: number): void {
    // A kick gives 1000 in either direction on both axes, a speed of about 1414. Just the capsules
    // slower than 500 get one, so fast ones keep their course and the drum stays lively until the
    // time is up.
    const kick = (): number => randomOne([-1000, 1000])!;
    for (const ball of this.balls) {
      const { x, y } = ball.linearVelocity;
      if (Math.hypot(x, y) < 500) ball.linearVelocity = { x: kick(), y: kick() };
    }
    this.passTime += dt;
    if (this.passTime >= SHAKES) this.FSM.setNextState(ST_OVER);
  }
  private inOver(): void {
    for (const ball of this.balls) {
      const { x, y } = ball.linearVelocity;
      // Leaves a fifth of the speed, so the capsules calm down without stopping dead.
      ball.linearVelocity = { x: 0.2 * x, y: 0.2 * y };
    }
    for (const [i, ball] of this.ballRewards.entries()) {
      // One prize brings out one capsule, and ten bring out three, as there are no more than three
      // to show. They grow 0.1 seconds apart; the last is full size after 0.45 seconds, before the
      // prizes open at 0.7.
      ball.active = i < Math.min(3, this.allRewrads.length);
      ball.scale = 0;
      tween(ball)
        .delay(0.1 * i)
        .to(0.25, { scale: 1 })
        .start();
    }
    game.mgrSound.play(SOUND.fruitLands);
    tween(this.nodeBallReward)
      .delay(0.7)
      .call(() => {
        for (const ball of this.ballRewards) ball.active = false;
        // Cleared before the dialog opens, so that onDestroy doesn't announce the same prizes
        // again.
        this.bUnseen = false;
        game.mgrDirector.openDialog('vHappyFightLotteryGotTipDialog', { allRewrads: this.allRewrads });
        this.refreshAll();
        this.FSM.setNextState(ST_WAIT);
      })
      .start();
  }

  // ——— the pools

  private get row(): HappyFightLotteryRow | undefined {
    return game.mgrHappyFight.getLotteryConfig(this.curTurnIdx, this.getCurLevel());
  }
  /**
   * Multiplies the price of one draw: at 5 each, ten draws cost 50. Without a pool it gives amount
   * 0 of item 0.
   */
  private costOf(draws: number): [itemId: number, amount: number][] {
    const { cost: [itemId, each] = [0, 0] } = this.row ?? {};
    return [[itemId, each * draws]];
  }
  /**
   * Tabs count from 0 and pool levels from 1.
   */
  getCurLevel(): number {
    return this.curSelectIdx + 1;
  }
  private refreshAll(): void {
    const bFirst = this.curSelectIdx === 0;
    this.buttonSimpleOn.active = bFirst;
    this.buttonSimpleOff.active = !bFirst;
    this.buttonSpecialOn.active = !bFirst;
    this.buttonSpecialOff.active = bFirst;
    this.nodeUpOne.active = bFirst;
    this.nodeUpTen.active = !bFirst;
    this.nodeRewardDesc.active = false;
    const { row } = this;
    // Without a pool for this turn and level, the tabs still switch but the rest of the panel
    // keeps its former contents.
    if (!row) return;
    this.node10Replace.active = row.b10Replace;
    const [costId, cost] = row.cost;
    for (const sprite of [this.spriteBtnOne, this.spriteBtnTen, this.spriteTop1])
      sprite.loadSpriteFrameAndKeepSize(cfg.get_item_template_db(costId)!.icon);
    this.labelItem1.string = `${Math.floor(game.mgrBag.getItemAmount(costId))}`;
    this.labelBtnOne.string = `${cost}`;
    this.labelBtnTen.string = `${10 * cost}`;
    this.labelDesc1.string = row.title;
    this.labelDesc.string = row.desc;
    for (const [i, sprite] of [this.spriteUp1, this.spriteUp2, this.spriteUp3].entries())
      sprite.loadSpriteFrame(cfg.get_happy_fight_prop_db(row.upItems[i] ?? 0)?.icon ?? '');
  }
  private select(idx: number): void {
    if (idx === this.curSelectIdx) return;
    this.curSelectIdx = idx;
    this.refreshAll();
  }
  onTouchButtonSimple(): void {
    this.select(0);
  }
  onTouchButtonSpecial(): void {
    this.select(1);
  }
  /** Pays and draws. Does nothing while the drum still turns. */
  private draw(bTen: boolean): void {
    // Both states must be ST_WAIT. Once a draw has asked for ST_SHOOT, a second tap is refused
    // even if the machine hasn't changed its state yet, and so doesn't pay again.
    if (this.FSM.getCurState() !== ST_WAIT || this.FSM.getNextState() !== ST_WAIT) return;
    this.allRewrads = game.mgrHappyFight.doLottery(bTen, this.getCurLevel());
    // An empty result means that no draw took place, so the drum stays still.
    if (this.allRewrads.length === 0) return;
    this.bUnseen = true;
    // Redraws the balance right after paying, without waiting for the drum.
    this.refreshAll();
    this.FSM.setNextState(ST_SHOOT);
  }
  onTouchButtonOne(): void {
    this.draw(false);
  }
  onTouchButtonTen(): void {
    this.draw(true);
  }
  private tell(touch: Touch, i: number): void {
    const propId = this.row?.upItems[i];
    if (!touch.isClick() || !propId) return;
    const words = `${cfg.get_happy_fight_prop_db(propId)!.name}：${game.mgrHappyFight.getPropDesc(propId, 1)}`;
    // Tapping the same prop again closes its description, while another prop replaces the words
    // and leaves it open. The comparison needs the old words, so the label is set afterwards.
    this.nodeRewardDesc.active = !this.nodeRewardDesc.active || this.labelRewardDesc.string !== words;
    this.labelRewardDesc.string = words;
  }
  onTouchButtonUp1(touch: Touch): void {
    this.tell(touch, 0);
  }
  onTouchButtonUp2(touch: Touch): void {
    this.tell(touch, 1);
  }
  onTouchButtonUp3(touch: Touch): void {
    this.tell(touch, 2);
  }
  onTouchButtonRatio(): void {
    game.mgrDirector.openDialog('vHappyFightLotteryRatioDialog');
  }
  onTouchButtonRewardDetail(): void {
    game.mgrDirector.openDialog('vHappyFightLotteryRewardDetailDialog', { level: this.getCurLevel() });
  }
  onTouchButtonPropBag(): void {
    game.mgrDirector.openDialog('vHappyFightBagDialog');
  }
  /** Shows the prizes even if the player leaves before the drum stops. */
  protected override onDestroy(): void {
    if (this.bUnseen) game.mgrTip.addGotItemsTip(this.allRewrads);
    super.onDestroy();
  }
}
