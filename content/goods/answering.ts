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

/** Answers, and takes nothing. */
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

/** Takes leaflets two times in three. */
export const person = (id: number, tag: string, name: string, more: Partial<FixNpcFeedbackRow> = {}) =>
  answers(id, tag, name, {
    bCanLoveFlyer: true,
    receiveFlyerRatio: 0.65,
    receiveFlyerDialuges: taken[id % taken.length]!,
    rejectFlyerDialogues: refused[id % refused.length]!,
    ...more,
  });
/** Stands on the pavement, and the patrol looks whether it may. Whoever stops behind its awning has come to it, too. */
export const cart = (id: number, tag: string, name: string) =>
  person(id, tag, name, { interactiveDisY: 140, bCanPunish: true, category: ['LOVE_FOOD'] });

const found = new Map(
  Object.values(places)
    .flat()
    .map((place) => [place.name, place] as const),
);
/** What stands under the open sky has no door. */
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
/** Height of the name of a flat thing: over the head of a person on it. */
const HEAD = 120;
/** Height of what is offered there: words have room between it and the board. */
const DOOR = 228;
/** Answers along its whole front, under the name on its board. */
export const house = (id: number, tag: string, more: Partial<FixNpcFeedbackRow> = {}) => {
  const { sign = '', look, width = 0, height = 0 } = found.get(tag) ?? {};
  return answers(id, tag, sign, {
    interactiveDisX: width / 2 + 30,
    interactiveDisY: 110,
    titleOffsetY: Math.max(HEAD, Math.min(height, DOOR)),
    ...deedAt(look, sign),
    ...more,
  });
};
/** Has no front: one stands before it. */
export const thing = (id: number, tag: string, name: string) => answers(id, tag, name, { interactiveDisX: 90, interactiveDisY: 90, bThing: true });
export const restaurant = (id: number, tag: string, more: Partial<FixNpcFeedbackRow> = {}) => house(id, tag, { category: ['LOVE_FOOD'], ...more });
/** Where a board hangs high, the name has room below it. */
export const below = (titleOffsetY: number) => ({ titleOffsetY });
