import { Animator } from '@/engine/animator';
import { ASSET, assets } from '@/engine/assets';
import { Node } from '@/engine/node';
import { Sprite } from '@/engine/sprite';

/** Height after which the picture of falling things repeats itself. */
const TILE = 512;

/** Registers an effect that fills the widest screen. In each round it falls by one picture, so that no beginning can be seen. */
function falling(name: string, picture: string, seconds: number, opacity: number): void {
  const make = (): Node => {
    const node = new Node(name);
    const sprite = node.addChild(new Node('drops')).addComponent(Sprite);
    Object.assign(sprite, { type: 'tiled', sizeMode: 'custom', material: 'light' });
    sprite.loadSpriteFrame(picture);
    sprite.node.setContentSize(4 * TILE, 3 * TILE);
    sprite.node.opacity = opacity;
    const fall = {
      duration: seconds,
      loop: true,
      nodes: {
        drops: {
          y: [
            [0, TILE / 2],
            [seconds, -TILE / 2],
          ] as [number, number][],
        },
      },
    };
    node.addComponent(Animator).add(name, fall);
    return node;
  };
  assets.register(`2d/anim_node/${name}`, ASSET.prefab, () => make);
}

falling('drizzle', 'map/rain', 1, 150);
falling('downpour', 'map/rain', 0.68, 240);
falling('snowfall', 'map/snow', 7, 220);
