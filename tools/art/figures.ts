import type { MoodName } from '#art/gen/face';
import { moods } from '#art/gen/face';
import { BONES, BROWS, bareShin, browsOf, type Look, type Part, parts } from '#art/gen/person';
import { cloaks } from '#art/people/cloaks';
import { handTools } from '#art/people/handTools';
import { motions } from '#art/people/motions';
import type { Drawing } from '#art/picture';
import type { Attachment, SkeletonData } from '@/engine/skeletonData';

/** Half the side of the square in which a part is drawn round its pivot; what is empty is cut off again. */
const REACH = 150;
/** Half the side of the square for tools, because fishing rods are long. */
const TOOL_REACH = 250;
/** Half the side of the square for heads, because buns, chefs' hats and a dragon's horns stand high above the neck. */
const HEAD_REACH = 215;
const reachOf = (part: string): number => (/^(head|hair|hat)/.test(part) ? HEAD_REACH : REACH);

export const around = (svg: string, reach = REACH): Drawing => ({
  width: 2 * reach,
  height: 2 * reach,
  svg: `<g transform="translate(${reach} ${reach})">${svg}</g>`,
});
const whole = (picture: string, reach = REACH): Attachment => ({ picture, x: 0, y: 0, width: 2 * reach, height: 2 * reach });

const order = Object.keys(BONES) as Part[];
/** Parts that are drawn for each person. Faces are shared by everybody, except for the colour of the brows. */
const worn = order.filter((part) => part !== 'hold' && part !== 'face');

/** Names that game code uses for bones and slots. */
const aliases = {
  shenti: 'torso',
  youdatui: 'thighF',
  zuodatui: 'thighB',
  youjiao: 'shinF',
  zuojiao: 'shinB',
  shouchiwu_y: 'handF',
  shouchiwu_z: 'handB',
  shou_you: 'handF',
  shou_zuo: 'handB',
  'normal/putong': 'face',
  tou: 'hair',
  toufa02: 'hairBack',
  maozi: 'hat',
};

/** Draws the parts of a person in one outfit. Clothes with a hat also replace the hair. */
export function figure(name: string, look: Look, hatIsCloth = false): Record<string, Drawing> {
  const front = parts(look);
  const back = parts(look, 'back');
  if (hatIsCloth) {
    front.head += front.hair + front.hat;
    front.hair = '';
    front.hat = '';
  }
  return {
    ...Object.fromEntries(worn.filter((part) => front[part]).map((part) => [`people/${name}/${part}`, around(front[part], reachOf(part))])),
    [`people/${name}/headBack`]: around(back.head + (hatIsCloth ? back.hat : ''), HEAD_REACH),
    [`people/${name}/torsoBack`]: around(back.torso),
  };
}

/** Draws a player's hair pressed flat, as it lies under a hat. */
export const flatHair = (name: string, look: Look): Record<string, Drawing> => ({
  [`people/${name}/hairFlat`]: around(parts({ ...look, hat: 'cap' }).hair, HEAD_REACH),
});

const everyMood = Object.keys(moods) as MoodName[];
/** Draws faces alone, for a folder of their own. */
export const facesOf = (folder: string, names: readonly MoodName[], brows: keyof typeof BROWS = 'brown'): Record<string, Drawing> =>
  Object.fromEntries(names.map((mood) => [`people/face/${folder}/${mood}`, around(parts({ hair: BROWS[brows] }, mood).face)]));
export const faceAttachments = (folder: string, names: readonly MoodName[] = everyMood): Record<string, Attachment> =>
  Object.fromEntries(names.map((mood) => [mood, whole(`people/face/${folder}/${mood}`)]));

/** Draws what everybody shares: faces, things in hands, cloaks, the shadow. */
export function shared(): Record<string, Drawing> {
  return {
    ...facesOf('brown', everyMood),
    ...facesOf('grey', everyMood, 'grey'),
    ...Object.fromEntries(Object.entries(handTools).map(([name, svg]) => [`people/tool/${name}`, around(svg, TOOL_REACH)])),
    ...Object.fromEntries(
      Object.entries(cloaks).flatMap(([name, pieces]) =>
        Object.entries(pieces).map(([piece, svg]) => [`people/cloak/${name}-${piece}`, around(svg, TOOL_REACH)]),
      ),
    ),
    'people/bare/shinF': around(bareShin(false)),
    'people/bare/shinB': around(bareShin(true)),
    'people/shadow': around('<ellipse cx="4" cy="0" rx="46" ry="10" fill="#3b2a6b" opacity=".2"/>'),
  };
}

