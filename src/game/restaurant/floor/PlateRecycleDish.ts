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

/** Distance from which the bin warns the waiter. */
const NEAR = 190;

/** Takes plates off the waiter's hands: the slops bin full ones, the sink empty ones. */
export class PlateRecycleDish extends Component {
  /** The part of the floor from which the waiter uses the bin or the sink. */
  nodeArea!: Node;
  /** The place into which plates jump. */
  nodePoint!: Node;
  /** The sign that tells a waiter nearby how many dishes will be thrown away. Only the slops bin has this sign. */
  warning?: { node: Node; label: Label };
  gameCtl!: PlateGameCtl;

  tryStart(gameCtl: PlateGameCtl): void {
    this.gameCtl = gameCtl;
  }

  isPosCanRecycleDish(position: Point): boolean {
    const { x, y, width, height } = this.nodeArea;
    return Math.abs(position.x - x) < width / 2 && Math.abs(position.y - y) < height / 2;
  }
  /** Warns a waiter who comes near that all full plates would be thrown away. */
  tryUpdate(): void {
    if (!this.warning) return;
    const { player } = this.gameCtl;
    const amount = player.getDishCount(false);
    const { node, label } = this.warning;
    node.active = amount > 0 && pDistance(player.node, this.nodeArea) < NEAR;
    if (node.active) label.string = `站住就倒掉${amount}盘`;
  }
  /** Throws a plate away after `after` seconds, with a splash. */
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
