import { ease } from '@/engine/easing';
import { engine } from '@/engine/engine';
import type { Point } from '@/engine/geometry';
import { Node } from '@/engine/node';
import { BoxCollider } from '@/engine/physics/collider';
import { RigidBody } from '@/engine/physics/rigidBody';
import { tween } from '@/engine/tween';
import { lean, roomOf, spoken } from '@/kit/speech';
import { ComRocker } from '@/world/control/ComRocker';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { Spine } from '@/zvframework/Spine';
import { Timer } from '@/zvframework/Timer';
import { approximationZero, clamp } from '@/zvframework/tools/data';
import { calcNodeDistance } from '@/zvframework/tools/nodes';
import type { DialogContext } from '@/zvframework/view/DialogBase';
import type { ViewName } from '@/zvframework/view/view';
import { dialog, dialogOn } from '@/zvframework/view/view';
import { addPlayer } from '../role/addPlayer';
import { steeringKey } from '../role/steeringKey';
import { wallIn } from '../stage/place';
import { StageCamera } from '../stage/StageCamera';
import type { stage } from './playletStage';

/** Seconds that a line stays at least. */
const LINE = 2;
/** Seconds for each character, which count if a line is long. */
const LETTER = 0.1;
/** Height of speech bubbles above the middle of a person. */
const HEAD = 112;
const [SIZE, TALL] = [0.72, 262];
const POP = 0.3;
/** `EDGE`: distance that a bubble keeps from the edge of the screen. `TAIL`: room that it needs on both sides of its tail. */
const [EDGE, TAIL] = [10, 30];
/** Depth of a person at y = 0. The lower people stand on the stage, the nearer they are drawn. */
const FRONT = 2000;
const NOT_FOUND = '没有找到对话!';

const keys: Record<string, Partial<Point>> = { a: { x: -1 }, d: { x: 1 }, w: { y: 1 }, s: { y: -1 } };

/** A step of a script. Calls `done` when the next one may begin. */
export type Beat = (done: () => void) => void;
/** `yield` waits for a beat: `*begin(): Script { yield this.say(…); yield this.wait(1); }`. */
export type Script = Generator<Beat, void, void>;
/** A person's motions while they go, and while they stand. */
export type Motions = readonly [moves: string, stands: string];

/** A button that is shown while the walker is near something. */
export interface NearButton {
  button: Node;
  /** What the walker must be near to; without it, the place of the button. */
  target?: Node;
  when?: () => boolean;
}

/** The dialog of a `playlet`: plays small scripts of `say`, `wait`, `go`, `fade`, `tell` and `narrate`, which end with the scene. */
export class PlayletDialog extends dialog<ReturnType<typeof stage>>() {
  override bFullScreen = true;
  protected walker: Node | null = null;
  /** Null until the player can walk somebody. */
  protected rigibody: RigidBody | null = null;
  protected skeleton!: Spine;
  moveDir: Point = { x: 0, y: 0 };
  moveSpeed = 120;
  /** Whether the script is moving the walker. */
  bInMove = false;
  /** Distance within which the buttons are shown. */
  protected readonly radius: number = 100;
  protected nearButtons: readonly NearButton[] = [];
  /** Whether a script that a button has begun is still running. */
  private bAnswering = false;
  /** `speakers`: a number for each speaker. `dialogs`, `dialogTimers`: their speech bubbles, and the timers that hide them, by that number. */
  private timerIndex = 1;
  private readonly speakers = new Map<Node, number>();
  private readonly dialogs = new Map<number, Node>();
  private readonly dialogTimers = new Map<number, Timer>();
  private readonly figures = new Map<Node, Spine>();

  constructor(context: DialogContext = {}) {
    super({ ...context, bImmediately: true });
  }

  override onResourceLoaded(): void {
    this.setFree(false);
    this.buildUi();
  }
  /** Called when the scene opens: dresses the stage and begins the script. */
  protected buildUi(): void {}
  override update(dt: number): void {
    if (this.isResourceLoaded()) this.updateAnimation(dt);
  }
  override lateUpdate(): void {
    if (!this.isResourceLoaded()) return;
    this.nodeSigns.position = this.nodeRoot.position;
    // Words are not mirrored when their speaker turns round.
    for (const [node, slot] of this.speakers) {
      const holder = this.dialogs.get(slot);
      if (holder) holder.scaleX = Math.sign(node.scaleX);
    }
  }

  // ——— figures

  /** Shows a figure at a place. It looks to the left, as it is drawn. */
  protected cast(node: Node, figure: string, size = 1): Spine {
    this.figures.get(node)?.destroy();
    const spine = new Spine(figure);
    spine.scale = SIZE * size;
    return this.place(node, spine);
  }
  protected castPlayer(node: Node, size = 1): Spine {
    return this.place(node, addPlayer(node, SIZE * size));
  }
  private place(node: Node, spine: Spine): Spine {
    node.addChild(spine, -1).setPosition(0, HEAD - TALL * spine.scaleY);
    this.figures.set(node, spine);
    this.sortIn(node);
    return spine;
  }
  protected sortIn(...nodes: Node[]): void {
    for (const node of nodes) node.zIndex = Math.round(FRONT - node.y);
  }
  protected play(node: Node, motion: string): void {
    const spine = this.figures.get(node);
    if (spine && spine.getCurAnimation() !== motion) spine.play(motion);
  }
  protected look(node: Node, side: 'left' | 'right'): void {
    node.scaleX = side === 'right' ? -1 : 1;
  }

