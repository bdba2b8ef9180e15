/*
 * Runs the stage: countdown, fireworks, curtain, scenery, timed questions and the drum.
 * `startBehavior` hands a script command to its method, which starts a tween through `move`. Those
 * tweens wait in `moves`, one for each moving object, and go forward in `tryUpdate`, while the
 * small pops of the labels run by themselves after `start()`. A command reports that it is done by
 * setting `executed` on its behavior. `update` refreshes countdown and visibility from the
 * manager, and `clear` brings the stage back to its idle state.
 */
import { cfg } from '@/cfg';
import { ease } from '@/engine/easing';
import type { Point } from '@/engine/geometry';
import { Graphics } from '@/engine/graphics';
import { Node } from '@/engine/node';
import { platform } from '@/engine/platform/platform';
import type { Touch } from '@/engine/touch';
import { stopTweens, type Tween, tween } from '@/engine/tween';
import { picture } from '@/kit/build';
import { color } from '@/kit/style';
import { shine } from '@/kit/words';
import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';
import { SOUND } from '@/zvframework/sounds';
import { random } from '@/zvframework/tools/random';
import { registerTouchHandler } from '@/zvframework/touchHandler';
import { view } from '@/zvframework/view/view';
import { points, props, SCALE } from '../gala/boards';
import { Cloth } from '../gala/Cloth';
import { Pao } from '../gala/Pao';
import type { Behavior } from '../gala/Show';
import { year2024Performer } from '../gala/year2024Performer';
import type prefab from './v2024YearWuTai.prefab';

/** Seconds that the curtain takes to open or close, and that a firework lasts. */
const [CURTAIN, BLOOM] = [1, 0.7];
/**
 * The ring is drawn as short lines, 48 for a full circle, so each covers 7.5 degrees.
 */
const RING = { disc: 31, radius: 24, width: 6, steps: 48 } as const;
/** Least and most 元 for a beat of the drum. */
const BEAT = [1, 20] as const;
/** The visible part of the stage. */
const OPENING = { x: -420, y: 0, width: 840, height: 460 };

/** The stage of the gala. Everything on it moves on the time of the show, which `tryUpdate` passes on. */
export class v2024YearWuTai extends view<typeof prefab>() {
  /** Seconds between two beats of the drum that count. */
  readonly clickInterval = 0.1;
  /**
   * Time of the last counted beat in milliseconds, as `update` compares it with `clickInterval *
   * 1000`.
   */
  private lastBeat = 0;
  /** Running movements, by the object that moves. */
  private readonly moves = new Map<object, Tween<object>>();
  /**
   * The question that waits for an answer, or null. While it is null, taps on the answer buttons
   * have no effect.
   */
  private asked: Behavior | null = null;
  private readonly props = new Map<string, Node>();
  private cloth!: Cloth;

  isLoaded(): boolean {
    return this.isResourceLoaded();
  }
  override onResourceLoaded(): void {
    for (const [name, [x, y]] of Object.entries(points)) this.nodePathPoints.addChild(new Node(name)).setPosition(x, y);
    this.nodeBoards.clip = OPENING;
    this.nodeMoveRoot.scale = SCALE;
    for (const [name, { x, y, width, height }] of Object.entries(props)) {
      // The y in the table is close to the foot of the prop, so the picture is raised by half its
      // height: y 0 with a height of 100 gives 34.
      const prop = this.nodeMoveRoot.addChild(picture(`game/gala/${name}`, { width, height })).setPosition(x, y + height / 2 - 16);
      this.props.set(name, prop);
    }
    this.cloth = new Cloth(this.nodeMoveRoot);
    for (const node of this.nodeMoveRoot.children) node.zIndex = Math.round(-node.y);
    // Must follow the loop above, which ranks the props by their raised position. Here they are
    // ranked by the y of their foot instead: one at y 10 gets -10 and comes in front of one at y
    // 40 with -40.
    for (const [name, { y }] of Object.entries(props)) this.props.get(name)!.zIndex = -y;
    // With the anchor at the upper edge, a change of `scaleY` rolls the curtain up to the beam or
    // down from it. With a centred anchor it would shrink towards its middle.
    this.nodeYear2024MuBu.setAnchorPoint(0.5, 1);
    this.figureCat.show('cat', 'sleep');
    // Touches beside an answer button must not make the player stand up.
    registerTouchHandler(this.nodeNight, () => {});
    shine(this);
    // Uses the cloth and the props, so it has to come after both are created.
    this.clear();
    this.update();
  }

