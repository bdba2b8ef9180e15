import type { Actor } from '@/world/actors/Actor';
import { theWorld } from '@/world/actors/theWorld';
import { DialogBase } from '@/zvframework/view/DialogBase';
import { BTAction } from '../BTAction';
import { BTResult } from '../BTNode';
import { BTPreconditionBool } from '../preconditions/BTPreconditionBool';

/** Seconds that a listener stands at least. */
const MANNERS = 1.5;
const TALKING = 'bTalking';

/** Turns to the player and stands still for as long as he speaks. */
export class ListenAction extends BTAction {
  private stood = 0;

  constructor(private readonly actor: Actor) {
    super(new BTPreconditionBool(TALKING, true));
  }
  override enter(): void {
    this.stood = 0;
    this.actor.playIdleAnim();
    const role = theWorld.current?.role;
    if (role) this.actor.forward(role.x - this.actor.x);
  }
  override execute(dt: number): BTResult {
    this.stood += dt;
    return this.stood < MANNERS || DialogBase.hasDialogExists() ? BTResult.Running : BTResult.Ended;
  }
  override exit(): void {
    this.database!.setData(TALKING, false);
  }
}
