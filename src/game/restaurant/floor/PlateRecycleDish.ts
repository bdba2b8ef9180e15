import { Component } from '@/engine/component';
import type { Point } from '@/engine/geometry';
import type { Label } from '@/engine/label';
import type { Node } from '@/engine/node';
import { tween } from '@/engine/tween';
import { game } from '@/zvframework/game';
import { SOUND } from '@/zvframework/sounds';
import { pDistance } from '@/zvframework/tools/geometry';
import type { PlateDish } from './PlateDish';
import type { PlateGameCtl } from './PlateGameCtl';

/** Who comes so near may want to throw something away. */
const NEAR = 190;

/** Takes plates off the waiter's hands: the slops bin full ones, the sink empty ones. */
export class PlateRecycleDish extends Component {
  /** Where the waiter stands at it: a part of the floor. */
  nodeArea!: Node;
  /** Into which the plates hop. */
  nodePoint!: Node;
  /** What it will take from a waiter who comes near; only the slops bin says so. */
  warning?: { node: Node; label: Label };
  gameCtl!: PlateGameCtl;

  tryStart(gameCtl: PlateGameCtl): void {
    this.gameCtl = gameCtl;
  }

  isPosCanRecycleDish(position: Point): boolean {
    const { x, y, width, height } = this.nodeArea;
    return Math.abs(position.x - x) < width / 2 && Math.abs(position.y - y) < height / 2;
  }
  /** Before good dishes are gone he sees that all of them would be. */
  tryUpdate(): void {
    if (!this.warning) return;
    const { player } = this.gameCtl;
    const amount = player.getDishCount(false);
    const { node, label } = this.warning;
    node.active = amount > 0 && pDistance(player.node, this.nodeArea) < NEAR;
    if (node.active) label.string = `站住就倒掉${amount}盘`;
  }
  /** One after the other, each with its plop. */
  doRecycleDish(dish: PlateDish, after = 0): void {
    const landed = () => {
      game.mgrSound.play(SOUND.splash);
      this.gameCtl.putDishToPool(dish);
    };
    dish.hopTo(this.nodePoint, { x: 0, y: 0 }, 0.3, landed, after);
    tween(dish)
      .delay(after + 0.15)
      .to(0.15, { scaleX: 0.5, scaleY: 0.5 })
      .start();
  }
}
