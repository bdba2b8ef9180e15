/*
 * Builds the data for the guard's work at the gate: the people with their true cards, what they
 * say, and the forged cards. The position of a resident in `names` runs through it all, since
 * story ids are computed from it both where a person refers to a line and where the line is made.
 * The captain is handled apart and takes the position after the last resident.
 */
import { figureOf, newFigureOf, type ResidentName, residents } from '#art/people/residents';
import { special_npc_type as type } from '@/game/guard/post/special_npc_type';
import type { SecurityPostNpcRow, SecurityPostWrongCertificateRow } from '@/game/guard/postRows';
import type { StoryRow } from '@/game/story/rows';
import { dogOwners, residentWords } from './residents';

const [STORIES, CARDS] = [321_002_000, 721_002_000];
/**
 * Also the positions of the three texts in `gateStories`, so the order there must match.
 */
const [SAYS, LIES, DOG] = [0, 1, 2];
const CAPTAIN = 'captain';

/**
 * The order of the keys in `residentWords` fixes the story ids, so a name added in the middle
 * moves the ids of those behind it.
 */
const names = Object.keys(residentWords) as ResidentName[];
/**
 * Ten ids are set aside for a person, of which three are used. The resident at position 3 lies
 * with 321_002_031.
 */
const told = (i: number, what: number): number => STORIES + 10 * i + what;
/** Whether the resident is a child, who needs no card. */
const isChild = (name: ResidentName): boolean => residentWords[name].card[1] < 12;
const cardOf = ([name, age, job, marriage]: readonly [string, number, string, string]) => ({ name, age, job, marriage });

/**
 * Pairs of a behaviour and its weight, 9 in total. New clothes add 6, which makes 15.
 */
const ways: SecurityPostNpcRow['specialWeight'] = [
  [type.fast, 2],
  [type.repeat, 2],
  [type.sigh, 2],
  [type.strangeWord, 3],
];

const people: SecurityPostNpcRow[] = names.map((name, i) => {
  const { card, notes, wronged, mutters } = residentWords[name];
  // Only these residents can get the behaviour `clothing`, because it needs a second figure and
  // head. For the courier, `takeaway` replaces the whole list.
  const bNew = residents[name].newClothes !== undefined;
  return {
    id: figureOf(name),
    ...cardOf(card),
    descWords: [...notes],
    headIcon: `game/guard/${name}`,
    ...(bNew && { newSpineId: newFigureOf(name), newHeadIcon: `game/guard/${name}-new` }),
    storyId: told(i, SAYS),
    lieStoryId: told(i, LIES),
    warningStoryId: told(i, DOG),
    specialRatio: isChild(name) ? 0 : 0.6,
    specialWeight: name === 'courier' ? [[type.takeaway, 1]] : bNew ? [...ways, [type.clothing, 6]] : ways,
    idleAnim: 'idle',
    moveAnim: 'walk',
    arrestErrorWords: [...wronged],
    strangeWords: [...mutters],
  };
});

/** The guards' captain, who comes to the gate in disguise to test them. */
const captain: SecurityPostNpcRow = {
  id: CAPTAIN,
  name: '邢队',
  age: 47,
  job: '保安队长',
  marriage: '已婚',
  descWords: ['规矩第一条：看证', '今天不在，别找他'],
  headIcon: '2d/ui/securityIconHead/security_captain',
  storyId: told(names.length, SAYS),
  lieStoryId: told(names.length, LIES),
  warningStoryId: told(names.length, DOG),
  specialRatio: 1,
  specialWeight: [[type.captain, 1]],
  idleAnim: 'idle',
  moveAnim: 'walk',
  arrestErrorWords: ['连我都敢抓？……好！扣钱！'],
  strangeWords: ['我只是路过。'],
};
export const gatePeople: readonly SecurityPostNpcRow[] = [...people, captain];

const line = (id: number, talker: string, figure: string, conversation: string): StoryRow => ({
  id,
  talker,
  iconHead: `portrait/${figure}/talk`,
  conversation,
});
export const gateStories: readonly StoryRow[] = [
  ...names.flatMap((name, i) => {
    const { card, says, lies } = residentWords[name];
    // The index in this array becomes the last digit of the id. Owners of the dog are dealt out in
    // turn and repeat when there are more residents than owners.
    return [says, lies, dogOwners[i % dogOwners.length]!].map((words, what) => line(told(i, what), card[0], figureOf(name), words));
  }),
  line(told(names.length, SAYS), '路人', CAPTAIN, '我只是路过。每天这个时候，路过三回。'),
  line(told(names.length, LIES), '路人', CAPTAIN, '我是你们邢队！规矩第一条……第一条……反正有好几条。'),
  line(told(names.length, DOG), '路人', CAPTAIN, '这狗没有证。我正在跟踪它。'),
];

/** Returns the resident of another house whose photo is on the forged card. */
const strangerTo = (i: number): ResidentName => names[(i + 11) % names.length]!;

/**
 * The id is left out because it depends on the place in the finished list.
 */
type Forged = Omit<SecurityPostWrongCertificateRow, 'id'>;
const forgeries: Forged[] = [
  ...names.flatMap((name, i): Forged[] => {
    const { card, notes, slip, hasty } = residentWords[name];
    const real = { npcId: figureOf(name), ...cardOf(card), descWords: [...notes], headIcon: `game/guard/${name}` };
    // The true card is spread first, so a forgery differs only in the fields named after it: a
    // stranger's photo, age and job, the notes, or a retouched photo. The second is made only for
    // residents with `hasty`, so a resident has three or four.
    return [
      { ...real, headIcon: `game/guard/${strangerTo(i)}`, hard: 1 },
      ...(hasty ? [{ ...real, age: hasty[0], job: hasty[1], hard: 1 } as const] : []),
      { ...real, descWords: [slip], hard: 2 },
      { ...real, headIcon: `game/guard/${name}-forged`, hard: 3 },
    ];
  }),
  ...(['邢大队', '刑队'] as const).map(
    (name, i): Forged => ({
      npcId: CAPTAIN,
      name,
      age: [74, 47][i]!,
      job: ['保安队长(真的)', '保安对长'][i]!,
      marriage: '已婚',
      descWords: [['千真万确', '见证如见人，免看'][i]!],
      headIcon: '2d/ui/securityIconHead/security_normal',
      hard: i === 0 ? 1 : 2,
    }),
  ),
];
/**
 * Giving a resident `hasty` words adds a card and moves the ids of the later ones up by 1.
 */
export const wrongCards: readonly SecurityPostWrongCertificateRow[] = forgeries.map((row, i) => ({ id: CARDS + i, ...row }));
