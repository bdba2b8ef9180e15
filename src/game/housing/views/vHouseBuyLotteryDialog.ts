import { ease } from '@/engine/easing';
import { engine } from '@/engine/engine';
import type { Node } from '@/engine/node';
import type { RigidBody } from '@/engine/physics/rigidBody';
import { tween } from '@/engine/tween';
import { picture } from '@/kit/build';
import { addBall, addDrum } from '@/kit/drum';
import { game } from '@/zvframework/game';
import { SFSM } from '@/zvframework/SFSM';
import { random, randomOne } from '@/zvframework/tools/random';
import type { DialogContext } from '@/zvframework/view/DialogBase';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vHouseBuyLotteryDialog.prefab';

const [ST_INIT, ST_SHOOT, ST_OUT, ST_OVER] = [1, 2, 3, 4] as const;
const COLORS = 7;
const BALLS = 22;
const RADIUS = 21;
/** Inner radius of the drum. */
const DRUM = 130;
const [SLOW, STILL] = [15, 3] as const;
/** Seconds after which the result comes even if a ball still moves. */
const MAX_SPIN = 12;

interface Ball {
  node: Node;
  color: string;
  body: RigidBody;
}

/** The draw for a flat in 清水园: balls in a turning drum. */
export class vHouseBuyLotteryDialog extends dialog<typeof prefab>() {
  private readonly machine = new SFSM();
  balls: Ball[] = [];
  private spinning = 0;

  constructor(context: DialogContext = {}) {
    super(Object.assign(context, { bImmediately: true }));
  }
  override onResourceLoaded(): void {
    this.bFullScreen = true;
    const { machine } = this;
    machine.rgState(ST_INIT, this.fill, null, null, this);
    machine.rgState(ST_SHOOT, this.shoot, this.spin, null, this);
    machine.rgState(ST_OUT, this.popOut, null, null, this);
    machine.rgState(ST_OVER, this.draw, null, null, this);
    machine.setNextState(ST_INIT);
  }
  override update(dt: number): void {
    super.update?.(dt);
    if (this.isResourceLoaded()) this.machine.update(dt);
  }

  private fill(): void {
    this.nodeOutBall.scale = 0;
    addDrum(this.nodeBallBox, DRUM);
    const across = 5;
    for (let i = 0; i < BALLS; i++) {
      const color = `game/lottery/ball${(i % COLORS) + 1}`;
      const node = picture(color);
      node.setPosition(((i % across) - 2) * 2.1 * RADIUS, (Math.floor(i / across) - 2) * 2.1 * RADIUS);
      const body = Object.assign(addBall(node, RADIUS), { gravityScale: 1 });
      this.nodeBallBox.addChild(node);
      this.balls.push({ node, color, body });
    }
  }

  private shoot(): void {
    this.spinning = 0;
    this.buttonLottery.node.active = false;
    const speed = () => randomOne([-1, 1])! * random(1500, 2500);
    for (const { body } of this.balls)
      Object.assign(body, { linearVelocity: { x: speed(), y: speed() }, angularVelocity: 30, linearDamping: 0.2, angularDamping: 0.2 });
  }
  private spin(dt: number): void {
    this.spinning += dt;
    const speeds = this.balls.map(({ body }) => Math.hypot(body.linearVelocity.x, body.linearVelocity.y));
    for (const [i, { body }] of this.balls.entries()) if (speeds[i]! < SLOW) Object.assign(body, { linearDamping: 1, angularDamping: 1 });
    if (Math.max(...speeds) <= STILL || this.spinning > MAX_SPIN) this.machine.setNextState(ST_OUT);
  }
  private popOut(): void {
    const { node, color } = randomOne(this.balls)!;
    tween(node)
      .to(0.3, { scale: 0 })
      .call(() => {
        this.spriteOutBall.loadSpriteFrame(color);
        this.nodeOutBall.scale = 0.5;
        tween(this.nodeOutBall)
          .to(0.3, { scale: 1 }, ease.backOut)
          .call(() => this.machine.setNextState(ST_OVER))
          .start();
      })
      .start();
  }
  private draw(): void {
    // Low on the screen: the result opens at once, and the tip must not hide its number.
    game.mgrTip.showMsgTip('摇号结束了', { x: engine.width / 2, y: 40 });
    game.mgrDirector.openDialog('vHouseBuyLotteryResultDialog', { number: game.mgrHouseBuy.getLotteryNumber() });
  }

  onTouchButtonLottery(): void {
    if (this.machine.getCurState() === ST_INIT) this.machine.setNextState(ST_SHOOT);
  }
  override onTouchButtonClose(): void {
    if (this.machine.getCurState() === ST_SHOOT) game.mgrTip.showMsgTip('正在摇号中...');
    else super.onTouchButtonClose();
  }
}
