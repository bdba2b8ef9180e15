import { cfg } from '@/cfg';
import type { Node } from '@/engine/node';
import type { Touch } from '@/engine/touch';
import { tween } from '@/engine/tween';
import { picture } from '@/kit/build';
import { game } from '@/zvframework/game';
import { SFSM } from '@/zvframework/SFSM';
import { random } from '@/zvframework/tools/random';
import { dialog } from '@/zvframework/view/view';
import type { Prize } from '../prizes';
import type { HappyFightLotteryRow } from '../rows';
import { pictures } from './preload';
import type prefab from './vHappyFightLotteryDialog.prefab';

const [ST_INIT, ST_WAIT, ST_SHOOT, ST_OVER] = [1, 2, 3, 4] as const;
const [BALLS, SIZE] = [14, 56];
/** Of the drum, in which a ball's middle may be. */
const REACH = { x: 122, y: 114 };
const SHAKES = 2;

interface Ball {
  node: Node;
  vx: number;
  vy: number;
  spin: number;
}

/** Capsules in a drum. What comes out is in the bag before the drum stands still. */
export class vHappyFightLotteryDialog extends dialog<typeof prefab>() {
  curTurnIdx = -1;
  curSelectIdx = 0;
  allRewrads: Prize[] = [];
  balls: Ball[] = [];
  ballRewards: Node[] = [];
  passTime = 0;
  private readonly FSM = new SFSM();
  private sinceClock = 1;

  override _getPreloadRess() {
    return pictures('game/robothall/yard', 'game/robothall/machine', 'game/robothall/glass');
  }
  override onResourceLoaded(): void {
    this.bFullScreen = true;
    super.onResourceLoaded();
    for (let i = 0; i < BALLS; i++)
      this.nodeBallBox.addChild(picture(`game/robothall/ball${(i % 3) + 1}`)).setPosition(random(-90, 90), random(-80, 80));
    for (let i = 0; i < 3; i++) this.nodeBallReward.addChild(picture(`game/robothall/ball${i + 1}`)).setPosition((i - 1) * 44, 0);
    this.FSM.rgState(ST_INIT, this.inInit, null, null, this);
    this.FSM.rgState(ST_WAIT, null, null, null, this);
    this.FSM.rgState(ST_SHOOT, this.inShoot, this.exeShoot, null, this);
    this.FSM.rgState(ST_OVER, this.inOver, null, null, this);
    this.FSM.setNextState(ST_INIT);
    this.curTurnIdx = game.mgrHappyFight.getCurLotteryTurnIdx();
    this.refreshAll();
  }
  override update(dt: number): void {
    super.update?.(dt);
    if (!this.isResourceLoaded()) return;
    const seconds = Math.max(0, Math.min(0.1, dt));
    this.FSM.update(seconds);
    this.roll(seconds);
    this.sinceClock += seconds;
    if (this.sinceClock < 1) return;
    this.sinceClock = 0;
    const left = game.mgrHappyFight.getLotteryRestSeconds();
    this.labelRefreshGap.string = `${Math.floor(left / 3600)}时${Math.floor((left % 3600) / 60)}分后换货`;
    const turn = game.mgrHappyFight.getCurLotteryTurnIdx();
    if (turn === this.curTurnIdx) return;
    this.curTurnIdx = turn;
    this.refreshAll();
  }

  // ——— the drum