  override update(): void {
    if (!this.isLoaded()) return;
    const { mgrNewYear2024: feast } = game;
    this.nodeNight.active = feast.mySeatId > 0;
    this.nodeCountdown.active = feast.isOpen() && !feast.isPerforming();
    // The front hides as soon as the curtain is fully up, where `scaleY` is 0.
    this.nodeFront.active = this.nodeYear2024MuBu.scaleY > 0;
    this.labelCountdown.string = feast.getCountdownText();
    this.labelGalaDesc.string = feast.isTimeScriptPlayed(1) ? '距离庆典重播还剩' : '距离庆典开始还剩';
    // `clickNodeClick` disables the drum after a beat, and this enables it again once more than
    // 100 ms have passed.
    if (platform.ticks() - this.lastBeat > this.clickInterval * 1000) this.buttonContinuousClick.setActionEnable(true);
  }

  // ——— the show's time

  /** Starts a movement in place of the last one of the same object. */
  private move(tweened: Tween<object>): void {
    this.moves.set(tweened.target, tweened);
  }
  tryUpdate(dt: number): void {
    // Goes through a copy, because a callback can start or delete movements during the loop. The
    // comparison keeps a new movement that the callback of the finished one has just started for
    // the same object.
    for (const [what, tweened] of [...this.moves]) if (tweened.advance(dt) >= 0 && this.moves.get(what) === tweened) this.moves.delete(what);
    this.cloth.refresh();
  }

  // ——— performers and scenery

  prepare(wanted: readonly string[]): void {
    for (const [name, prop] of this.props) prop.active = wanted.includes(name);
  }
  generatePerformers(): void {
    const [x, y] = points.后台;
    for (const { spineId, performerId } of Object.values(cfg.get_year2024_gala_performers_db_map()))
      game.mgrNewYear2024.registerPerform(new year2024Performer(spineId, performerId, this, this.nodeMoveRoot, { x, y }));
  }
  getPos(name: string): Readonly<Point> | undefined {
    const point = this.nodePathPoints.getChildByName(name);
    if (!point) console.error('v2024YearWuTai找不到位置:', name);
    return point?.position;
  }
  getBubble(): Pao {
    return new Pao();
  }
  /** Resets the stage for the time between two shows. */
  clear(): void {
    // Dropped tweens aren't advanced by later calls of `tryUpdate`, so the callbacks at their end
    // don't run, and an open question is forgotten without being marked as executed.
    this.moves.clear();
    this.asked = null;
    this.prepare([]);
    this.cloth.refresh();
    this.nodeYear2024MuBu.scaleY = 1;
    for (const node of [this.nodeHuDong, this.nodeClick, ...this.nodeFirework.children]) node.active = false;
  }
  startGala(): void {
    this.nodeCountdown.active = false;
    // One chain on one node, so the bursts follow each other. Four of them at 0.7 seconds delay
    // the curtain by 2.8 seconds.
    let all = tween(this.nodeFirework);
    for (const burst of this.nodeFirework.children) {
      all = all
        .call(() => Object.assign(burst, { active: true, scale: 0.2, opacity: 255 }))
        .over(BLOOM, (part) => {
          burst.scale = 0.2 + 0.95 * ease.quadOut(part);
          // A burst stays fully visible for a bit more than half of its time and then fades: at
          // part 0.5 the factor is capped at 1, and at 0.75 it is 0.6, an opacity of 153.
          burst.opacity = 255 * Math.min(1, 2.4 * (1 - part));
        })
        .call(() => {
          burst.active = false;
        });
    }
    // Opens the curtain after the fireworks, unless the script is already moving it.
    this.move(all.call(() => this.moves.has(this.nodeYear2024MuBu) || this.moveMuBu(0)));
  }

  // ——— commands of the script

  /** Starts a command. Returns whether the stage knows it. */
  startBehavior(behavior: Behavior): boolean {
    const { cmdName } = behavior.behaviorData;
    if (cmdName === '幕布收起') this.upMuBu(behavior);
    else if (cmdName === '幕布盖下') this.downMuBu(behavior);
    else if (cmdName === '选项互动') this.openHudong(behavior);
    else if (cmdName === '连续点击') this.openClick(behavior);
    else return false;
    return true;
  }
  /**
   * A `scaleY` of 0 is an open curtain and 1 a closed one. A new movement takes the place of a
   * running one, together with its `done`.
   */
  private moveMuBu(scaleY: number, done = (): void => {}): void {
    this.move(tween(this.nodeYear2024MuBu).to(CURTAIN, { scaleY }).call(done));
  }
  upMuBu(behavior: Behavior): void {
    this.moveMuBu(0, () => {
      behavior.executed = true;
    });
  }
  downMuBu(behavior: Behavior): void {
    this.moveMuBu(1, () => {
      behavior.executed = true;
    });
  }

