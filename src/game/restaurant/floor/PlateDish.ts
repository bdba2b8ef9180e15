import { cfg } from '@/cfg';
import { Node } from '@/engine/node';
import { Sprite } from '@/engine/sprite';
import { stopTweens, tween } from '@/engine/tween';
import { show } from '@/kit/build';
import { keepPlace } from '@/world/stage/keepPlace';
import type { PlateDishRow } from '../rows';

const EMPTY = 'game/restaurant/dish0';
/** Design units between two plates of a pile. */
export const DISH_UP_HEIGHT = 10;

/** A plate, full or empty, on the belt, on a hand or on a table. */
export class PlateDish extends Node {
  /** A row of `plate_dish_db`; 0 is an empty plate. */
  dishId = 0;
  config: PlateDishRow | undefined;
  sprite: Sprite | null = null;
  /** Whether the plate is in the air between two places. */
  bFlying = false;

  constructor() {
    super('dish');
    // The anchor is the foot on which the plate stands.
    this.setContentSize(52, 40).setAnchorPoint(0.5, 0.25);
  }

  fillDishId(id: number): void {
    this.dishId = id;
    this.config = id ? cfg.get_plate_dish_db(id) : undefined;
    this.sprite ??= this.addComponent(Sprite);
    this.sprite.sizeMode = 'custom';
    show(this.sprite, this.config?.icon ?? EMPTY);
  }

  /** Lets the plate jump from where it is to a place under another node, after `after` seconds. */
  hopTo(parent: Node, place: { x: number; y: number }, seconds: number, landed?: () => void, after = 0): void {
    stopTweens(this);
    keepPlace(this, parent);
    this.angle = 0;
    this.bFlying = true;
    tween(this as Node)
      .delay(after)
      .jump(seconds, place, 50)
      .call(() => {
        this.bFlying = false;
        landed?.();
      })
      .start();
  }
}

/** Puts the plates of a pile into their places. Plates in the air land by themselves. */
export function restack(pile: readonly PlateDish[]): void {
  for (const [i, dish] of pile.entries()) {
    dish.zIndex = i;
    if (dish.bFlying) continue;
    stopTweens(dish);
    dish.setPosition(0, i * DISH_UP_HEIGHT);
  }
}
