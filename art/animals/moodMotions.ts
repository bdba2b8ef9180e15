import type { Key } from '@/engine/curve';
import type { SkeletonAnimation, SkeletonData } from '@/engine/skeletonData';
import { type Beast, joints, standing } from './beasts';
import { headSize, type moodThings } from './faces';

type Bone = SkeletonData['bones'][number];
const still = (value: number): Key[] => [[0, value]];
/** Keys from one value to another and back. */
export const sway = (duration: number, from: number, to: number): Key[] => [
  [0, from],
  [duration / 2, to],
  [duration, from],
];

function measure(beast: Beast) {
  const at = joints(beast);
  const tall = standing(beast);
  const head = headSize[beast.kind];
  return { tall, head, headX: at.head[0], headY: -at.head[1], leg: tall - at.legBackF[1], long: at.legFrontF[0] + 6, thing: Math.min(1.5, head) };
}
/** Distance by which the trunk is lower when the animal lies flat. */
const flat = (leg: number): number => leg * 0.82;

/** Slots for things that an animal wears or that show its mood: the bone on which each hangs, and its pictures. */
export const moodSlots: Record<string, { bone: string; shows: (keyof typeof moodThings)[] }> = {
  mark: { bone: 'mark', shows: ['bow', 'horns', 'plaster', 'straw', 'freckles', 'daisy', 'leaf'] },
  face: { bone: 'bowl', shows: ['silly'] },
  hat: { bone: 'bowl', shows: ['helmet', 'rosette', 'wreath', 'crown'] },
  bowl: { bone: 'bowl', shows: ['bowl'] },
  cloud: { bone: 'cloud', shows: ['cloud'] },
  hearts: { bone: 'hearts', shows: ['hearts', 'stars'] },
};
/** Returns the bones for `moodSlots`: mark and bowl on the head, cloud and hearts in the air. */
export function moodBones(beast: Beast): Bone[] {
  const { tall, head, headX, headY, leg, thing } = measure(beast);
  const sized = (scale: number) => ({ scaleX: scale, scaleY: scale });
  return [
    { name: 'mark', parent: 'head', x: 0, y: 0, ...sized(head) },
    { name: 'bowl', parent: 'head', x: 8 * head, y: (beast.kind === 'lion' ? 42 : 36) * head, rotation: 7, ...sized(head) },
    { name: 'cloud', parent: 'body', x: -headX * 0.35, y: tall - flat(leg) + 62 * thing, ...sized(0.86 * thing) },
    { name: 'hearts', parent: 'body', x: headX * 0.94, y: tall + headY + 40 * head + 44 * thing, ...sized(0.9 * thing) },
  ];
}

/** Vertical scale of the trunk of a pregnant animal. */
const PREGNANT_SCALE = 1.24;
/** Returns the same motion for a pregnant animal: the trunk is higher, head and tail keep their shape. */
export const withYoung = (motion: SkeletonAnimation): SkeletonAnimation => ({
  ...motion,
  bones: {
    ...motion.bones,
    trunk: { ...motion.bones.trunk, scaleY: still(PREGNANT_SCALE) },
    head: { ...motion.bones.head, scaleY: still(1 / PREGNANT_SCALE) },
    tail: { ...motion.bones.tail, scaleY: still(1 / PREGNANT_SCALE) },
  },
});

