/*
 * Leads a resident from a house through a gate to the street as a chain of legs, each of which
 * starts the next on arrival. The way runs over a point in the compound to the inner side of a
 * gate, waits there, crosses, closes the gate and ends out of sight.
 */
import { ITEM_REASON_DB_ID } from '@/cfgIds';
import type { Node } from '@/engine/node';
import type { vSecurityPostDialog } from '../views/vSecurityPostDialog';
import { SecurityPostNpc } from './SecurityPostNpc';

/**
 * The numbers share one state machine with the base class, which uses 1 and 4 for arriving and
 * waiting.
 */
const ST_MOVE_TO_INSIDE = 2;
const ST_MOVE_TO_INSIDE_DOOR = 3;
const ST_MOVE_TO_OUT_DOOR = 5;
const ST_MOVE_TO_OUT = 6;
const ST_LEAVE = 8;

/** A resident who comes out of a house and goes to town. */
export class SecurityPostNpcInside extends SecurityPostNpc {
  protected readonly reasons = { right: ITEM_REASON_DB_ID.guardInsideRight, wrong: ITEM_REASON_DB_ID.guardInsideWrong };

  constructor(npcId: string, panel: vSecurityPostDialog, layer: Node) {
    super(npcId, panel, layer);
    this.dress();
    this.position = panel.randomGetInsideLeavePos();
    const go = (state: number) => () => this.FSM.setNextState(state);
    this.rgCommon(ST_MOVE_TO_INSIDE, ST_MOVE_TO_OUT_DOOR);
    this.rgWay(ST_MOVE_TO_INSIDE, () => panel.randomGetInsidePos(), go(ST_MOVE_TO_INSIDE_DOOR));
    this.rgWay(
      ST_MOVE_TO_INSIDE_DOOR,
      () => this.chooseDoor(1),
      () => this.waitAtDoor(),
    );
    this.rgWay(
      ST_MOVE_TO_OUT_DOOR,
      () => this.doorPoint(0),
      () => {
        this.closeDoor();
        this.FSM.setNextState(ST_MOVE_TO_OUT);
      },
    );
    this.rgWay(ST_MOVE_TO_OUT, () => panel.randomGetOutPos(), go(ST_LEAVE));
    this.rgWay(
      ST_LEAVE,
      () => panel.randomGetOutLeavePos(),
      () => this.finish(),
    );
  }
}
