/*
 * Runs the catching of one creature from the beach. Loading finds the creature and builds the
 * scene, and `update` then drives either the crawl or the pointer, depending on `catchType`. Taps
 * and the button end in `addCatchCount` or `miss`. Enough hits lead to `catchIt`, while a hit on a
 * guarded creature that strikes back ends in `strikeBack`. The guard timer, the hit count and the
 * quick mode are shared by these steps.
 */
import { cfg } from '@/cfg';
import { ease } from '@/engine/easing';
import type { Point } from '@/engine/geometry';
import { Mask } from '@/engine/mask';
import type { Touch } from '@/engine/touch';
import { stopTweens, tween } from '@/engine/tween';
import { show } from '@/kit/build';
import { CustomTween } from '@/zvframework/CustomTween';
import { game } from '@/zvframework/game';
import { MESSAGE } from '@/zvframework/MESSAGE';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { SOUND } from '@/zvframework/sounds';
import { randomFloat } from '@/zvframework/tools/random';
import { registerTouchHandler } from '@/zvframework/touchHandler';
import { dialog } from '@/zvframework/view/view';
import { showAlarm } from '../alarm';
import { CreatureLook } from '../CreatureLook';
import { Crawl } from '../crawl';
import { GO_SEA_ABNORMAL_STATE, type SeaCreature } from '../mgrGoSea';
import { GO_SEA_CREATURE_TYPE, type GoSeaCreatureRow } from '../rows';
import type prefab from './vGoSeaCreatureDetailDialog.prefab';

const { he_tun, dian_shui_mu, bei_ke, cheng_zi } = GO_SEA_CREATURE_TYPE;
/** `GUARD`: seconds after a touch in which a creature is on guard. `BREATH`: seconds for which a frightened creature rests. */
const [GUARD, BREATH] = [2, 0.3] as const;
/** The ground on which the animal runs about. */
const FIELD = { x: 112, y: 86 } as const;
/** Distance from the creature at which a tap counts as a touch. */
const TOUCH_RADIUS = 66;

/** The player catches a quick creature: by tapping it as it darts about, or by pressing at the right moment. Some strike back. */
export class vGoSeaCreatureDetailDialog extends dialog<typeof prefab, { creatureId: number }>() {
  private creatureInfo!: SeaCreature;
  private creatureConfig!: GoSeaCreatureRow;
  /** Degrees between which the pointer swings. `rightPointAngleRange`: the green part. */
  private readonly pointAngleRange = [-60, 60] as const;
  private readonly rightPointAngleRange = [-19, 19] as const;
  /**
   * Stays undefined until `buildUi` has run, which is why `update` and the catch button check it
   * first.
   */
  private look!: CreatureLook;
  private crawl!: Crawl;
  /**
   * Set by the first hit and kept until the dialog closes: from then on the creature moves at its
   * quick speed and rests only briefly.
   */
  private bQuickMode = false;
  private catchedCount = 0;
  private defenseTime = 0;
  /**
   * True while the angle grows, false while it shrinks.
   */
  private bPointerToLeft = false;
  private bRight = true;

  override onResourceLoaded(): void {
    // The game's clock goes on while this dialog is open, because the tide doesn't wait.
    this.bTimeLapse = true;
    // The context holds the uid of a creature on the beach. The id of its kind, needed for the
    // table, is inside the creature's info. If the creature is gone, the dialog closes and `look`
    // is never made.
    const creature = game.mgrGoSea.getCreatureInfo(this.context.creatureId);
    if (!creature) {
      this.closeDialog(true);
      return;
    }
    this.creatureInfo = creature;
    this.creatureConfig = cfg.get_go_sea_creature_db(this.creatureInfo.creatureId)!;
    this.buildUi();
  }