/** Returns a motion for each mood. The whole body takes part, so that the mood can be seen from across the street. */
export function moodMotions(beast: Beast): Record<string, SkeletonAnimation> {
  const { tall, head, headY, leg, long, thing } = measure(beast);
  const drop = leg * 0.72;
  const lean = (Math.asin(Math.min(0.6, drop / (long * 2))) * 180) / Math.PI;
  const sitting = {
    trunk: { rotate: still(lean), y: still(-drop / 2) },
    legBackB: { rotate: still(62), y: still(-drop) },
    legBackF: { rotate: still(74), y: still(-drop) },
  };
  const low = still(leg * 0.06 - flat(leg));
  const chin = tall + headY - flat(leg) - 12 * head;
  const rise = Math.sin((13 * Math.PI) / 180) * long;
  return {
    happy: {
      duration: 0.6,
      bones: {
        body: {
          y: [
            [0, 0],
            [0.25, 34 * thing],
            [0.5, 0],
            [0.6, 0],
          ],
        },
        trunk: { rotate: sway(0.6, 0, 10) },
        legBackB: { rotate: sway(0.6, 0, -42) },
        legFrontB: { rotate: sway(0.6, 0, 40) },
        legBackF: { rotate: sway(0.6, 0, -30) },
        legFrontF: { rotate: sway(0.6, 0, 58) },
        tail: { rotate: sway(0.6, 0, 30) },
      },
      slots: { head: [[0, 'headHappy']] },
    },
    // The animal wears an empty bowl on its head. The bowl slips, and the animal pushes it back.
    hungry: {
      duration: 4,
      bones: {
        ...sitting,
        head: {
          rotate: [
            [0, -lean * 0.7],
            [3.4, -lean * 0.7 - 5],
            [3.6, -lean * 0.7 + 9],
            [4, -lean * 0.7],
          ],
        },
        bowl: {
          rotate: [
            [0, 0],
            [3.4, -24],
            [3.6, 4],
            [4, 0],
          ],
        },
        tail: { rotate: sway(4, 0, 12) },
      },
      slots: { head: [[0, 'headHungry']], bowl: [[0, 'bowl']] },
    },
    sad: {
      duration: 3,
      bones: {
        trunk: { y: sway(3, -flat(leg), 2 - flat(leg)) },
        legBackB: { rotate: still(-76), y: low },
        legFrontB: { rotate: still(78), y: low },
        legBackF: { rotate: still(-84), y: low },
        legFrontF: { rotate: still(86), y: low },
        head: { x: still(beast.kind === 'cow' ? 22 : 16), y: still(-chin), rotate: still(-5) },
        tail: { rotate: still(46) },
        cloud: { x: sway(3, -5, 5) },
      },
      slots: { head: [[0, 'headSad']], cloud: [[0, 'cloud']] },
    },
    love: {
      duration: 1,
      bones: {
        trunk: { rotate: still(13) },
        legFrontB: { y: still(rise) },
        legFrontF: { y: still(rise), rotate: sway(1, 62, 50) },
        head: { rotate: sway(1, -8, -2) },
        tail: { rotate: sway(1, -10, 20) },
        hearts: { scaleX: sway(1, 0.9, 1.12), scaleY: sway(1, 0.9, 1.12) },
      },
      slots: { head: [[0, 'headLove']], hearts: [[0, 'hearts']] },
    },
    proud: {
      duration: 0.8,
      bones: {
        ...sitting,
        head: { rotate: sway(0.8, -lean * 0.7, -lean * 0.7 + 8) },
        tail: { rotate: sway(0.8, -16, 30) },
        hearts: { scaleX: sway(0.8, 0.8, 1.1), scaleY: sway(0.8, 0.8, 1.1) },
      },
      slots: { head: [[0, 'headHappy']], hearts: [[0, 'stars']] },
    },
    // Motions that an animal makes now and then, in any mood.
    wash: {
      duration: 0.9,
      bones: {
        ...sitting,
        legFrontF: { rotate: sway(0.9, 118, 96), y: still(leg * 0.3) },
        head: { rotate: sway(0.9, -lean - 16, -lean - 4) },
      },
      slots: { head: [[0, 'headShut']] },
    },
    roll: {
      duration: 0.8,
      bones: {
        body: { rotate: sway(0.8, 174, 186), y: still(tall * 1.7) },
        head: { x: still(12 * head), y: still(-headY - 16 * head), rotate: sway(0.8, -20, 10) },
        legBackB: { rotate: sway(0.8, 30, -20) },
        legFrontB: { rotate: sway(0.8, -30, 20) },
        legBackF: { rotate: sway(0.8, -20, 30) },
        legFrontF: { rotate: sway(0.8, 20, -30) },
        tail: { rotate: sway(0.8, -20, 20) },
      },
      slots: { head: [[0, 'headHappy']] },
    },
  };
}
