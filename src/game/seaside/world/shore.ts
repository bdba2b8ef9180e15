import { Node } from '@/engine/node';
import { Sprite } from '@/engine/sprite';

/** Width of a picture along the shore. */
const WIDE = 620;
/** Pictures without transparent parts overlap a little, or the sand would show between two of them. */
const SOLID: readonly string[] = ['tide', 'breaker'];

/** Returns a strip along the beach: this many pictures side by side, with an end on either side. It hangs from its upper edge. */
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
