import type { Key } from '@/engine/curve';
import type { BoneTrack, SkeletonAnimation } from '@/engine/skeletonData';
import { type Pose, walk } from '../gen/person';

type Frame = [time: number, pose: Pose];

const turns: Record<string, (pose: Pose) => number> = {
  torso: ({ torso = 0 }) => -torso,
  head: ({ head = 0 }) => -head,
  hairBack: ({ head = 0 }) => -head,
  upperArmF: ({ armF = [-12, 14] }) => armF[0],
  foreArmF: ({ armF = [-12, 14] }) => armF[1],
  upperArmB: ({ armB = [14, 6] }) => armB[0],
  foreArmB: ({ armB = [14, 6] }) => armB[1],
  thighF: ({ legF = [0, 0] }) => legF[0],
  shinF: ({ legF = [0, 0] }) => legF[1],
  thighB: ({ legB = [0, 0] }) => legB[0],
  shinB: ({ legB = [0, 0] }) => legB[1],
};

/** Poses over time, as tracks of the bones. The last frame is the first again where it should go round. */
function motion(duration: number, frames: Frame[]): SkeletonAnimation {
  const bones: Record<string, BoneTrack> = {};
  for (const [bone, turn] of Object.entries(turns)) bones[bone] = { rotate: frames.map(([time, pose]): Key => [time, turn(pose)]) };
  bones.root = { y: frames.map(([time, { lift = 0 }]): Key => [time, lift]) };
  return { duration, bones };
}
const round = (duration: number, ...poses: Pose[]): SkeletonAnimation =>
  motion(
    duration,
    [...poses, poses[0]!].map((pose, i): Frame => [(duration * i) / poses.length, pose]),
  );
const steps = (duration: number, stride: number, change: Partial<Pose> = {}): SkeletonAnimation =>
  motion(
    duration,
    Array.from({ length: 9 }, (_, i): Frame => [(duration * i) / 8, { ...walk(i / 8, stride), ...change }]),
  );

const sitting: Pose = { legF: [78, -76], legB: [70, -72], lift: -34 };
const carrying: Pose = { armF: [62, 34], armB: [58, 30], torso: -4 };

/** What people can do, by the names under which features ask for it. */
export const motions: Record<string, SkeletonAnimation> = {
  idle: round(3.2, {}, { lift: 2, armF: [-10, 16], armB: [12, 8] }),
  walk: steps(0.56, 26),
  run: steps(0.4, 42, { torso: 8 }),
  talk: round(1.4, { armF: [30, 60], head: -2 }, { armF: [12, 74], head: 2 }, { armF: [-8, 20] }),
  wave: round(0.8, { armF: [150, 20] }, { armF: [150, -18] }),
  happy: round(0.6, { armF: [140, 20], armB: [140, 20] }, { armF: [150, 10], armB: [150, 10], lift: 14 }),
  sad: round(2.6, { head: 14, torso: 5 }, { head: 17, torso: 6 }),
  sit: round(3, sitting, { ...sitting, head: 2 }),
  sleep: round(3.6, { ...sitting, head: 22, torso: 6 }, { ...sitting, head: 26, torso: 8 }),
  eat: round(0.9, { armF: [58, 84] }, { armF: [76, 96], head: 3 }),
  carryIdle: round(2.4, carrying, { ...carrying, lift: 1 }),
  carry: steps(0.62, 22, carrying),
  dig: round(0.9, { torso: 10, armF: [70, 20], armB: [60, 20] }, { torso: 26, armF: [26, 30], armB: [20, 30] }),
  water: round(1.6, { torso: 8, armF: [64, 10] }, { torso: 10, armF: [56, 4] }),
  pick: motion(0.6, [
    [0, {}],
    [0.25, { torso: 40, armF: [40, 10], armB: [36, 10], legF: [-10, -16], legB: [8, -20], lift: -6 }],
    [0.6, carrying],
  ]),
  type: round(0.5, { ...sitting, armF: [44, 46], armB: [40, 50] }, { ...sitting, armF: [48, 40], armB: [36, 54] }),
  ride: round(
    0.7,
    { legF: [60, -60], legB: [20, -40], armF: [60, 10], armB: [56, 10], torso: 12 },
    { legF: [20, -40], legB: [60, -60], armF: [60, 10], armB: [56, 10], torso: 12 },
  ),
};
