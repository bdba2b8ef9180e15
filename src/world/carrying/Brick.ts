/*
 * Builds a scene node from one config row, looked up by id, which also gives the spacing by which
 * `BrickStack` places it.
 */
import { cfg } from '@/cfg';
import { Node } from '@/engine/node';
import { Sprite } from '@/engine/sprite';
import type { MoveBrickBrickRow } from '@/game/bricks/rows';

/** A brick, on a belt, on somebody's arms or in a basket. */
export class Brick extends Node {
  readonly brickData: MoveBrickBrickRow;

  constructor(readonly brickId: number) {
    super('brick');
    // `!` checks nothing at run time: without a row, reading `width` below throws.
    this.brickData = cfg.get_move_brick_brick_db(brickId)!;
    this.setContentSize(this.brickData.width, this.brickData.height);
    this.addComponent(Sprite).loadSpriteFrame(this.brickData.icon);
  }

  get pileUpLen(): number {
    return this.brickData.pileUpLen;
  }
  get pileUpWidth(): number {
    return this.brickData.pileUpWidth;
  }
  /**
   * Step between bricks of a column: index 2 lies two steps up.
   */
  get pileUpHeight(): number {
    return this.brickData.pileUpHeight;
  }
}
