import type { Actor } from '@/world/actors/Actor';
import { theWorld } from '@/world/actors/theWorld';
import { DialogBase } from '@/zvframework/view/DialogBase';
import { BTAction } from '../BTAction';
import { BTResult } from '../BTNode';
import { BTPreconditionBool } from '../preconditions/BTPreconditionBool';

/** Least seconds for which a person stands still after the player has spoken to them. */
const LISTENING_SECONDS = 1.5;
const TALKING = 'bTalking';
/** Seconds for which a person waits who has spoken first: the player has to read, to think, and to find the button. */
const ANSWER_SECONDS = 5;
const HAS_SPOKEN = 'bHasSpoken';

/** Lets a person who has spoken to the player wait for an answer. */
export function waitForAnswer({ database }: Actor): void {
  database?.setData(TALKING, true);
  database?.setData(HAS_SPOKEN, true);
}

/** Lets a person turn to the player and stand still during a talk. */
export class ListenAction extends BTAction {
  private stood = 0;

  /** `mayStay`: whether the person can wait for an answer at this place. */
  constructor(
    private readonly actor: Actor,
    private readonly mayStay = () => true,
  ) {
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
    const waits = this.mayStay() ? ANSWER_SECONDS : 0;
    return this.stood < (this.database!.getData(HAS_SPOKEN) ? waits : LISTENING_SECONDS) || DialogBase.hasDialogExists()
      ? BTResult.Running
      : BTResult.Ended;
  }
  override exit(): void {
    this.database!.setData(TALKING, false);
    this.database!.setData(HAS_SPOKEN, false);
  }
}
