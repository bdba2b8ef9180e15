import { browsOf, person as draw, type Face, type Look } from '#art/gen/person';
import { dark, oval } from '#art/gen/svg';
import { cast, type Townsman } from '#art/people/cast';
import { motions } from '#art/people/motions';
import { PASSENGER_FACES, passengerLooks } from '#art/people/passengers';
import { portraitFaces } from '#art/people/portraits';
import { residentLooks } from '#art/people/residents';
import { hers, wardrobe } from '#art/people/wardrobe';
import type { Drawing } from '#art/picture';
import type { SkeletonData, SkeletonLook } from '@/engine/skeletonData';
import { attachments, bones, faceAttachments, facesOf, figure, flatHair, person, shared } from './figures';

/**
 * `MAP_SCALE`: for people on the map, where they are a third of their drawn size. `PLAYER_SCALE`: for the players, who are also seen from nearer, in
 * rooms and games.
 */
const MAP_SCALE = 0.7;
const PLAYER_SCALE = 1.1;
/** Scale of visitors who show a card at the gate: they are seen at full size. */
const RESIDENT_SCALE = 1;
const PORTRAIT = { width: 200, height: 230 };
const PORTRAIT_SCALE = 1.75;

const players = ['role', 'role2'];
const PASSER = /^p\d/;
const PASSER_FACES: readonly Face[] = ['talk', 'smile', 'happy', 'wow', 'cry'];

/** Draws both players in everything that they can wear. */
function dress(): { pictures: Record<string, Drawing>; skins: Record<string, Record<string, string>> } {
  const pictures: Record<string, Drawing> = {};
  const skins: Record<string, Record<string, string>> = {};
  for (const role of players) {
    skins[role] = { normal: role };
    for (const [skin, clothes] of Object.entries(role === 'role2' ? { ...wardrobe, ...hers } : wardrobe)) {
      const look = { ...cast[role], ...clothes };
      Object.assign(pictures, figure(`${role}-${skin}`, look, clothes.hat !== undefined), !clothes.hat && flatHair(`${role}-${skin}`, look));
      skins[role][skin] = `${role}-${skin}`;
    }
  }
  return { pictures, skins };
}

/** Draws each player as a portrait in everything that they can wear: down to the hips, with both arms, and as sharp as other portraits. */
function dressedPortraits(): Drawn {
  const ABOVE = /^(hair|hat|head$|torso$|upperArm|foreArm)/;
  const sheets: Sheet[] = [{ name: 'portraits/moods', drawings: facesOf('near', portraitFaces), scale: PORTRAIT_SCALE, quality: 84 }];
  const figures: Drawn['figures'] = {};
  const { slots, attachments } = person();
  const shown = slots.filter(({ name }) => name === 'face' || ABOVE.test(name));
  for (const role of players) {
    const skins: Record<string, string> = {};
    for (const [skin, clothes] of Object.entries<Look>({ normal: {}, ...wardrobe, ...(role === 'role2' && hers) })) {
      const name = (skins[skin] = `near/${role}-${skin}`);
      const look = { ...cast[role], ...clothes };
      const all = { ...figure(name, look, clothes.hat !== undefined), ...(!clothes.hat && flatHair(name, look)) };
      const drawings = Object.fromEntries(Object.entries(all).filter(([path]) => ABOVE.test(path.slice(path.lastIndexOf('/') + 1))));
      // Clothes without a hat are shown with the player's own hair. It is drawn separately, so this round picture is bald.
      if (!clothes.hat) drawings[`portrait/${role}/in/${skin}`] = bareFace({ ...look, hairStyle: 'none' });
      sheets.push({ name: `portraits/${role}-${skin}`, drawings, scale: PORTRAIT_SCALE, quality: 84 });
    }
    figures[`${role}Portrait`] = {
      rig: 'spine/person',
      skins,
      slots: shown,
      attachments: { ...attachments, face: faceAttachments('near', portraitFaces) },
      animations: { idle: { ...motions.idle!, slots: {} } },
    };
  }
  return { sheets, figures };
}

/** A head in a rounded square of sky. Small heads are drawn nearer. */
const faceIcon = (look: Look): Drawing => ({
  width: 154,
  height: 154,
  svg: `<clipPath id="face"><rect width="154" height="154" rx="36"/></clipPath><g clip-path="url(#face)"><rect width="154" height="154" fill="#bfe6f7"/><g transform="translate(77 281)">${draw(look, {}, 'happy')}</g></g>`,
});
/** The head alone, for people whose hair can change. It is shown in front of `sky`. */
const bareFace = (look: Look): Drawing => ({ width: 154, height: 154, svg: `<g transform="translate(77 281)">${draw(look, {}, 'happy')}</g>` });
const sky: Drawing = { width: 154, height: 154, svg: '<rect width="154" height="154" rx="36" fill="#bfe6f7"/>' };
const faces = (names: readonly string[]): Record<string, Drawing> =>
  Object.fromEntries(names.map((name) => [`portrait/${name}/face`, faceIcon(cast[name]!)]));