  private buildUi(): void {
    const { name, circleIcon, catchType, checkSpineScale, creatureType, shifting = [0, 0] } = this.creatureConfig;
    const bSits = catchType === 'progress';
    const disc = this.spriteCircle.node;
    show(this.spriteCircle, circleIcon);
    tween(disc).set({ scale: 0, y: -160 }).to(0.3, { scale: 1, y: disc.y }, ease.backOut).start();
    this.labelName.string = name;
    this.labelTip.string = bSits ? '光标移动到绿色区域时点击抓' : '直接点击生物尝试抓住它';
    this.nodeCatchMode2.active = bSits;
    this.buttonCatch.node.active = bSits;

    this.look = new CreatureLook(this.creatureConfig, checkSpineScale);
    // Picks the parent by type, and types without an entry run about on the disc. A `bei_ke` row
    // needs the catch type 'progress', because `nodeCatchMode2` is inactive otherwise and would
    // hide the creature.
    const home = { [bei_ke]: this.nodeCatchMode2, [cheng_zi]: this.nodeMask }[creatureType as string] ?? this.nodeMoveArea;
    home.addChild(this.look).setPosition(shifting[0], shifting[1]);
    // A razor clam only looks out of its hole.
    this.nodeHole.active = creatureType === cheng_zi;
    if (creatureType === cheng_zi) this.nodeMask.addComponent(Mask);
    // The bar is a child of the creature, so it moves along. Its height grows with the size: a
    // scale of 0.5 puts it at 75, a scale of 1 at 100.
    this.look.addChild(this.progressBarHp.node).setPosition(0, 50 * checkSpineScale + 50);
    this.look.addChild(this.nodeAnimDian).setPosition(0, 60);
    // The crawl gets functions instead of values, so that `bQuickMode` is read at each call and a
    // hit in the middle of the game changes speed and rest.
    this.crawl = new Crawl(this.creatureConfig, this.look, {
      target: () => this.nextPlace(),
      speed: () => (this.bQuickMode ? this.creatureConfig.quickMoveSpeed : this.creatureConfig.moveSpeed),
      rest: () => (this.bQuickMode ? BREATH : null),
      begins: (direction) => this.look.faceTo(direction),
      arrives: () => {},
    });
    registerTouchHandler(this.nodeRoot, () => this.onTouchNodeRoot());
    registerTouchHandler(this.nodeMoveArea, (touch) => this.onTouchNodeMoveArea(touch));
  }
  /** The farther one of two random points, so that the creature doesn't stay where it is. */
  private nextPlace(): Point {
    // The field lies 30 lower than the centre: x runs from -112 to 112, y from -116 to 56.
    const place = () => ({ x: randomFloat(-FIELD.x, FIELD.x), y: randomFloat(-FIELD.y, FIELD.y) - 30 });
    const [one, other] = [place(), place()];
    const way = ({ x, y }: Point) => Math.hypot(x - this.look.x, y - this.look.y);
    // From (0, 0), the points (30, 40) and (-60, -80) are 50 and 100 away, so the second is taken.
    return way(one) > way(other) ? one : other;
  }

  override update(dt: number): void {
    super.update?.(dt);
    // Covers the time before the scene is built and the time while the dialog closes.
    if (!this.look || this.bClosing) return;
    showAlarm(this);
    if (this.creatureConfig.catchType === 'move') this.crawl.update(dt);
    else this.updatePoint(dt);
    this.tryUpdateAnim(dt);
  }
  private get bStrikesBack(): boolean {
    const { creatureType } = this.creatureConfig;
    return creatureType === he_tun || creatureType === dian_shui_mu;
  }
  private tryUpdateAnim(dt: number): void {
    // Runs down in seconds and stops at 0, so a guard of 2 is over two seconds after the last
    // counted hit.
    this.defenseTime = Math.max(0, this.defenseTime - dt);
    const bOnGuard = this.defenseTime > 0 && this.bStrikesBack;
    this.nodeAnimDian.active = bOnGuard && this.creatureConfig.creatureType === dian_shui_mu;
    this.look.play(bOnGuard ? 'idle2' : 'idle');
  }
  private updatePoint(dt: number): void {
    const hand = this.nodePoint;
    // At a speed of 90, a frame of 0.02 seconds turns the pointer by 1.8 degrees.
    hand.angle += this.creatureConfig.pointerSpeed * dt * (this.bPointerToLeft ? 1 : -1);
    const [least, most] = this.pointAngleRange;
    // The pointer may overshoot an end slightly. The direction is set, not flipped, so a pointer
    // that is still outside in the next frame keeps heading back instead of trembling at the edge.
    if (hand.angle >= most) this.bPointerToLeft = false;
    if (hand.angle <= least) this.bPointerToLeft = true;
    const [from, to] = this.rightPointAngleRange;
    const bRight = hand.angle >= from && hand.angle <= to;
    // Goes on only when the pointer crosses an edge of the green part, so the picture isn't loaded
    // again in each frame.
    if (bRight === this.bRight) return;
    this.bRight = bRight;
    show(this.spriteGauge, bRight ? 'game/sea/gaugeOn' : 'game/sea/gauge');
  }