  private inInit(): void {
    const either = (least: number, most: number): number => (random(0, 1) ? 1 : -1) * random(least, most);
    this.balls = this.nodeBallBox.children.map((node) => ({ node, vx: either(150, 250), vy: random(-250, -150), spin: 10 }));
    this.ballRewards = [...this.nodeBallReward.children];
    for (const ball of this.ballRewards) ball.active = false;
    this.FSM.setNextState(ST_WAIT);
  }
  /** Without weight: they push off from the wall, and slowly come to rest. */
  private roll(dt: number): void {
    for (const ball of this.balls) {
      const { node } = ball;
      node.x += ball.vx * dt;
      node.y += ball.vy * dt;
      node.angle += ball.spin * dt * 20;
      const slower = 1 - 0.2 * dt;
      ball.vx *= slower;
      ball.vy *= slower;
      ball.spin *= slower;
      const far = Math.hypot(node.x / REACH.x, node.y / REACH.y);
      if (far <= 1) continue;
      const [nx, ny] = [node.x / REACH.x / far, node.y / REACH.y / far];
      node.setPosition(node.x / far, node.y / far);
      const into = ball.vx * nx + ball.vy * ny;
      if (into > 0) {
        ball.vx -= 1.9 * into * nx;
        ball.vy -= 1.9 * into * ny;
      }
    }
    for (const [i, a] of this.balls.entries())
      for (const b of this.balls.slice(i + 1)) {
        const [dx, dy] = [b.node.x - a.node.x, b.node.y - a.node.y];
        const apart = Math.hypot(dx, dy) || 1;
        if (apart >= SIZE - 6) continue;
        const push = (SIZE - 6 - apart) / 2;
        a.node.setPosition(a.node.x - (dx / apart) * push, a.node.y - (dy / apart) * push);
        b.node.setPosition(b.node.x + (dx / apart) * push, b.node.y + (dy / apart) * push);
      }
  }
  private inShoot(): void {
    this.passTime = 0;
    game.mgrSound.play(722_110_003);
  }
  private exeShoot(dt: number): void {
    const kick = (): number => (random(0, 1) ? 1000 : -1000);
    for (const ball of this.balls) {
      if (Math.hypot(ball.vx, ball.vy) >= 500) continue;
      ball.vx = kick();
      ball.vy = kick();
      ball.spin = 30;
    }
    this.passTime += dt;
    if (this.passTime >= SHAKES) this.FSM.setNextState(ST_OVER);
  }
  private inOver(): void {
    for (const ball of this.balls) {
      ball.vx *= 0.2;
      ball.vy *= 0.2;
    }
    for (const [i, ball] of this.ballRewards.entries()) {
      ball.active = i < Math.min(3, this.allRewrads.length);
      ball.scale = 0;
      tween(ball)
        .delay(0.1 * i)
        .to(0.25, { scale: 1 })
        .start();
    }
    game.mgrSound.play(715_005_002);
    tween(this.nodeBallReward)
      .delay(0.7)
      .call(() => {
        for (const ball of this.ballRewards) ball.active = false;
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
  private select(touch: Touch, idx: number): void {
    if (!touch.isClick() || idx === this.curSelectIdx) return;
    this.curSelectIdx = idx;
    this.refreshAll();
  }
  onTouchButtonSimple(touch: Touch): void {
    this.select(touch, 0);
  }
  onTouchButtonSpecial(touch: Touch): void {
    this.select(touch, 1);
  }
  /** While it shakes, nobody pays again. */
  private draw(touch: Touch, bTen: boolean): void {
    if (!touch.isClick() || this.FSM.getCurState() !== ST_WAIT || this.FSM.getNextState() !== ST_WAIT) return;
    this.allRewrads = game.mgrHappyFight.doLottery(bTen, this.getCurLevel());
    if (this.allRewrads.length === 0) return;
    this.refreshAll();
    this.FSM.setNextState(ST_SHOOT);
  }
  onTouchButtonOne(touch: Touch): void {
    this.draw(touch, false);
  }
  onTouchButtonTen(touch: Touch): void {
    this.draw(touch, true);
  }
  private tell(touch: Touch, i: number): void {
    const propId = this.row?.upItems[i];
    if (!touch.isClick() || !propId) return;
    const words = `${cfg.get_happy_fight_prop_db(propId)!.name}：${game.mgrHappyFight.getPropDesc(propId, 1)}`;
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
  onTouchButtonRatio(touch: Touch): void {
    if (touch.isClick()) game.mgrDirector.openDialog('vHappyFightLotteryRatioDialog');
  }
  onTouchButtonRewardDetail(touch: Touch): void {
    if (touch.isClick()) game.mgrDirector.openDialog('vHappyFightLotteryRewardDetailDialog', { level: this.getCurLevel() });
  }
  onTouchButtonPropBag(touch: Touch): void {
    if (touch.isClick()) game.mgrDirector.openDialog('vHappyFightBagDialog');
  }
}
