/*
 * Draws the cast in parts for the map and whole for portraits, and writes the skeletons that put
 * the parts together. One rig, `spine/person`, serves everybody: its attachments name pictures by
 * skin and part, and each person's own file only says which skins there are. So the picture paths
 * made by `figure`, the attachment paths in `skeleton` and the skin names from `dress` must keep
 * matching. Players get further pictures for each outfit, on a separate sheet.
 */
import { BONES, type Face, type Look, type Part, parts, person } from '#art/gen/person';
import { cast } from '#art/people/cast';
import { motions } from '#art/people/motions';
import { wardrobe } from '#art/people/wardrobe';
import type { Drawing } from '#art/picture';
import type { Attachment, SkeletonData, SkeletonLook } from '@/engine/skeletonData';
import type { AssetOutput } from '../assetOutput';
import { packSheet } from './packSheet';

/** Half the side of the square in which a part is drawn round its pivot; what is empty is cut off again. */
const REACH = 150;
/** People on the map are a third of the drawn size. */
const MAP_SCALE = 0.7;
const PORTRAIT = { width: 200, height: 230 };

const order = Object.keys(BONES) as Part[];
const faces: Face[] = ['smile', 'happy', 'sad', 'talk', 'wow', 'angry'];

/**
 * Moves the pivot, which is at 0, 0 in the part's own drawing, to 150, 150, the middle of a square
 * of 300 by 300.
 */
const partDrawing = (svg: string): Drawing => ({
  width: 2 * REACH,
  height: 2 * REACH,
  svg: `<g transform="translate(${REACH} ${REACH})">${svg}</g>`,
});

function skeleton(): SkeletonData {
  // `{skin}` is written out literally, since it has no dollar sign. It stands where `figure` puts
  // the name: `people/role/head` fits the skin `role`.
  const whole = (part: string): Attachment => ({ picture: `people/{skin}/${part}`, x: 0, y: 0, width: 2 * REACH, height: 2 * REACH });
  // The pivots grow downward in the drawings and upward here.
  const bones = order.map((name) => {
    const [parent, x, y] = BONES[name];
    return { name, parent: parent || 'root', x, y: -y };
  });
  const sorted: typeof bones = [];
  // Adds a bone after its parent, whatever the order in `BONES`. The recursion ends at `root`,
  // which isn't in `bones`, or at a bone that is already placed, so the parents in `BONES` must
  // not form a circle.
  const place = (name: string) => {
    const bone = bones.find((one) => one.name === name);
    if (!bone || sorted.includes(bone)) return;
    place(bone.parent);
    sorted.push(bone);
  };
  for (const { name } of bones) place(name);
  return {
    height: 262,
    bones: [{ name: 'root', x: 0, y: 0 }, ...sorted],
    slots: order.map((name) => ({ name, bone: name, attachment: name === 'hold' ? '' : name })),
    attachments: {
      ...Object.fromEntries(order.filter((name) => name !== 'hold').map((name) => [name, { [name]: whole(name) }])),
      head: { head: whole('head'), back: whole('headBack') },
      torso: { torso: whole('torso'), back: whole('torsoBack') },
    },
    animations: motions,
    aliases: {
      shenti: 'torso',
      tou: 'head',
      youdatui: 'thighF',
      zuodatui: 'thighB',
      youjiao: 'shinF',
      zuojiao: 'shinB',
      shouchiwu_y: 'foreArmF',
      shouchiwu_z: 'foreArmB',
      shou_you: 'foreArmF',
      shou_zuo: 'foreArmB',
    },
  };
}

/**
 * Parts for which this look has no drawing are left out. From the back view only head and torso
 * are taken, the two that have a `back` attachment in the skeleton; the other parts look the same
 * from both sides.
 */
function figure(name: string, look: Look): Record<string, Drawing> {
  const front = parts(look);
  const back = parts(look, 'back');
  return {
    ...Object.fromEntries(order.filter((part) => front[part]).map((part) => [`people/${name}/${part}`, partDrawing(front[part])])),
    [`people/${name}/headBack`]: partDrawing(back.head),
    [`people/${name}/torsoBack`]: partDrawing(back.torso),
  };
}

/** Both players in everything that they can wear: the pictures, and the skins of each. */
function dress(): { pictures: Record<string, Drawing>; skins: Record<string, Record<string, string>> } {
  const pictures: Record<string, Drawing> = {};
  const skins: Record<string, Record<string, string>> = {};
  for (const role of ['role', 'role2']) {
    // The `normal` skin needs no pictures here, because `drawPeople` draws the person's usual look
    // under the plain name.
    skins[role] = { normal: role };
    for (const [skin, clothes] of Object.entries(wardrobe)) {
      // Clothes come last, so they replace the same fields of the usual look and leave the others
      // as they are.
      Object.assign(pictures, figure(`${role}-${skin}`, { ...cast[role], ...clothes }));
      skins[role][skin] = `${role}-${skin}`;
    }
  }
  return { pictures, skins };
}

/** Everybody once for the map, in parts, and once as a portrait with each face. */
export async function drawPeople(out: AssetOutput): Promise<void> {
  const onMap: Record<string, Drawing> = {};
  const portraits: Record<string, Drawing> = {};
  for (const [name, look] of Object.entries(cast)) {
    Object.assign(onMap, figure(name, look));
    // Face icons: the head in a rounded square of sky.
    portraits[`portrait/${name}/face`] = {
      width: 154,
      height: 154,
      svg: `<clipPath id="face"><rect width="154" height="154" rx="36"/></clipPath><g clip-path="url(#face)"><rect width="154" height="154" fill="#bfe6f7"/><g transform="translate(77 281)">${person(look, {}, 'happy')}</g></g>`,
    };
    for (const face of faces) {
      // The origin is at half the width and 60 units below the lower edge (290 of 230), so only
      // what lies at least 60 above the origin is seen.
      portraits[`portrait/${name}/${face}`] = { ...PORTRAIT, svg: `<g transform="translate(100 290)">${person(look, {}, face)}</g>` };
    }
  }
  await packSheet(out, 'people', onMap, MAP_SCALE);
  const dressed = dress();
  await packSheet(out, 'wardrobe', dressed.pictures, MAP_SCALE);
  await packSheet(out, 'portraits', portraits, 1.5, 82);
  out.file('spine/person', 'skeleton', JSON.stringify(skeleton()));
  for (const name of Object.keys(cast)) {
    // Only the roles in `dress` have outfits; anybody else gets the single skin `normal`.
    const look: SkeletonLook = { rig: 'spine/person', skins: dressed.skins[name] ?? { normal: name } };
    out.file(`spine/${name}`, 'skeleton', JSON.stringify(look));
  }
}
