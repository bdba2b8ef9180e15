import { Node } from '@/engine/node';
import { Sprite } from '@/engine/sprite';

/** They are 620 wide and overlap by a hair, or the sand would show between them. */
const STEP = 619;
/** So often a picture goes on along the shore. */
const TIMES = 5;

/** A strip as long as the beach, hanging from its upper edge. */
export function alongTheShore(picture: string): Node {
  const strip = new Node(picture);
  for (let i = 0; i < TIMES; i++) {
    const tile = strip.addChild(new Node(picture)).setAnchorPoint(0.5, 1);
    tile.setPosition((i - (TIMES - 1) / 2) * STEP, 0);
    tile.addComponent(Sprite).loadSpriteFrame(`game/sea/${picture}`);
  }
  return strip;
}