/** Heights of heads with what is on them, from the ground. Hats press hair down, except for a bun. */
const BUN = 314;
const tall: Partial<Record<string, number>> = { tuft: 316, curls: 295, bald: 301, chef: 305, knit: 297, beret: 293, band: 281 };
const HEAD = 271;
/** Part of a portrait in which moods differ: left, top, width and height, from the point between the feet. The rest is drawn once. */
const FACE = [-32, -221, 88, 77] as const;
const portraits = (name: string, { size = 1, ...look }: Townsman, faces: readonly Face[]): Record<string, Drawing> => {
  const scale = 0.5 + size / 2;
  // A person whose head would be cut off stands lower.
  const high = look.hairStyle === 'bun' ? BUN : (tall[look.hat ?? look.hairStyle ?? ''] ?? HEAD);
  const ground = Math.max(60 + 230 * size, scale * high);
  const [left, top, width, height] = FACE.map((side) => side * scale) as [number, number, number, number];
  const drawing = (face: Face): Drawing => ({
    ...PORTRAIT,
    svg: `<g transform="translate(100 ${ground}) scale(${scale})">${draw(look, {}, face)}</g>`,
    ...(face !== faces[0] && { variant: { of: faces[0]!, room: [100 + left, ground + top, width, height] } }),
  });
  return Object.fromEntries(faces.map((face) => [`portrait/${name}/${face}`, drawing(face)]));
};

/** Both hands of a person who looks over an edge. */
const handsOn = ({ gloves, skin = '#ffd2a6' }: Look): Drawing => {
  const hand = (x: number) => oval(x, 11, 12, 9.5, dark(gloves ?? skin, 0.12)) + oval(x, 9, 12, 9, gloves ?? skin);
  return { width: 132, height: 21, svg: hand(13) + hand(119) };
};

export interface Sheet {
  name: string;
  drawings: Record<string, Drawing>;
  scale: number;
  quality?: number;
  effort?: number;
}

/** Pictures, and the figures that put them together, by the names under which `spine/…` knows them. */
export interface Drawn {
  sheets: Sheet[];
  figures: Record<string, SkeletonData | SkeletonLook>;
}

/** Draws everybody, in parts for the map, and as a portrait with each face. */
export function makePeople(): Drawn {
  const everybody = Object.entries(cast);
  const townsfolk = everybody.filter(([name]) => !players.includes(name));
  const residents = Object.entries(residentLooks);
  const passengers = Object.entries(passengerLooks);
  const dressed = dress();
  const passers = townsfolk.filter(([name]) => PASSER.test(name));
  const neighbours = townsfolk.filter(([name]) => !PASSER.test(name));
  const onMap = (who: typeof townsfolk): Record<string, Drawing> => Object.assign({}, ...who.map(([name, look]) => figure(name, look)));
  const sheets: Sheet[] = [
    // Passers-by share a sheet, because they come in crowds. Everybody else is loaded when the player comes near, because a first walk meets only a
    // dozen of them.
    { name: 'people/passers', drawings: onMap(passers), scale: MAP_SCALE, quality: 88, effort: 5 },
    ...neighbours.map((one) => ({ name: `people/${one[0]}`, drawings: onMap([one]), scale: MAP_SCALE, effort: 4 })),
    {
      name: 'players',
      drawings: Object.assign(shared(), ...players.flatMap((role) => [figure(role, cast[role]!), flatHair(role, cast[role]!)])),
      scale: PLAYER_SCALE,
      effort: 5,
    },
    { name: 'wardrobe', drawings: dressed.pictures, scale: PLAYER_SCALE },
    {
      name: 'residents',
      drawings: Object.assign(figure('captainOnDuty', cast.GuardChief!), ...residents.map(([name, look]) => figure(name, look))),
      scale: RESIDENT_SCALE,
    },
    { name: 'passengers', drawings: Object.assign({}, ...passengers.map(([name, look]) => figure(name, look))), scale: RESIDENT_SCALE },
    // The players are on the first screen. Others are seen in the phone, where only one of them calls on the first morning.
    { name: 'players-faces', drawings: faces(players), scale: 1.5, quality: 88 },
    ...townsfolk.map(([name]) => ({ name: `faces/${name}`, drawings: faces([name]), scale: 1, quality: 86 })),
    // Each person has a sheet of their own, because few of them speak on one day. Passers-by need fewer faces: one for what they say, the others for
    // winning and losing at chess.
    ...[...everybody, ...residents, ...passengers].map(([name, look]) => {
      const faces: readonly Face[] = PASSER.test(name)
        ? PASSER_FACES
        : name in residentLooks
          ? ['talk']
          : name in passengerLooks
            ? PASSENGER_FACES
            : portraitFaces;
      return {
        name: `portraits/${name}`,
        drawings: { ...portraits(name, look, faces), [`portrait/${name}/hands`]: handsOn(look) },
        scale: PORTRAIT_SCALE,
        quality: 84,
      };
    }),
  ];
  for (const name of players) {
    const bare = { ...cast[name]!, hairStyle: 'none' } as const;
    const drawings = {
      ...portraits(`${name}/bare`, bare, portraitFaces),
      [`portrait/${name}/bare/face`]: bareFace(bare),
      [`portrait/${name}/sky`]: sky,
    };
    sheets.push({ name: `portraits/${name}Bare`, drawings, scale: PORTRAIT_SCALE, quality: 84 });
  }
  const near = dressedPortraits();
  sheets.push(...near.sheets);
  const figures: Record<string, SkeletonData | SkeletonLook> = { person: person(), ...near.figures };
  for (const [name, look] of [...everybody, ...residents, ...passengers]) {
    figures[name] = {
      rig: 'spine/person',
      skins: dressed.skins[name] ?? { normal: name },
      ...(browsOf(look) !== 'brown' && { attachments: attachments(look) }),
      ...(look.size && { bones: bones(look.size), height: Math.round(262 * look.size) }),
    };
  }
  // `normal2` is what the captain wears on duty, and the parents as guests.
  figures.captain!.skins = { normal: 'captain', normal2: 'captainOnDuty' };
  for (const name of ['NPCFather', 'NPCMother']) figures[name]!.skins = { normal: name, normal2: `${name}Invited` };
  return { sheets, figures };
}
