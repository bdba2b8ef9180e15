import { ease } from '@/engine/easing';
import type { Point } from '@/engine/geometry';
import type { Touch } from '@/engine/touch';
import { tween } from '@/engine/tween';
import { picture } from '@/kit/build';
import { game } from '@/zvframework/game';
import { SOUND } from '@/zvframework/sounds';
import { randomFloat, randomOne } from '@/zvframework/tools/random';
import { view } from '@/zvframework/view/view';
import { sizeOf } from '../looks';
import { markOf, traitOf } from '../names';
import { isExpecting } from '../record';
import type { vPigPakingDialog } from './vPigPakingDialog';
import type prefab from './vPigPakingPigger.prefab';

/** States of a pig on its way. */
export const [ST_APPROACH, ST_GO_TO_DOOR, ST_GO_TO_TOP, ST_GO_TO_CAR, ST_ESCAPE] = [1, 2, 3, 4, 5] as const;
const PACE = { walk: 100, run: 200 } as const;
/** Taps that catch a pig. */
const TAPS = 10;
const LEAP = { seconds: 0.3, height: 50 } as const;
/** One pig in this many stops on its way. */
const DREAMERS = 5;
type Way = Generator<void, void, number>;

/** A pig on its way to the van. */
export class vPigPakingPigger extends view<typeof prefab, { panel: vPigPakingDialog; uid: number }>() {
  readonly uid = this.context.uid;
  readonly pigInfo = game.mgrPig.getPigByUid(this.uid);
  state: number = ST_APPROACH;
  _moveSpeed: number = PACE.walk;
  progressValue = 0;
  private way: Way | null = null;

  override onResourceLoaded(): void {
    const { pigInfo, nodeSpine } = this;
    if (!pigInfo) return;
    nodeSpine.node.scaleX = sizeOf(pigInfo.stage);
    nodeSpine.node.scaleY = sizeOf(pigInfo.stage);
    this.progressBar.progress = 0;
    this.act('idle');
    this.face(1);
    this.way = this.life();
  }
  private act(motion: 'idle' | 'walk' | 'run' | 'wash' | 'sad' | 'proud'): void {
    const { mgrPig } = game;
    const { pigId, stage } = this.pigInfo!;
    const round = isExpecting(this.pigInfo);
    const name = motion === 'idle' || motion === 'walk' || motion === 'run' ? mgrPig.getPigAnim(motion, stage, round) : motion;
    this.nodeSpine.show(mgrPig.getPigDbData(pigId)!.spineId, name, 'normal', { mark: markOf(this.uid) });
  }
  /** Turns the figure, which is drawn looking to the left. */
  face(dx: number): void {
    const { node } = this.nodeSpine;
    if (dx !== 0) node.scaleX = -Math.sign(dx) * Math.abs(node.scaleX);
  }
  get moveSpeed(): number {
    return this._moveSpeed * this.context.panel.gameSpeed;
  }

  tryUpdate(dt: number): void {
    this.way?.next(dt);
    // A pig on the van keeps its depth.
    if (this.way) this.zIndex = Math.round(3000 - this.y);
  }

  // ——— the way to the lorry

