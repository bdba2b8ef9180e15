/*
 * Builds a figure for each robot body, and further figures for the effects that play beside the
 * robots. `figure` hangs every robot on the same set of bones, while `stage` gives each piece of a
 * show its own bone and slot and lets the show's animation switch it on and off. `makeBots` then
 * files the drawings under the same paths that the attachments name, so paths and reaches have to
 * agree on both sides. Limbs and faces are drawn once for all robots; trunk, leg and `last` are
 * drawn for each.
 */
import type { Drawing } from '#art/picture';
import { LOWER, limbs, type RobotBody, type RobotName, robotBodies, robotFace, robotMoods, UPPER } from '#art/robots/bodies';
import { robotMotions } from '#art/robots/motions';
import { ringSigns, robotShows, type Show, type ShowPiece } from '#art/robots/shows';
import type { Attachment, BoneTrack, SkeletonData } from '@/engine/skeletonData';
import { around } from './figures';
import type { Drawn } from './makePeople';

/** Robots are drawn about 200 units high. At this scale they come up to a person's shoulder. */
const SIZE = 0.6;
/**
 * Reach of a drawing from its centre to its edge, so the pictures are 140 and 480 units wide.
 * `around` and `picture` need the same reach for a part, or it would be shown at the wrong size.
 */
const [LIMB, BODY] = [70, 240];
/** Height at which the legs begin. */
const HIP = 34;

/**
 * `size` enlarges only what is shown, not the drawing: a face with size 1.5 is 210 units wide
 * instead of 140.
 */
const picture = (path: string, reach: number, size = 1): Attachment => ({
  picture: `robots/${path}`,
  x: 0,
  y: 0,
  width: 2 * reach * size,
  height: 2 * reach * size,
});

/**
 * The body's measures count from the ground, but face, arms and `last` hang on the trunk, which
 * begins at `HIP`, so `HIP` is taken off each height. The trunk's picture moves down by the same
 * 34, which brings its centre back to the ground.
 */
function figure(name: RobotName, { half, shoulder, face, top, last, armless }: RobotBody): SkeletonData {
  const [faceX, faceY, faceSize] = face;
  const arm = (side: 'F' | 'B', x: number, hand: string) => [
    { name: `arm${side}`, parent: 'trunk', x, y: shoulder - HIP },
    { name: `fore${side}`, parent: `arm${side}`, x: 0, y: -UPPER },
    { name: `glove${side}`, parent: `fore${side}`, x: 0, y: -LOWER },
    // A thing in the hand stands upright while the arm points forward.
    { name: hand, parent: `glove${side}`, x: 0, y: -4, rotation: -90 },
  ];
  // Robots without arms keep the bones and slots, so animations that name them still find them,
  // but nothing is shown there. They also stand on `legB` alone, in the middle.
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

// ——— effects beside the robots

const SHOW = 320;
/**
 * Leaves out the tracks that a piece doesn't have, since spreading undefined adds nothing. One
 * `size` track drives both axes.
 */
const track = ({ x, y, turn, size }: ShowPiece): BoneTrack => ({
  ...(x && { x }),
  ...(y && { y }),
  ...(turn && { rotate: turn }),
  ...(size && { scaleX: size, scaleY: size }),
});
/** Draws the pieces of some shows as one figure. Each show has pieces of its own, which are hidden in the others. */
function stage(name: string, shows: Record<string, Show>): { figure: SkeletonData; drawings: Record<string, Drawing> } {
  // The slot name joins show and position: the second piece of `skill01` is `skill011`.
  const pieces = Object.entries(shows).flatMap(([show, { pieces }]) => pieces.map((piece, i) => ({ show, slot: `${show}${i}`, piece })));
  // Equal pictures are drawn once.
  const pictures = [...new Set(pieces.map(({ piece }) => piece.art))];
  // The robot on the left is mirrored. Pictures with text are also drawn the other way round, to stay readable.
  const bWritten = (art: string) => art.includes('<text');
  // A picture is named by its place in `pictures`. Without text it is filed under `any` whatever
  // `look` is, with text under `normal` or `mirrored`, and the attachment keeps `{skin}` to choose
  // between them.
  const path = (art: string, look = '{skin}') => `robots/${name}/${bWritten(art) ? look : 'any'}/${pictures.indexOf(art)}`;
  return {
    figure: {
      height: 200,
      bones: [{ name: 'root', x: 0, y: 0 }, ...pieces.map(({ slot, piece: { at } }) => ({ name: slot, parent: 'root', x: at[0], y: at[1] }))],
      slots: pieces.map(({ slot }) => ({ name: slot, bone: slot, attachment: '' })),
      attachments: Object.fromEntries(
        pieces.map(({ slot, piece: { art } }) => [slot, { on: { picture: path(art), x: 0, y: 0, width: 2 * SHOW, height: 2 * SHOW } }]),
      ),
      animations: Object.fromEntries(
        Object.entries(shows).map(([show, { duration }]) => {
          // A piece with `from` 0.5 and `to` 1.2 gets the slot keys empty at 0, `on` at 0.5 and
          // empty at 1.2. With `from` 0 it is on at once, and without `to` it stays to the end.
          const own = pieces.filter((one) => one.show === show);
          return [
            show,
            {
              duration,
              bones: Object.fromEntries(own.map(({ slot, piece }) => [slot, track(piece)])),
              slots: Object.fromEntries(
                own.map(({ slot, piece: { from, to } }) => [
                  slot,
                  [[0, from > 0 ? '' : 'on'], ...(from > 0 ? [[from, 'on']] : []), ...(to ? [[to, '']] : [])] as [number, string][],
                ]),
              ),
              alpha: Object.fromEntries(own.flatMap(({ slot, piece: { alpha } }) => (alpha ? [[slot, alpha]] : []))),
            },
          ];
        }),
      ),
    },
    drawings: Object.fromEntries(
      pictures.flatMap((art) => [
        [path(art, 'normal'), around(art, SHOW)],
        ...(bWritten(art) ? [[path(art, 'mirrored'), around(`<g transform="scale(-1 1)">${art}</g>`, SHOW)]] : []),
      ]),
    ),
  };
}

/** Draws the robots of the arena. They share their joints, and each has a look, a walk and a way to lose of its own. */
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
  // Each sign becomes a figure with the single show `skill01`. The figure's name is part of the
  // picture paths, so the drawings of all shows can be merged into one sheet without replacing
  // each other.
  const shows = {
    robotShow: stage('show', robotShows),
    ...Object.fromEntries(Object.entries(ringSigns).map(([name, sign]) => [name, stage(name, { skill01: sign })])),
  };
  return {
    sheets: [
      { name: 'robots', drawings, scale: 1.1 },
      { name: 'robots-show', drawings: Object.assign({}, ...Object.values(shows).map((show) => show.drawings)), scale: 1.2 },
    ],
    figures: {
      ...Object.fromEntries(all.map(([name, body]) => [`robot-${name}`, figure(name, body)])),
      ...Object.fromEntries(Object.entries(shows).map(([name, show]) => [name, show.figure])),
    },
  };
}