export function attachments(look: Look): SkeletonData['attachments'] {
  const tools = Object.fromEntries(Object.keys(handTools).map((name) => [name, whole(`people/tool/${name}`, TOOL_REACH)]));
  const cloak = (...pieces: string[]) =>
    Object.fromEntries(
      Object.keys(cloaks).flatMap((name) => pieces.map((piece) => [`${name}-${piece}`, whole(`people/cloak/${name}-${piece}`, TOOL_REACH)])),
    );
  return {
    ...Object.fromEntries(worn.map((name) => [name, { [name]: whole(`people/{skin}/${name}`, reachOf(name)) }])),
    shinF: { shinF: whole('people/{skin}/shinF'), bare: whole('people/bare/shinF') },
    shinB: { shinB: whole('people/{skin}/shinB'), bare: whole('people/bare/shinB') },
    head: { head: whole('people/{skin}/head', HEAD_REACH), back: whole('people/{skin}/headBack', HEAD_REACH) },
    hair: { hair: whole('people/{skin}/hair', HEAD_REACH), flat: whole('people/{skin}/hairFlat', HEAD_REACH) },
    torso: { torso: whole('people/{skin}/torso'), back: whole('people/{skin}/torsoBack') },
    face: faceAttachments(browsOf(look)),
    toolF: tools,
    toolB: tools,
    over: tools,
    // A basket on the back hangs in the place of a cloak.
    cloakBack: { ...cloak('hanging', 'blown'), pannier: tools.pannier! },
    cloakFront: { ...cloak('clasp'), straps: tools.straps! },
    shadow: { shadow: whole('people/shadow') },
  };
}

/** Figures look to the left as they are, and to the right when they are mirrored. */
export function bones(size = 1): SkeletonData['bones'] {
  // In the drawings y grows downward, and here upward.
  const all = order.map((name) => {
    const [parent, x, y] = BONES[name];
    return { name: name as string, parent: (parent || 'body') as string, x, y: -y };
  });
  for (const side of ['F', 'B']) all.push({ name: `hand${side}`, parent: `foreArm${side}`, x: 0, y: -26 });
  all.push({ name: 'cloak', parent: 'torso', x: 0, y: 74 });
  const sorted: SkeletonData['bones'] = [
    { name: 'root', x: 0, y: 0, scaleX: -size, ...(size !== 1 && { scaleY: size }) },
    { name: 'body', parent: 'root', x: 0, y: 0 },
  ];
  const place = (name: string) => {
    const bone = all.find((one) => one.name === name);
    if (!bone || sorted.some((one) => one.name === name)) return;
    place(bone.parent);
    sorted.push(bone);
  };
  for (const { name } of all) place(name);
  return sorted;
}

export function person(): SkeletonData {
  const slots = order.map((name) => ({
    name: name as string,
    bone: name as string,
    attachment: name === 'hold' ? '' : name === 'face' ? 'smile' : name,
  }));
  const before = (name: string, slot: string): void => {
    const at = slots.findIndex((one) => one.name === name);
    slots.splice(at, 0, { name: slot, bone: slot.replace('tool', 'hand'), attachment: '' });
  };
  // A thing in the far hand is behind the body, like the hand itself.
  before('foreArmB', 'toolB');
  before('foreArmF', 'toolF');
  slots.push({ name: 'over', bone: 'handB', attachment: '' });
  slots.splice(slots.findIndex(({ name }) => name === 'torso') + 1, 0, { name: 'cloakFront', bone: 'cloak', attachment: '' });
  slots.unshift({ name: 'cloakBack', bone: 'cloak', attachment: '' });
  slots.unshift({ name: 'shadow', bone: 'root', attachment: 'shadow' });
  return { height: 262, bones: bones(), slots, attachments: attachments({}), animations: motions, aliases };
}
