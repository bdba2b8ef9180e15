/*
 * Builds two small effects in code and registers them under asset paths, so that they can be
 * loaded like prefabs. Each builder makes a new node with its components on every call.
 */
import { Animator } from '@/engine/animator';
import { ASSET, assets } from '@/engine/assets';
import { Node } from '@/engine/node';
import { ParticleSystem } from '@/engine/particleSystem';
import { Sprite } from '@/engine/sprite';

const SUN = 0xffc53a;

/** The ring where a finger has touched the screen. */
function touchRing(): Node {
  const node = new Node('touchRing');
  const sprite = node.addComponent(Sprite);
  sprite.loadSpriteFrame('2d/particle/ring');
  // The ring grows from 0.25 to 0.9 over the whole 0.32, but its opacity holds at 200 until 0.12
  // and only then falls to 0.
  node.addComponent(Animator).add('ring', {
    duration: 0.32,
    nodes: {
      '': {
        scale: [
          [0, 0.25, 'quadOut'],
          [0.32, 0.9],
        ],
        opacity: [
          [0, 200],
          [0.12, 200],
          [0.32, 0],
        ],
      },
    },
  });
  return node;
}

/** The trail behind flying coins. */
export function streak(): Node {
  const node = new Node('streak');
  // With speed 0 the particles have no motion of their own, so the trail appears when the node is
  // moved. They shrink and fade to 0 by the end of their lives.
  node.addComponent(ParticleSystem).use({
    pictures: ['2d/particle/dot'],
    duration: 0,
    rate: 45,
    life: [0.15, 0.25],
    angle: 0,
    speed: 0,
    size: [0.7, 0],
    alpha: [0.7, 0],
    colors: [SUN],
  });
  return node;
}

// The asset is the builder itself, not a finished node, so users don't share one instance.
assets.register('2d/anim_node/131_shubiao_dianji', ASSET.prefab, () => touchRing);
assets.register('2d/anim_node/streak', ASSET.prefab, () => streak);
