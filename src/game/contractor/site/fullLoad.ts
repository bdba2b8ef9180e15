import { Node } from '@/engine/node';
import { cover, fill, picture, words } from '@/kit/build';
import { color } from '@/kit/style';
import { bright } from './bright';

/** Adds the glow and the button of a full basket. The light shines behind the bricks, which would look washed out under it. */
export function fullLoad(basket: Node): Node {
  const rays = basket.addChild(bright(picture('game/crew/rays', { width: 190, height: 190 })), -1).setPosition(0, 52);
  Object.assign(rays, { name: 'rays', opacity: 170 });
  const node = basket.addChild(new Node('nodeFullLoad'), 2).setPosition(0, 122);
  const button = node.addChild(new Node('btn'));
  cover(button, 'button-main');
  button.addChild(words('走你!', 'title', { color: color.ink }).node);
  fill(button, 'row', [], { width: 88, height: 46, justify: 'center', padding: { left: 8, right: 8, top: 4, bottom: 9 } });
  bright(node);
  return basket;
}
