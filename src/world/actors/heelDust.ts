import { Node } from '@/engine/node';
import { ParticleSystem } from '@/engine/particleSystem';

/** Returns dust for the heels of a runner, seen while the node is active. `rate`: grains a second. */
export function heelDust(rate = 26): Node {
  const dust = new Node('dust').setPosition(0, 4);
  dust.addComponent(ParticleSystem).use({
    pictures: ['2d/particle/dot'],
    duration: 0,
    rate,
    life: [0.3, 0.5],
    area: [36, 6],
    angle: [60, 120],
    speed: [10, 40],
    size: [[0.5, 0.9], 1.6],
    alpha: [0.55, 0],
    colors: [0xfff0cf, 0xe8c48f],
    position: 0,
  });
  return dust;
}
