import type { Point } from '@/engine/geometry';
import type { Node } from '@/engine/node';
import type { Speaking } from '@/world/stage/Speaking';
import { StageWalker } from '@/world/stage/StageWalker';
import { SFSM } from '@/zvframework/SFSM';
import type { GuardShift } from './GuardShift';

/** Map units within which the guard can question a passer-by. */
export const REACH = 100;
/** Height of the speech bubble above the feet, without a sign over the head and with one. */
const [HEAD, SIGN] = [118, 170] as const;
export const ST_MOVE = 11;

/** A person who walks past the guard. They have a speech bubble, and a sign over the head while they can be questioned. */
export abstract class Passer<P extends GuardShift> extends StageWalker {
  override moveSpeed = 50;
  protected readonly FSM = new SFSM();
  protected abstract readonly speaking: Speaking;

  constructor(
    readonly npcId: string,
    protected readonly panel: P,
    layer: Node,
  ) {
    super(npcId);
    this.setContentSize(72, 115).setAnchorPoint(0.5, 0);
    layer.addChild(this);
  }

  /** The walking animation. */
  protected abstract moveAnim(): string;
  protected rgWalking(): void {
    this.FSM.rgState(
      ST_MOVE,
      () => {
        this.look(this.targetPos.x > this.x ? 1 : -1);
        this.play(this.moveAnim());
      },
      (dt) => this.goOn(dt),
      null,
    );
  }
  /** Registers a part of the passer-by's way. `begin` runs at its start. */
  protected rgLeg(state: number, begin: () => void): void {
    this.FSM.rgState(state, begin, null, null);
  }
  protected goTo(target: Point, arrived: () => void): void {
    this.targetPos = target;
    this.targetFunc = arrived;
    // A passer who is walking already turns round for the new target.
    if (this.FSM.curState === ST_MOVE) this.look(target.x > this.x ? 1 : -1);
    this.FSM.setNextState(ST_MOVE);
  }

  /** Distance to the guard. */
  getDistance(): number {
    const { x, y } = this.panel.getRole();
    return Math.hypot(x - this.x, y - this.y);
  }
  protected get isNear(): boolean {
    return this.getDistance() <= REACH;
  }

  /** Shows a speech bubble. `seconds`: 0 keeps it until the next words. */
  showDialogue(words: string, seconds = 0): void {
    this.speaking.say(words || '没有找到对话!', seconds);
  }
  /** Moves the speech bubble above the sign while there is one. */
  protected speakOver(bSign: boolean): void {
    this.speaking.head = bSign ? SIGN : HEAD;
  }
}
