import type { Node } from '@/engine/node';

/** A marble in the air. It flies straight on, even after it has burst a balloon. */
export interface Shot {
  /** Map units a second. */
  xSpeed: number;
  ySpeed: number;
  bullet: Node;
  /** Map units flown so far. */
  movedX: number;
  movedY: number;
}