  // ——— the script

  /** Plays a script from its first beat to its last. */
  protected act(script: Script): void {
    const next = (): void => {
      const { value, done } = script.next();
      if (!done) value(next);
    };
    next();
  }
  /** Plays the script that a button begins. Until it is over, no button is shown. */
  protected answer(script: Script): void {
    if (this.bAnswering) return;
    this.bAnswering = true;
    for (const { button } of this.nearButtons) button.active = false;
    this.act(this.toTheEnd(script));
  }
  private *toTheEnd(script: Script): Script {
    yield* script;
    this.bAnswering = false;
  }
  protected say(node: Node, text: string, offsetX = 0, offsetY = HEAD): Beat {
    const seconds = Math.max(LINE, LETTER * [...text].length);
    return (done) => this.showDialogue(node, text, seconds, offsetX, offsetY, done);
  }
  /** Plays lines of several people, one after the other. */
  protected talk(...lines: readonly (readonly [who: Node, says: string])[]): Beat {
    const from = (i: number, done: () => void): void => (lines[i] ? this.say(...lines[i])(() => from(i + 1, done)) : done());
    return (done) => from(0, done);
  }
  protected wait(seconds: number): Beat {
    return (done) => void Timer.callLater(seconds, () => done(), this);
  }
  /** Moves a person in a straight line. The walker needs no `motions`, because their figure walks by itself. */
  protected go(node: Node, to: Partial<Point>, seconds: number, motions?: Motions): Beat {
    return (done) => {
      const bWalker = node === this.walker;
      if (motions) this.play(node, motions[0]);
      if (bWalker) this.bInMove = true;
      const arrive = (): void => {
        if (motions) this.play(node, motions[1]);
        if (bWalker) this.bInMove = false;
        done();
      };
      tween(node).to(seconds, to).call(arrive).start();
    };
  }
  /** Lets a node fade in and out again and again, like a memory. */
  protected glimmer(node: Node): void {
    tween(node).to(2, { opacity: 120 }).to(2, { opacity: 255 }).repeat().start();
  }
  protected fade(node: Node, opacity: number, seconds: number): Beat {
    return (done) => {
      node.active = true;
      tween(node).to(seconds, { opacity }).call(done).start();
    };
  }
  protected tell(storyId: number): Beat {
    return (done) => void game.mgrStory.playStory(storyId, '', null, () => this.isValid && done());
  }
  protected narrate(blackId: number): Beat {
    return (done) => this.open('vBlackDescDialog', { blackId })(done);
  }
  /** Opens a view, and goes on when it has closed. */
  protected open(view: ViewName, context: object = {}): Beat {
    return (done) => void game.mgrDirector.openDialog(view, { ...context, fOnDialogClose: () => this.isValid && done() }, true);
  }
  /** Ends this scene. A text on a dark screen leads to the next one. */
  protected leadOn(blackId: number, next: ViewName, context: object = {}): void {
    game.mgrDirector.openDialog('vBlackDescDialog', { blackId, fOnDialogClose: () => game.mgrDirector.openDialog(next, context, true) });
    this.closeDialog(true);
  }

  /** Ends this scene and opens the next one in its place. */
  protected follow(next: ViewName, context: object = {}): void {
    game.mgrDirector.openDialog(next, context, true);
    this.closeDialog(true);
  }

  // ——— speech bubbles

  private regesterTimerIndex(node: Node): number {
    const known = this.speakers.get(node);
    if (known) return known;
    this.speakers.set(node, this.timerIndex);
    return this.timerIndex++;
  }
  /**
   * Shows a speech bubble. `seconds`: 0 keeps it until the speaker's next line, and `callback` isn't called. A new line cuts off the previous one
   * together with its callback.
   */
  showDialogue(node: Node, text: string, seconds = 0, offsetX = 0, offsetY = 0, callback?: () => void): void {
    const slot = this.regesterTimerIndex(node);
    this.dialogTimers.get(slot)?.stop();
    this.dialogTimers.delete(slot);
    let holder = this.dialogs.get(slot);
    if (!holder) {
      holder = node.addChild(new Node('paopao')).setPosition(offsetX, offsetY);
      this.dialogs.set(slot, holder);
    }
    for (const old of [...holder.children]) old.destroy();
    const bubble = holder.addChild(spoken(text || NOT_FOUND));
    // Bubbles stay within the screen.
    const half = roomOf(bubble).width / 2;
    const { x } = node.toWorld();
    lean(bubble, clamp(clamp(x, half + EDGE, engine.width - half - EDGE) - x, TAIL - half, half - TAIL), 0);
    holder.active = true;
    // The holder turns with the speaker, so that the words are never mirrored, not even while they pop up.
    holder.scaleX = Math.sign(node.scaleX);
    bubble.scale = 0;
    tween(bubble).to(POP, { scaleX: 1, scaleY: 1 }, ease.backOut).start();
    if (seconds === 0) return;
    const hide = () => {
      this.dialogTimers.delete(slot);
      holder.active = false;
      callback?.();
    };
    this.dialogTimers.set(slot, Timer.callLater(seconds, hide, this));
  }

