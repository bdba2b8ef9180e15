import { LOWER, limbs, type RobotBody, type RobotName, robotBodies, robotFace, robotMoods, UPPER } from '#art/robots/bodies';
import { robotMotions } from '#art/robots/motions';
import type { Attachment, SkeletonData } from '@/engine/skeletonData';
import { around } from './figures';
import type { Drawn } from './makePeople';

/** Robots are drawn about two hundred high, and come up to a person's shoulder. */
const SIZE = 0.6;
const [LIMB, BODY] = [70, 240];
/** Where the legs begin. */
const HIP = 34;

const picture = (path: string, reach: number, size = 1): Attachment => ({
  picture: `robots/${path}`,
  x: 0,
  y: 0,
  width: 2 * reach * size,
  height: 2 * reach * size,
});

function figure(name: RobotName, { half, shoulder, face, top, last, armless }: RobotBody): SkeletonData {
  const [faceX, faceY, faceSize] = face;
  const arm = (side: 'F' | 'B', x: number, hand: string) => [
    { name: `arm${side}`, parent: 'trunk', x, y: shoulder - HIP },
    { name: `fore${side}`, parent: `arm${side}`, x: 0, y: -UPPER },
    { name: `glove${side}`, parent: `fore${side}`, x: 0, y: -LOWER },
    // What it holds stands upright as long as the arm points forward.
    { name: hand, parent: `glove${side}`, x: 0, y: -4, rotation: -90 },
  ];
  const limb = (part: string, side: string) => ({ name: part + side, bone: part + side, attachment: armless ? '' : part });
  const armSlots = (side: string) => ['arm', 'fore', 'glove'].map((part) => limb(part, side));
  return {
    height: Math.round((top + 10) * SIZE),
    bones: [
      { name: 'root', x: 0, y: 0, scaleX: -SIZE, scaleY: SIZE },
      { name: 'body', parent: 'root', x: 0, y: 0 },
      { name: 'legB', parent: 'body', x: armless ? 0 : -22, y: HIP },
      { name: 'legF', parent: 'body', x: armless ? 0 : 22, y: HIP },
      { name: 'trunk', parent: 'body', x: 0, y: HIP },
      { name: 'face', parent: 'trunk', x: faceX, y: faceY - HIP },
      { name: 'last', parent: 'trunk', x: last.at[0], y: last.at[1] - HIP },
      ...arm('B', -half, 'yc'),
      ...arm('F', half, 'jz'),
    ],
    slots: [
      { name: 'shadow', bone: 'root', attachment: 'shadow' },
      { name: 'legB', bone: 'legB', attachment: 'leg' },
      { name: 'legF', bone: 'legF', attachment: armless ? '' : 'leg' },
      { name: 'trunk', bone: 'trunk', attachment: 'trunk' },
      { name: 'face', bone: 'face', attachment: 'smile' },
      { name: 'last', bone: 'last', attachment: '' },
      ...armSlots('B'),
      ...armSlots('F'),
    ],
    attachments: {
      shadow: { shadow: { picture: 'people/shadow', x: 0, y: 0, width: half * 6, height: 230 } },
      trunk: { trunk: { ...picture(`${name}/trunk`, BODY), y: -HIP } },
      face: Object.fromEntries(robotMoods.map((mood) => [mood, picture(`face-${mood}`, LIMB, faceSize)])),
      last: { last: picture(`${name}/last`, LIMB) },
      ...Object.fromEntries(['legB', 'legF'].map((slot) => [slot, { leg: picture(`${name}/leg`, LIMB) }])),
      ...Object.fromEntries(['F', 'B'].flatMap((side) => Object.keys(limbs).map((part) => [part + side, { [part]: picture(part, LIMB) }]))),
    },
    animations: robotMotions(name),
  };
}

/** Who fights in the hall: one build, and a look, a walk and a way to lose for each. */
export function makeBots(): Drawn {
  const shared = { ...limbs, ...Object.fromEntries(robotMoods.map((mood) => [`face-${mood}`, robotFace(mood)])) };
  const all = Object.entries(robotBodies) as [RobotName, RobotBody][];
  const drawings = {
    ...Object.fromEntries(Object.entries(shared).map(([name, svg]) => [`robots/${name}`, around(svg, LIMB)])),
    ...Object.fromEntries(
      all.flatMap(([name, { art, leg, last }]) => [
        [`robots/${name}/trunk`, around(art, BODY)],
        [`robots/${name}/leg`, around(leg, LIMB)],
        [`robots/${name}/last`, around(last.art, LIMB)],
      ]),
    ),
  };
  return {
    sheets: [{ name: 'robots', drawings, scale: 1.1 }],
    figures: Object.fromEntries(all.map(([name, body]) => [`robot-${name}`, figure(name, body)])),
  };
}
