import type { AnimationClip, ClipProperty } from '@/engine/animationClip';
import { Animator } from '@/engine/animator';
import { ASSET, assets } from '@/engine/assets';
import type { Key } from '@/engine/curve';
import { Node } from '@/engine/node';
import { Sprite } from '@/engine/sprite';

type Tracks = Partial<Record<ClipProperty, Key[]>>;
interface Part {
  size: number;
  x?: number;
  y?: number;
  tracks: Tracks;
}
/** Distances from the middle of the screen. `OUT`: beyond the left and right edge. `HIGH`: beyond the upper and lower edge. */
const [OUT, HIGH] = [800, 430];

const fading = (seconds: number): Key[] => [
  [0, 0, 'quadOut'],
  [0.2, 255],
  [seconds - 0.4, 255],
  [seconds, 0],
];
/** Several pictures that fly up or down, each a little later and at its own place. */
const many = (seconds: number, from: number, to: number): Part[] =>
  [-420, -250, -90, 60, 210, 380, -330, 130, 300].map((x, i) => {
    const later = (i % 5) * 0.16;
    const sway = i % 2 ? 26 : -26;
    return {
      size: 46 + (i % 3) * 16,
      x,
      y: from,
      tracks: {
        x: [
          [later, x],
          [seconds * 0.5, x + sway],
          [seconds, x - sway],
        ],
        y: [
          [later, from, 'linear'],
          [seconds - 0.5 + later * 0.6, to],
        ],
        angle: [
          [0, -sway],
          [seconds * 0.5, sway],
          [seconds, -sway],
        ],
      },
    };
  });

/** The ways in which gifts move over the screen. */
const ways = {
  /** Rolls over the ground from the right to the left, with small hops. */
  rolls: {
    seconds: 3.4,
    parts: [
      {
        size: 120,
        x: OUT,
        y: -190,
        tracks: {
          x: [
            [0, OUT, 'linear'],
            [3.4, -OUT],
          ],
          y: Array.from({ length: 13 }, (_, i): Key => [(3.4 * i) / 12, i % 2 ? -150 : -190, i % 2 ? 'quadIn' : 'quadOut']),
          angle: [
            [0, 0, 'linear'],
            [3.4, 1440],
          ],
        },
      },
    ],
  },
  /** Drives by from the right to the left. */
  drives: {
    seconds: 3,
    parts: [
      {
        size: 190,
        x: OUT,
        y: -160,
        tracks: {
          x: [
            [0, OUT, 'quadOut'],
            [1.2, 60, 'linear'],
            [1.9, 0, 'quadIn'],
            [3, -OUT],
          ],
          y: Array.from({ length: 17 }, (_, i): Key => [(3 * i) / 16, i % 2 ? -155 : -160]),
        },
      },
    ],
  },
  /** Falls down heavily, and stays for a moment. */
  lands: {
    seconds: 3,
    parts: [
      {
        size: 210,
        y: 420,
        tracks: {
          y: [
            [0, 420, 'quadIn'],
            [0.5, 0, 'quadOut'],
            [0.68, 42, 'quadIn'],
            [0.86, 0],
            [3, 0],
          ],
          scaleY: [
            [0, 1],
            [0.5, 1],
            [0.56, 0.78],
            [0.68, 1.06],
            [0.9, 1],
          ],
          opacity: fading(3),
        },
      },
    ],
  },
  rises: { seconds: 3.6, parts: many(3.6, -HIGH, HIGH) },
  rains: { seconds: 3.2, parts: many(3.2, HIGH, -HIGH) },
} satisfies Record<string, { seconds: number; parts: Part[] }>;

/** Gifts that viewers of a stream send, by their names in tables: how each moves, and its picture. */
const gifts: Record<string, readonly [way: keyof typeof ways, picture: string]> = {
  gift_heart: ['rises', 'icon/red-heart'],
  gift_balloon: ['rises', 'icon/balloon'],
  gift_flower: ['rains', 'icon/bouquet'],
  gift_clap: ['rises', 'icon/clapping-hands'],
  gift_bun: ['rolls', 'icon/baozi'],
  gift_watermelon: ['rolls', 'icon/watermelon'],
  gift_duck: ['drives', 'icon/duck'],
  gift_bus: ['drives', 'icon/minibus'],
  gift_cake: ['lands', 'icon/birthday-cake'],
  gift_crown: ['lands', 'icon/crown'],
  gift_rocket: ['rises', 'icon/rocket'],
  gift_coin: ['rains', 'icon/coin'],
};

for (const [name, [way, icon]] of Object.entries(gifts)) {
  const { seconds, parts }: { seconds: number; parts: Part[] } = ways[way];
  const make = (): Node => {
    const root = new Node(name);
    const moving = root.addChild(new Node('ani'));
    const nodes: AnimationClip['nodes'] = {};
    for (const [i, { size, x = 0, y = 0, tracks }] of parts.entries()) {
      const part = moving.addChild(new Node(`part${i}`));
      part.setPosition(x, y);
      const sprite = part.addComponent(Sprite);
      sprite.sizeMode = 'custom';
      part.setContentSize(size, size);
      sprite.loadSpriteFrame(icon);
      nodes[`part${i}`] = tracks;
    }
    moving.addComponent(Animator).add(name, { duration: seconds, nodes });
    return root;
  };
  assets.register(`2d/anim_node/${name}`, ASSET.prefab, () => make);
}
