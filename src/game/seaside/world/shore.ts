import { Node } from '@/engine/node';
import { Sprite } from '@/engine/sprite';

/** Pictures that go on along the shore are so wide. */
const WIDE = 620;
/** What cannot be looked through overlaps by a hair, or the sand would show between two of them. */
const SOLID: readonly string[] = ['tide', 'breaker'];

/** A strip along the beach, so many pictures long and an end on either side, hanging from its upper edge. */
export function alongTheShore(picture: string, times: number): Node {
  const strip = new Node(picture);
  const step = WIDE - (SOLID.includes(picture) ? 1 : 0);
  const half = (times * step) / 2;
  const lay = (name: string, x: number): void => {
    const piece = strip.addChild(new Node(name)).setAnchorPoint(0.5, 1).setPosition(x, 0);
    piece.addComponent(Sprite).loadSpriteFrame(`game/sea/${name}`);
  };
  for (let i = 0; i < times; i++) lay(picture, (i + 0.5) * step - half);
  lay(`${picture}Left`, -half - step / 2);
  lay(`${picture}Right`, half + step / 2);
  return strip;
}
