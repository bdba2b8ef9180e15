/*
 * Calls the actor's `destory` and ends in the same tick, without waiting for anything further.
 */
import type { Actor } from '@/world/actors/Actor';
import { BTAction } from '../BTAction';
import { BTResult } from '../BTNode';

/** Removes its actor from the game. */
export class DestorySelfAction extends BTAction {
  constructor(private readonly actor: Actor) {
    super();
  }
  override execute(): BTResult {
    this.actor.destory();
    return BTResult.Ended;
  }
}
