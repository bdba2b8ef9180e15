/*
 * Fills the asset registry, as soon as the module is imported, with makers of small effect nodes
 * under `2d/anim_node/`. Most are described as parts with keyframe tracks: `effect` turns these
 * into one clip per name, and its maker builds a node with a sprite per part and an animator that
 * holds the clip. `orbit` and `spreading` compute tracks that several effects share. The loop at
 * the end registers particle clouds under the same prefix, so both sorts are requested alike.
 */
import type { AnimationClip } from '@/engine/animationClip';
import { Animator } from '@/engine/animator';
import { ASSET, assets } from '@/engine/assets';
import type { Key } from '@/engine/curve';
import { Node } from '@/engine/node';
import { ParticleSystem } from '@/engine/particleSystem';
import { Sprite } from '@/engine/sprite';

/** A picture of an effect and how it moves. */
interface Part {
  picture: string;
  x?: number;
  y?: number;
  /**
   * Keys per property, each with a time in seconds, a value and optionally an easing.
   */
  tracks?: NonNullable<AnimationClip['nodes']>[string];
  /** Pictures that replace the first one later, with the seconds at which they do. */
  shows?: [time: number, picture: string][];
}

const path = (picture: string): string => `2d/effect/${picture}`;

/** Registers a small animation under the name by which features ask for it. */
function effect(name: string, duration: number, loop: boolean, parts: readonly Part[]): void {
  // Tracks and pictures find their child by name, so `part0`, `part1` and so on must be built the
  // same way here and in `make`. Both objects are made once and shared by all copies of the
  // effect.
  const nodes: AnimationClip['nodes'] = {};
  const pictures: AnimationClip['pictures'] = {};
  for (const [i, { tracks, shows }] of parts.entries()) {
    if (tracks) nodes[`part${i}`] = tracks;
    if (shows) pictures[`part${i}`] = shows.map(([time, picture]) => [time, path(picture)]);
  }
  const make = (): Node => {
    const node = new Node(name);
    for (const [i, { picture, x = 0, y = 0 }] of parts.entries()) {
      const part = node.addChild(new Node(`part${i}`));
      part.x = x;
      part.y = y;
      part.addComponent(Sprite).loadSpriteFrame(path(picture));
    }
    node.addComponent(Animator).add(name, { duration, loop, nodes, pictures });
    return node;
  };
  // The asset's data is `make` itself and not a node, so each call builds a fresh copy.
  assets.register(`2d/anim_node/${name}`, ASSET.prefab, () => make);
}

/** Returns the movement round a circle that is seen from the side. `part`: how far ahead it begins, from 0 to 1. */
function orbit(seconds: number, radius: number, part: number): Part['tracks'] {
  // Eight steps give nine keys. The last lies a full turn after the first and has the same value,
  // so a loop as long as `seconds` closes without a jump.
  const steps = 8;
  const at = (read: (angle: number) => number): Key[] =>
    Array.from({ length: steps + 1 }, (_, i) => [(seconds * i) / steps, read((i / steps + part) * 2 * Math.PI)]);
  // The circle is flattened to 0.3 of its height. Where y is lowest the scale is 1.05, where it is
  // highest 0.65, so the near side looks larger.
  return {
    x: at((angle) => Math.cos(angle) * radius),
    y: at((angle) => Math.sin(angle) * radius * 0.3),
    scale: at((angle) => 0.85 - Math.sin(angle) * 0.2),
  };
}
/**
 * Stays invisible until `from`, then grows to `size` while it fades. `from + seconds` has to fit
 * into the effect's duration: the later radar ring ends at 0.25 + 0.7 = 0.95 of 1 second.
 */
const spreading = (from: number, seconds: number, size: number): Part['tracks'] => ({
  scale: [
    [from, 0.1, 'quadOut'],
    [from + seconds, size],
  ],
  opacity: [
    [0, 0, 'step'],
    [from, 230],
    [from + seconds, 0],
  ],
});

