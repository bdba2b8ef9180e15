/*
 * Carries a bag along the belt on a state machine of its own, apart from its owner's walk. The
 * constructor sets off the chain: the start point, the target at the end of the belt, the
 * movement, and then a wait without a time limit. The bag goes when its owner takes it with
 * `handOver()` or when `leave()` is called, and both ways end in the same clean-up.
 */
import type { Node } from '@/engine/node';
import { picture } from '@/kit/build';
import { StageWalker } from '@/world/stage/StageWalker';
import { SFSM } from '@/zvframework/SFSM';
import type { vSubwayCheckDialog } from '../views/vSubwayCheckDialog';

const ST_INIT = 1;
const ST_MOVE_TO_DOOR = 2;
const ST_MOVE = 11;
const ST_WAIT = 12;

/** A bag on the belt. It moves beside its owner, and waits at the end of the belt. */
export class SubwayCheckBox extends StageWalker {
  override moveSpeed = 50;
  private readonly nodeBox: Node;
  private readonly FSM = new SFSM();

  constructor(
    private readonly panel: vSubwayCheckDialog,
    layer: Node,
    /** The picture of its content on the screen. */
    readonly inside: string,
  ) {
    super('bag');
    layer.addChild(this);
    this.nodeBox = this.addChild(picture(panel.getBox())).setPosition(0, 26);
    this.FSM.rgState(
      ST_INIT,
      () => {
        this.position = panel.getGabbageStartPos();
        this.FSM.setNextState(ST_MOVE_TO_DOOR);
      },
      null,
      null,
    );
    this.FSM.rgState(
      ST_MOVE_TO_DOOR,
      () => {
        this.targetPos = panel.getGabbageEndPos();
        this.targetFunc = () => this.FSM.setNextState(ST_WAIT);
        this.FSM.setNextState(ST_MOVE);
      },
      null,
      null,
    );
    this.FSM.rgState(ST_MOVE, null, (dt) => this.goOn(dt), null);
    this.FSM.rgState(ST_WAIT, null, null, null);
    // Comes last, because the states have to be registered before one is entered.
    this.FSM.setNextState(ST_INIT);
  }

  tryUpate(dt: number): void {
    if (!this.isValid) return;
    this.FSM.update(dt);
    this.sortIn();
  }
  /** Puts the bag into its owner's hand. */
  handOver(owner: Node): void {
    if (!this.isValid) return;
    // The picture changes its parent before `leave()` destroys the bag, so it stays with the
    // owner.
    this.nodeBox.removeFromParent();
    owner.addChild(this.nodeBox, 1).setPosition(-14, 26);
    this.nodeBox.scale = 0.62;
    this.leave();
  }
  leave(): void {
    if (!this.isValid) return;
    this.panel.removeBox(this);
    this.destroy();
  }
}