  // ——— walking

  /** Lets the player walk a person about on the given floor. The camera follows where the stage is wider than the screen. */
  protected letWalk(node: Node, floor: Parameters<typeof wallIn>[1]): void {
    this.walker = node;
    this.skeleton = this.figures.get(node)!;
    // Walls stop the feet, not the whole figure.
    const feet = node.addComponent(BoxCollider);
    feet.enabled = false;
    this.rigibody = node.addComponent(RigidBody);
    Object.assign(feet, { solid: true, friction: 0, size: { width: 40, height: 12 }, enabled: true });
    wallIn(this.nodeRoot, floor);
    Object.assign(this.nodeCamera.addComponent(StageCamera), { map: this.nodeRoot, target: node });
    // A quick tap on the joystick's half of the screen goes to the button or place behind the joystick.
    this.noderockeClickRange.getComponent(ComRocker)!.onTap = (at) => engine.touches.tapIn(this.nodeRoot, at);
    MsgHandler.registerListeners(this, {
      MSG_DREAM_ROLE_MOVE: (direction) => this.onMsgDreamRoleMove(direction),
      MSG_DREAM_ROLE_MOVE_END: () => this.onMsgDreamRoleMoveEnd(),
      MSG_ON_KEY_DOWN: (key) => this.onMsgOnKeyDown(key),
      MSG_ON_KEY_UP: (key) => this.onMsgOnKeyUp(key),
    });
  }
  /** Shows or hides the joystick. Keys always work. */
  protected setFree(bFree: boolean): void {
    this.noderockeClickRange.active = bFree;
  }
  onMsgDreamRoleMove({ x, y }: Point): void {
    this.moveDir = { x, y };
    if (this.walker) this.look(this.walker, x > 0 ? 'right' : 'left');
  }
  onMsgDreamRoleMoveEnd(): void {
    this.moveDir = { x: 0, y: 0 };
  }
  onMsgOnKeyDown(key: string): void {
    this.steer({ ...this.moveDir, ...keys[steeringKey(key)] });
  }
  /** Releasing a key also releases the opposite one. */
  onMsgOnKeyUp(key: string): void {
    const pair = keys[steeringKey(key)];
    if (pair) this.steer({ ...this.moveDir, ...(pair.x ? { x: 0 } : { y: 0 }) });
  }
  private steer({ x, y }: Point): void {
    const length = Math.hypot(x, y);
    if (approximationZero(length)) this.onMsgDreamRoleMoveEnd();
    else this.onMsgDreamRoleMove({ x: x / length, y: y / length });
  }

  protected motions(): Motions {
    return ['ty_walk', 'ty_idle'];
  }
  protected updateAnimation(_dt: number): void {
    const { walker, rigibody, moveDir, moveSpeed } = this;
    if (!walker || !rigibody) return;
    const bWalks = moveDir.x !== 0 || moveDir.y !== 0;
    this.play(walker, this.motions()[bWalks || this.bInMove ? 0 : 1]);
    rigibody.linearVelocity = this.bInMove ? { x: 0, y: 0 } : { x: moveDir.x * moveSpeed, y: moveDir.y * moveSpeed };
    this.sortIn(walker);
    if (this.bAnswering) return;
    for (const { button, target = button, when } of this.nearButtons) button.active = (when?.() ?? true) && this.isNear(walker, target);
  }
  isNear(a: Node, b: Node): boolean {
    return calcNodeDistance(a, b) < this.radius;
  }
}

/**
 * A scene on a little stage of its own, played by scripts. Its prefab is a `stage({ ground, place, task }, things, signs)`; a game that listens to
 * the joystick itself adds `steers`. Its view is `class vFarewell extends playlet<typeof prefab, { who: number }>()`. It dresses places with `cast`
 * and `castPlayer`, and plays in `buildUi`:
 *
 * `this.act(this.begin())` with `*begin(): Script { yield this.talk([this.nodeRole, '……']); yield this.wait(1); this.leadOn(17, 'vNextDialog') }`.
 *
 * `letWalk` gives the joystick to the player, `nearButtons` are shown near their targets, and `answer` plays what one of them begins. An example is
 * `vLoveMarryDialog`.
 * @piece stage
 */
export const playlet = <P, C extends object = object>() => dialogOn<PlayletDialog, P, C>(PlayletDialog);
