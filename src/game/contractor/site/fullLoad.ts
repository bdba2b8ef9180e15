import { Node } from '@/engine/node';
import { cover, fill, picture, words } from '@/kit/build';
import { color } from '@/kit/style';
import { bright } from './bright';

/** Over a basket that is full: it glows until somebody sends it off. */
export function fullLoad(): Node {
  const node = new Node('nodeFullLoad').setPosition(0, 122);
  const rays = node.addChild(picture('game/crew/rays', { width: 190, height: 190 })).setPosition(0, -70);
  rays.opacity = 170;
  const button = node.addChild(new Node('btn'));
  cover(button, 'button-main');
  button.addChild(words('走你!', 'title', { color: color.ink }).node);
  fill(button, 'row', [], { width: 88, height: 46, justify: 'center', padding: { left: 8, right: 8, top: 4, bottom: 9 } });
  return bright(node);
}
