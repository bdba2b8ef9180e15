/*
 * Builds one jointed figure and one sheet of pictures for each entry of `beasts`, plus a shared
 * sheet of the things that moods show. `makeBeasts` draws the parts under paths such as
 * `animals/<name>/<part>`, and `figure` refers to the same paths with `{skin}` in place of the
 * name, so that one rig can show another coat. Joints and standing height come from the beast
 * itself, and the motions are made for that height.
 */
import { beastMotions } from '#art/animals/beastMotions';
import { type Beast, beastParts, beasts, drawBeast, joints, standing } from '#art/animals/beasts';
import { beastFaces, moodThings } from '#art/animals/faces';
import { moodBones, moodMotions, moodSlots, withYoung } from '#art/animals/moodMotions';
import type { Drawing } from '#art/picture';
import type { Attachment, SkeletonData, SkeletonLook } from '@/engine/skeletonData';
import { around } from './figures';
import type { Drawn } from './makePeople';

const picture = (path: string): Attachment => ({ picture: `animals/${path}`, x: 0, y: 0, width: 300, height: 300 });
/**
 * `{skin}` is left as plain text here and has to become the name of a beast, because the pictures
 * are filed under `animals/<name>/`.
 */
const whole = (part: string): Attachment => picture(`{skin}/${part}`);

/** Motions that an animal still has while it is pregnant. */
const CARRIED = ['idle', 'walk', 'run', 'sleep'] as const;

function figure(name: string, beast: Beast): SkeletonData {
  const { size = 1 } = beast;
  const at = joints(beast);
  const height = standing(beast);
  const motions = Object.fromEntries(Object.entries(beastMotions).map(([motion, make]) => [motion, make(height)]));
  // Later entries win in these object literals: the `head` table of faces takes the place of one
  // made from `beastParts`, and a mood motion would replace a motion of the same name.
  // `beastMotions` has to contain each name in `CARRIED`, or `withYoung` gets undefined.
  return {
    height: Math.round((height + 70) * size),
    bones: [
      { name: 'root', x: 0, y: 0, scaleX: -size, scaleY: size },
      { name: 'body', parent: 'root', x: 0, y: 0 },
      { name: 'trunk', parent: 'body', x: 0, y: height },
      ...beastParts
        .filter((part) => part !== 'trunk')
        .map((part) => {
          const [x, y] = at[part];
          // Legs stay upright while the trunk turns.
          const leg = part.startsWith('leg');
          // Joints count down from the trunk, bones count up. With a standing height of 100, a
          // joint at y 30 gives a leg bone 70 above the ground, and any other part -30 from the
          // trunk.
          return { name: part as string, parent: leg ? 'body' : 'trunk', x, y: leg ? height - y : -y };
        }),
      ...moodBones(beast),
    ],
    slots: [
      { name: 'shadow', bone: 'root', attachment: 'shadow' },
      ...beastParts.map((part) => ({ name: part as string, bone: part as string, attachment: part as string })),
      // Empty until a mood fills them.
      ...Object.entries(moodSlots).map(([name, { bone }]) => ({ name, bone, attachment: '' })),
    ],
    attachments: {
      ...Object.fromEntries(beastParts.map((part) => [part, { [part]: whole(part) }])),
      head: Object.fromEntries(Object.keys(beastFaces).map((face) => [face, whole(face)])),
      ...Object.fromEntries(
        Object.entries(moodSlots).map(([name, { shows }]) => [name, Object.fromEntries(shows.map((thing) => [thing, picture(thing)]))]),
      ),
      shadow: { shadow: { picture: 'people/shadow', x: 0, y: 0, width: Math.round(at.legFrontF[0] * 6.4), height: 230 } },
    },
    animations: {
      ...motions,
      ...Object.fromEntries(CARRIED.map((motion) => [`${motion}Round`, withYoung(motions[motion]!)])),
      ...moodMotions(beast),
      le: moodMotions(beast).happy!,
    },
    // An animal can have the coat of any other one of its kind.
    skins: {
      normal: name,
      ...Object.fromEntries(Object.keys(beasts).flatMap((other) => (beasts[other]!.kind === beast.kind ? [[other, other]] : []))),
    },
  };
}

/** Draws pets, the animals of farm and ranch, and strays. */
export function makeBeasts(): Drawn {
  const drawn = (folder: string, parts: Record<string, string>): Record<string, Drawing> =>
    Object.fromEntries(Object.entries(parts).map(([name, svg]) => [`${folder}/${name}`, around(svg)]));
  // Each kind has a sheet of its own, because few are seen at a time.
  const sheets = [{ name: 'animals', drawings: drawn('animals', moodThings), scale: 0.8 }];
  const figures: Record<string, SkeletonData | SkeletonLook> = {};
  for (const [name, beast] of Object.entries(beasts)) {
    sheets.push({ name: `animals/${name}`, drawings: drawn(`animals/${name}`, drawBeast(beast)), scale: 0.8 });
    figures[name] = figure(name, beast);
  }
  return { sheets, figures };
}
