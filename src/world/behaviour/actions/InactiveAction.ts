/*
 * Switches the actor off and ends in the same tick; `ActiveAction` is the counterpart that
 * switches it on.
 */
import type { Actor } from '@/world/actors/Actor';
import { BTAction } from '../BTAction';
import { BTResult } from '../BTNode';

/** Takes its actor out of sight. */
export class InactiveAction extends BTAction {
  constructor(private readonly actor: Actor) {
    super();
  }
  override execute(): BTResult {
    this.actor.active = false;
    return BTResult.Ended;
  }
}