  private *life(): Way {
    const { panel } = this.context;
    this.x += this.moveSpeed * (yield);
    this.state = ST_GO_TO_DOOR;
    if (traitOf(this.uid, 7, DREAMERS) === 0) yield* this.dream();
    yield* this.goTo(panel.getPos1());
    if (panel.isDoorUp()) yield* this.board();
    else yield* this.goHome();
  }
  private *dream(): Way {
    const door = this.context.panel.getPos1();
    yield* this.goTo({ x: randomFloat(this.x + 60, door.x - 80), y: door.y });
    this.act('wash');
    yield* this.wait(1.2);
    if (traitOf(this.uid, 8, 2) === 0) return;
    this.context.panel.say(randomOne(['它忘了拿东西！', '它回去关灯！', '它想起来了！又忘了！'])!);
    yield* this.goTo({ x: this.x - 90, y: door.y });
    this.act('sad');
    yield* this.wait(0.5);
  }
  private *goHome(): Way {
    this.state = ST_GO_TO_TOP;
    const [corner, flap] = this.context.panel.getPosTopNodes();
    yield* this.goTo(corner!);
    yield* this.goTo(flap!);
    this.context.panel.removePig(this, true);
    this.destroy();
  }
  private *board(): Way {
    const { panel } = this.context;
    this.state = ST_GO_TO_CAR;
    yield* this.goTo(panel.getPosBottomNodes()[0]!);
    this.act('idle');
    // Waits while the van is away.
    while (panel.bCarAway) yield;
    if (!panel.checkCanAddPigToCar(this.uid)) {
      yield* this.escape();
      return;
    }
    this.act('run');
    const [from, to] = [{ x: this.x, y: this.y }, panel.getPigGPos()];
    for (let t = 0; t < 1; ) {
      t = Math.min(1, t + ((yield) * panel.gameSpeed) / LEAP.seconds);
      this.setPosition(from.x + (to.x - from.x) * t, from.y + (to.y - from.y) * t + 4 * LEAP.height * t * (1 - t));
      this.angle = 14 * (1 - 2 * t);
    }
    this.angle = 0;
    if (panel.tryAddPigToCar(this.uid, this)) {
      this.way = null;
      this.settleDown();
    } else yield* this.escape();
  }
  /** Ends the way on the van, looking back. */
  private settleDown(): void {
    this.buttonClick.node.active = false;
    this.act(randomOne(['idle', 'proud'] as const)!);
    this.face(-1);
  }
  private *escape(): Way {
    const { panel } = this.context;
    this.state = ST_ESCAPE;
    this._moveSpeed = PACE.run;
    for (const node of [this.nodeCatch, this.nodeFinger, this.nodeDust]) node.active = true;
    for (const node of [this.nodeFinger, this.nodeDust]) tween(node).to(0.15, { scale: 1.2 }).to(0.15, { scale: 0.8 }).repeat().start();
    game.mgrSound.play(SOUND.squeal);
    panel.say(randomOne(['跑了！跑了！', '它不是这趟车的！', '按住它！别按我！'])!);
    yield* this.goTo(panel.getPosBottomNodes()[1]!);
    panel.losePig(this.uid);
    game.mgrTip.showMsgTip('好可惜，猪跑了！');
    this.destroy();
  }

  private *wait(seconds: number): Way {
    for (let left = seconds; left > 0; ) left -= (yield) * this.context.panel.gameSpeed;
  }
  private *goTo({ x, y }: Readonly<Point>): Way {
    const from = { x: this.x, y: this.y };
    this.face(x - from.x);
    this.act(this.state === ST_ESCAPE ? 'run' : 'walk');
    const seconds = Math.hypot(x - from.x, y - from.y) / this.moveSpeed;
    for (let t = 0; t < 1; ) {
      t = seconds > 0 ? Math.min(1, t + (yield) / seconds) : 1;
      this.setPosition(from.x + (x - from.x) * t, from.y + (y - from.y) * t);
    }
  }

  // ——— touches

  onTouchButtonClick(touch: Touch): void {
    if (!touch.bBegin || this.state !== ST_ESCAPE || this.progressValue >= 1) return;
    this.progressValue = Math.round((this.progressValue + 1 / TAPS) * TAPS) / TAPS;
    this.nodeFinger.active = false;
    const { progressBar, nodeSpine } = this;
    tween(progressBar as { progress: number })
      .to(0.1, { progress: this.progressValue })
      .start();
    game.mgrSound.play(SOUND.thump);
    const tall = Math.abs(nodeSpine.node.scaleX);
    tween(nodeSpine.node)
      .to(0.05, { scaleY: tall * 0.72 })
      .to(0.12, { scaleY: tall }, ease.backOut)
      .start();
    this.showStars();
    if (this.progressValue < 1) return;
    game.mgrTip.showMsgTip('成功把猪抓回去了！');
    this.context.panel.removePig(this, true);
    this.destroy();
  }
  private showStars(): void {
    for (const side of [-1, 0, 1]) {
      const star = this.nodeStar.addChild(picture('icon/star', { width: 22, height: 22 }));
      tween(star)
        .to(0.35, { x: side * 60, y: 46 - Math.abs(side) * 18, opacity: 0, angle: side * 90 })
        .removeSelf()
        .start();
    }
  }
}