// Stars before the eyes
effect(
  'Quor_stun',
  0.8,
  true,
  [0, 0.25, 0.5, 0.75].map((part) => ({ picture: 'star', tracks: orbit(0.8, 34, part) })),
);
effect(
  'Quor_role_star',
  1.2,
  true,
  [0, 0.33, 0.66].map((part) => ({ picture: 'star', tracks: orbit(1.2, 44, part) })),
);
// A cloud that hides a scuffle.
effect('Quor_fightsmoke01', 0.4, true, [
  {
    picture: 'fight',
    tracks: {
      scale: [
        [0, 1],
        [0.1, 1.12],
        [0.2, 0.96],
        [0.3, 1.1],
        [0.4, 1],
      ],
      angle: [
        [0, -4],
        [0.2, 5],
        [0.4, -4],
      ],
    },
  },
]);
effect(
  'Quor_radarring_01',
  1,
  false,
  [0, 0.25].map((from) => ({ picture: 'ring', tracks: spreading(from, 0.7, 2.2) })),
);
effect(
  'Quor_waterring_01_once',
  2.05,
  false,
  [0, 0.6].map((from) => ({ picture: 'ripple', tracks: spreading(from, 1.4, 0.8) })),
);
// The second ripple starts at 0.9, before the first ends at 1.1, and is gone at 2, just when the
// loop restarts.
effect(
  'Quor_waterring_03',
  2,
  true,
  [0, 0.9].map((from) => ({ picture: 'ripple', tracks: spreading(from, 1.1, 1.4) })),
);
// Light on the river: it drifts a little, and is gone.
effect(
  'WaterGlint',
  6,
  true,
  [
    { x: -30, y: 26, from: 0 },
    { x: 30, y: -4, from: 1.6 },
    { x: -20, y: -32, from: 3.4 },
  ].map(({ x, y, from }) => ({
    picture: 'glint',
    x,
    y,
    tracks: {
      x: [
        [from, x - 14],
        [from + 2.4, x + 14],
      ],
      opacity: [
        [from, 0],
        [from + 1, 210],
        [from + 1.5, 210],
        [from + 2.4, 0],
      ],
    },
  })),
);
/**
 * Ends at 0.5 while the effects that use it last 0.66 seconds, which leaves a short pause between
 * two shouts.
 */
const shout: Part['tracks'] = {
  scale: [
    [0, 0.3],
    [0.12, 1.15],
    [0.2, 1],
    [0.45, 1],
    [0.5, 0.3],
  ],
  opacity: [
    [0, 255],
    [0.45, 255],
    [0.5, 0],
  ],
};
effect('bark', 0.66, true, [{ picture: 'bark', x: 50, y: 40, tracks: shout }]);
effect('barkRvert', 0.66, true, [{ picture: 'barkBack', x: -50, y: 40, tracks: shout }]);
// A crow that flies past after a joke has failed.
effect('crow', 2.4, false, [
  {
    picture: 'crow',
    y: 40,
    tracks: {
      x: [
        [0, 220, 'linear'],
        [2.4, -220],
      ],
    },
    shows: Array.from({ length: 12 }, (_, i): [number, string] => [i * 0.2, i % 2 ? 'crowDown' : 'crow']),
  },
  {
    picture: 'dots',
    y: 40,
    tracks: {
      x: [
        [0, 300, 'linear'],
        [2.4, -140],
      ],
    },
  },
]);
// Five parts fly outwards, 1.26 radians or about a fifth of a turn apart. Part 1, a star, ends at
// x = 14, y = 38.
effect(
  'Quor_bianshen',
  0.6,
  false,
  [0, 1, 2, 3, 4].map((i) => ({
    picture: i % 2 ? 'star' : 'puff',
    tracks: {
      x: [
        [0, 0, 'quadOut'],
        [0.6, Math.round(Math.cos(i * 1.26) * 46)],
      ],
      y: [
        [0, 0, 'quadOut'],
        [0.6, Math.round(Math.sin(i * 1.26) * 40)],
      ],
      scale: [
        [0, 0.4],
        [0.2, 1.2],
        [0.6, 0.7],
      ],
      opacity: [
        [0, 255],
        [0.35, 255],
        [0.6, 0],
      ],
    },
  })),
);
// Height and width have keys at different times, but both start and end at 1, so the loop has no
// visible seam.
effect('Quor_fire', 0.5, true, [
  {
    picture: 'flame',
    tracks: {
      scaleY: [
        [0, 1],
        [0.15, 1.14],
        [0.3, 0.94],
        [0.5, 1],
      ],
      scaleX: [
        [0, 1],
        [0.25, 0.92],
        [0.5, 1],
      ],
    },
  },
]);

// The other effects are clouds of particles with names of their own.
const clouds = {
  Quor_smoke01: 'steam',
  Quor_smoke02: 'thinSteam',
  Quor_smoke03: 'darkSteam',
  Quor_tuowei_02: 'rocketTail',
  Quor_ribbon: 'Quor_star_once_01',
  Quor_sparkler: 'sparkler',
  Quor_sparkler2: 'colouredSparkler',
  Quor_money: 'moneyRain',
};
for (const [name, particles] of Object.entries(clouds)) {
  const make = (): Node => {
    const node = new Node(name);
    node.addComponent(ParticleSystem).load(`particle/${particles}`);
    return node;
  };
  assets.register(`2d/anim_node/${name}`, ASSET.prefab, () => make);
}