  // ——— catching

  onTouchButtonCatch(): void {
    if (!this.look || this.bClosing) return;
    // Judges by the angle of the last `updatePoint`. Both edges of the green part, -19 and 19,
    // count as right.
    if (this.bRight) this.addCatchCount();
    else this.miss();
  }
  private onTouchNodeMoveArea(touch: Touch): void {
    // Only the start of a touch counts, so dragging a finger across the disc can't collect hits.
    if (!touch.bBegin || this.creatureConfig.catchType !== 'move' || this.bClosing) return;
    const { x, y } = this.nodeMoveArea.toLocal(touch.getLocation());
    // The target lies 40 above the creature's origin. With the creature at (0, 0), a tap at (30,
    // 90) is about 58 away and hits, while one at (0, -30) is 70 away and misses.
    if (Math.hypot(x - this.look.x, y - this.look.y - 40) < TOUCH_RADIUS) this.addCatchCount();
    else this.miss();
  }
  private miss(): void {
    game.mgrSound.play(SOUND.wrong);
    CustomTween.shake(this.spriteCircle.node);
  }
  /** A touch beside the disc lets the creature go. A crab that was touched before pinches then. */
  private onTouchNodeRoot(): void {
    if (this.bClosing) return;
    // Before the first hit, even a creature that moves sideways lets the player leave unharmed.
    if (this.catchedCount > 0 && this.creatureConfig.moveType === 'horizontal') this.strikeBack('被夹住了！', GO_SEA_ABNORMAL_STATE.caught);
    else this.closeDialog(true);
  }

  private addCatchCount(): void {
    this.bQuickMode = true;
    // Must come before the timer is set again, or the first hit would already be answered. For
    // types that strike back, a second hit within the guard time ends the attempt, and a later one
    // counts. Other types ignore the timer.
    if (this.defenseTime > 0 && this.bStrikesBack) {
      if (this.creatureConfig.creatureType === he_tun) this.strikeBack('中毒了！', GO_SEA_ABNORMAL_STATE.poison);
      else this.strikeBack('被电了！', GO_SEA_ABNORMAL_STATE.electriced);
      return;
    }
    this.defenseTime = GUARD;
    this.catchedCount++;
    game.mgrSound.play(SOUND.intoBucket);
    this.progressBarHp.node.active = true;
    this.progressBarHp.progress = this.catchedCount / this.creatureConfig.catchCount;
    // Stops the squash of the previous hit, so that two tweens don't pull at the same scale. The
    // new one starts from the configured size, not the current one, so quick taps can't shrink the
    // creature bit by bit.
    stopTweens(this.look.spine);
    const size = this.creatureConfig.checkSpineScale;
    tween(this.look.spine)
      .set({ scaleY: size * 0.7 })
      .to(0.25, { scaleY: size }, ease.backOut)
      .start();
    // With a `catchCount` of 3, the first two hits make a moving creature dart off and the third
    // catches it.
    if (this.catchedCount >= this.creatureConfig.catchCount) this.catchIt();
    else if (this.creatureConfig.bMove) this.crawl.moveOnce();
  }
  /**
   * Ends the attempt with nothing caught: the player gets the abnormal state and the creature
   * isn't passed to `catchCreature`.
   */
  private strikeBack(tip: string, state: keyof typeof GO_SEA_ABNORMAL_STATE): void {
    game.mgrTip.showMsgTip(tip);
    game.mgrGoSea.enterAbnormalState(state);
    this.closeDialog(true);
  }
  private catchIt(): void {
    game.mgrSound.play(SOUND.right);
    // Sent while the creature is still on the screen, as the flight starts from its world
    // position. The message takes the id of the kind, whereas `catchCreature` below takes the uid.
    MsgHandler.sendMsg(MESSAGE.MSG_FLY_GO_SEA_ITEM, { itemId: this.creatureConfig.id, gPos: this.look.toWorld() });
    game.mgrGoSea.catchCreature(this.context.creatureId);
    this.closeDialog(true);
  }
}
