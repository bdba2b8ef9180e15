/*
 * Switches the actor on and ends within the same tick, so it never holds up a sequence.
 */
import type { Actor } from '@/world/actors/Actor';
import { BTAction } from '../BTAction';
import { BTResult } from '../BTNode';

/** Shows its actor. */
export class ActiveAction extends BTAction {
  constructor(private readonly actor: Actor) {
    super();
  }
  override execute(): BTResult {
    this.actor.active = true;
    return BTResult.Ended;
  }
}