  openHudong(behavior: Behavior): void {
    // The first entry is a list of option ids with commas between them, the second the seconds to
    // answer. With two ids the third button is hidden.
    const [ids = '', seconds = ''] = behavior.behaviorData.cmdContent;
    const options = ids.split(',').map((id) => cfg.get_year2024_gala_hudong_option_db(id));
    for (const [i, button] of [this.buttonHuDong1, this.buttonHuDong2, this.buttonHuDong3].entries()) {
      button.node.active = options[i] !== undefined;
      this[`labelHuDong${(i + 1) as 1 | 2 | 3}`].string = options[i]?.optionTitle ?? '';
    }
    this.asked = behavior;
    this.nodeHuDong.active = true;
    const limit = Number.parseInt(seconds, 10) || 0;
    // When the time runs out, the question closes just as after an answer, but no choice is passed
    // to the manager.
    this.move(
      tween(this.nodeHuDong)
        .over(limit, (part) => this.showLeft(limit, 1 - part))
        .call(() => this.closeHudong()),
    );
  }
  /** Draws the ring that shows the time left for an answer. */
  private showLeft(limit: number, share: number): void {
    // Rounded up, so that the number reaches 0 just when the time is over: with a limit of 10 and
    // a share of 0.41 left it shows 5.
    const seconds = String(Math.ceil(limit * share));
    // This runs on each step of the countdown, but the label pops only when the number changes.
    if (seconds !== this.labelHuDong.string) {
      this.labelHuDong.string = seconds;
      stopTweens(this.labelHuDong.node);
      this.labelHuDong.node.scale = 1.25;
      tween(this.labelHuDong.node).to(0.2, { scale: 1 }, ease.quadOut).start();
    }
    const pen = this.nodeRing.getComponent(Graphics) ?? this.nodeRing.addComponent(Graphics);
    pen.clear().circle(0, 0, RING.disc).fill();
    Object.assign(pen, { strokeColor: color.sun, lineWidth: RING.width });
    // The line starts at the top and runs over the left side. Half of the time left gives 24 of
    // the 48 steps, a half circle that ends at the bottom.
    const last = Math.round(RING.steps * share);
    for (let i = 0; i <= last; i++) {
      const angle = (i / RING.steps) * 2 * Math.PI;
      pen.lineTo(-Math.sin(angle) * RING.radius, Math.cos(angle) * RING.radius);
    }
    pen.stroke();
  }
  private closeHudong(): void {
    if (this.asked) this.asked.executed = true;
    this.asked = null;
    this.nodeHuDong.active = false;
    // After an answer the countdown is still running. Without this it would go on and close the
    // next question too early.
    this.moves.delete(this.nodeHuDong);
  }
  clickOption(index: number): void {
    if (!this.asked) return;
    // Must come before `closeHudong`, which sets `asked` to null.
    game.mgrNewYear2024.setHudongInfo(this.asked.behaviorData.id, index);
    this.closeHudong();
  }
  onTouchButtonHuDong1(): void {
    this.clickOption(0);
  }
  onTouchButtonHuDong2(): void {
    this.clickOption(1);
  }
  onTouchButtonHuDong3(): void {
    this.clickOption(2);
  }

  openClick(behavior: Behavior): void {
    // Set at once, so the script doesn't wait for the drum, whether or not the drum is shown.
    behavior.executed = true;
    if (!game.mgrNewYear2024.mayGive(behavior.behaviorData.id)) return;
    this.nodeClick.active = true;
    this.labelClick.string = '擂鼓!';
    this.move(
      tween(this.nodeClick)
        .delay(Number.parseInt(behavior.behaviorData.cmdContent[0] ?? '', 10) || 0)
        .set({ active: false }),
    );
  }
  clickNodeClick(): void {
    const drum = this.buttonContinuousClick;
    // Between two beats `isAction` is false, so faster taps give no gold.
    if (!this.nodeClick.active || !drum.isAction) return;
    const gold = random(...BEAT);
    game.mgrBag.addItemAmount(ItemConst.ITEM_ID_GOLD, gold, '');
    drum.setActionEnable(false);
    this.lastBeat = platform.ticks();
    game.mgrSound.play(SOUND.galaDrum);
    this.labelClick.string = `+${gold}`;
    const sign = this.labelClick.node;
    stopTweens(sign);
    sign.scale = 1.4;
    tween(sign).to(0.16, { scale: 1 }, ease.backOut).start();
  }
  /** The drum reacts as soon as it is pressed. */
  onTouchButtonContinuousClick(touch: Touch): void {
    if (touch.bBegin) this.clickNodeClick();
  }
}
