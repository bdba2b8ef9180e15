/*
 * Hands the frame's dt to the callback and ends in the same tick, whatever the callback returns.
 */
import { BTAction } from '../BTAction';
import { BTResult } from '../BTNode';

/** Calls a function once. */
export class CallbackAction extends BTAction {
  constructor(private readonly callback: (dt: number) => void) {
    super();
  }
  override execute(dt: number): BTResult {
    this.callback(dt);
    return BTResult.Ended;
  }
}
