import type { Node } from '@/engine/node';

/** A marble in the air: it flies straight on, whatever it meets. */
export interface Shot {
  /** Map units a second. */
  xSpeed: number;
  ySpeed: number;
  bullet: Node;
  /** How far it has come. */
  movedX: number;
  movedY: number;
}
