import { places } from '#content/city/plan';
import type { FixNpcFeedbackRow } from '@/game/town/rows';
import { whoIs } from './whoIs';

const taken = [
  ['姑娘写的字真好看。', '行，我拿回去垫桌脚。', '给我两张。'],
  ['好，我帮你贴墙上。', '字挺大，我看得清。', '放这儿吧。'],
  ['正好缺张纸。', '讲的什么？我慢慢看。', '谢谢啊。'],
];
const refused = [
  ['手上有油，拿不了。', '昨天拿过了。', '下回吧。'],
  ['我不识字，真的。', '忙着呢。', '给后面那位。'],
  ['家里已经一沓了。', '不要不要。', '你自己留着。'],
];

/** Returns a row for a person or thing that the player can speak to or use, but that takes no leaflets. */
export const answers = (id: number, npcTag: string, npcName: string, more: Partial<FixNpcFeedbackRow> = {}): FixNpcFeedbackRow => ({
  id,
  npcTag,
  npcName,
  Condition: '',
  interactiveDisX: 100,
  interactiveDisY: 80,
  titleOffsetX: 0,
  titleOffsetY: 108,
  effX: 0,
  effY: 0,
  dialogueOffsetX: 0,
  dialogueOffsetY: 112,
  statisPoint: 20_000 + id,
  bCanPunish: false,
  category: [],
  bCanLoveFlyer: false,
  receiveFlyerRatio: 0,
  receiveFlyerDialuges: [],
  rejectFlyerDialogues: [],
  ...(whoIs[npcName] && { who: whoIs[npcName] }),
  ...more,
});

/** Returns a row for a person who takes about two of three leaflets. */
export const person = (id: number, tag: string, name: string, more: Partial<FixNpcFeedbackRow> = {}) =>
  answers(id, tag, name, {
    bCanLoveFlyer: true,
    receiveFlyerRatio: 0.65,
    receiveFlyerDialuges: taken[id % taken.length]!,
    rejectFlyerDialogues: refused[id % refused.length]!,
    ...more,
  });
/**
 * Returns a row for a cart on the pavement, which the patrol may fine. The player can speak to its owner from farther away than usual, because the
 * awning is in between.
 */
export const cart = (id: number, tag: string, name: string) =>
  person(id, tag, name, { interactiveDisY: 140, bCanPunish: true, category: ['LOVE_FOOD'] });

const found = new Map(
  Object.values(places)
    .flat()
    .map((place) => [place.name, place] as const),
);
/** Looks of places in the open. They have no door, so the large button says "看看". */
const underTheSky = [
  'clock tower',
  'pavilion',
  'archway',
  'swing',
  'wish pool',
  'dragon lantern',
  'launch frame',
  'stage',
  'stage under construction',
];
const deedAt = (look = '', sign = ''): Pick<FixNpcFeedbackRow, 'deed'> =>
  sign.endsWith('班车') ? { deed: ['bus', '坐车'] } : underTheSky.includes(look) ? { deed: ['eyes', '看看'] } : {};
/** Height of the name over something flat, in map units: above the head of a person who stands on it. */
const FLAT_NAME_HEIGHT = 120;
/** Greatest height of the name at a house, in map units, so that speech bubbles fit between it and the sign. */
const MAX_NAME_HEIGHT = 228;
/** Returns a row for a house. The player can use it along its whole front, and its name stands below the sign. */
export const house = (id: number, tag: string, more: Partial<FixNpcFeedbackRow> = {}) => {
  const { sign = '', look, width = 0, height = 0 } = found.get(tag) ?? {};
  return answers(id, tag, sign, {
    interactiveDisX: width / 2 + 30,
    interactiveDisY: 110,
    titleOffsetY: Math.max(FLAT_NAME_HEIGHT, Math.min(height, MAX_NAME_HEIGHT)),
    ...deedAt(look, sign),
    ...more,
  });
};
/** Returns a row for a thing without a front, such as a fence. The player must stand close to it. */
export const thing = (id: number, tag: string, name: string) => answers(id, tag, name, { interactiveDisX: 90, interactiveDisY: 90, bThing: true });
export const restaurant = (id: number, tag: string, more: Partial<FixNpcFeedbackRow> = {}) => house(id, tag, { category: ['LOVE_FOOD'], ...more });
/** Sets the height of a house's name, in map units, for houses with room for it below a high sign. */
export const below = (titleOffsetY: number) => ({ titleOffsetY });
