/*
 * Builds the passengers of the subway check and the lines that they speak. Both tables run over
 * the same `names`, and a passenger's index there fixes the story ids, so the ids in a row meet
 * the right texts. Moving a name shifts the ids of those behind it and the shared lines that they
 * get.
 */
import { type PASSENGER_FACES, type PassengerName, passengerFigure, passengers } from '#art/people/passengers';
import type { SubwayCheckNpcRow } from '@/game/guard/subwayRows';
import type { StoryRow } from '@/game/story/rows';
import { escaped, found, impatient, passengerWords, petOwners, riders, rounders } from './passengers';

const STORIES = 321_004_000;
type Face = (typeof PASSENGER_FACES)[number];

const names = Object.keys(passengerWords) as PassengerName[];
/** Whether the passenger is a child, who is never a thief. */
const isChild = (name: PassengerName): boolean => (passengers[name].look.size ?? 1) < 0.8;
/** Returns one line of a list that all passengers share. */
const one = <T>(list: readonly T[], i: number): T => list[i % list.length]!;

/** Returns all lines of a passenger, in the order of the ids in `passengerRows`. */
const tellings = (name: PassengerName, i: number): [words: string, face: Face][] => {
  const { says, pockets, bag, rattles, slips } = passengerWords[name];
  // Banned passengers look shy when they speak about themselves and their bag, which is a hint for
  // the player. Others keep a plain face.
  const nervous: Face = passengers[name].bBanned ? 'shy' : 'talk';
  // The position in this array is the `what` of `told`: `pockets` is 1, `slips` is 5. A line put
  // in the middle would move later texts away from the ids in `passengerRows`.
  return [
    [says, nervous],
    [pockets, 'talk'],
    [bag, nervous],
    [one(impatient, i), 'angry'],
    [rattles, 'talk'],
    [slips, 'shy'],
    ...[rounders, petOwners, riders].flatMap((pairs): [string, Face][] => {
      // Each pair takes two places, so the three lists fill positions 6 to 11.
      const [stopped, then] = one(pairs, i);
      return [
        [stopped, 'shy'],
        [then, 'talk'],
      ];
    }),
  ];
};
/**
 * Reserves 20 ids for each passenger, of which 12 are used. The bag line of passenger 2 gets
 * 321_004_000 + 40 + 2 = 321_004_042.
 */
const told = (i: number, what: number): number => STORIES + 20 * i + what;

export const passengerRows: readonly SubwayCheckNpcRow[] = names.map((name, i) => {
  const words = passengerWords[name];
  return {
    id: passengerFigure(name),
    name: words.name,
    warningRatio: 0.35,
    badGuyRatio: isChild(name) ? 0 : 0.55,
    withBagRatio: 0.8,
    bag: `game/subway/${name}`,
    bBanned: passengers[name].bBanned ?? false,
    normalWardRatio: 0.4,
    normalWards: [words.hums],
    throwRatio: 0.2,
    moveAnim: 'walk',
    idleAnim: 'skate',
    storyId: told(i, 0),
    normalStoryId: told(i, 1),
    bagStoryId: told(i, 2),
    impatientStoryId: told(i, 3),
    warnNormalStoryId: told(i, 4),
    warnAbnormalStoryId: told(i, 5),
    badGuyWord: one(found, i),
    checkOverWords: [words.over],
    fineDesc: one(escaped, i).replaceAll('%n', words.name),
    ignoreStoryId1: told(i, 6),
    ignoreStoryId2: told(i, 7),
    petManStoryId1: told(i, 8),
    petManStoryId2: told(i, 9),
    skaterStoryId1: told(i, 10),
    skaterStoryId2: told(i, 11),
  };
});

export const passengerStories: readonly StoryRow[] = names.flatMap((name, i) =>
  tellings(name, i).map(([conversation, face], what) => ({
    id: told(i, what),
    talker: passengerWords[name].name,
    iconHead: `portrait/${passengerFigure(name)}/${face}`,
    conversation,
  })),
);
