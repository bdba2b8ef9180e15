/**
 * Items that the neighbours' robots carry into the ring. Each neighbour has one of the lists below, with the best item first, and brings one more
 * item every five ranks.
 */
const [A, B] = [133_002_000, 10_001_500];
const [PAN, PLUNGER, FISH, UMBRELLA, BROOM, BREAD] = [A + 1, A + 2, A + 3, A + 4, A + 5, A + 6];
const [PAPER, BANANA, BALLOON, CLOCK, MELON, FOAM, RACKET] = [A + 11, A + 12, A + 13, A + 14, A + 15, A + 16, A + 17];
const [DISCO, PHONE, TEA, MAGNET, GUESS, OIL, SONG, DRUM] = [A + 21, A + 22, A + 23, A + 24, A + 25, A + 26, A + 27, A + 28];
const [NAGGING, PUNCH, LID, FRIENDS, BED, SLIPPERS, DRAWERS] = [B + 9, B + 11, B + 14, B + 15, B + 16, B + 17, B + 19];
const [DARK, BOTTLE] = [10_001_606, 10_001_608];

const habits: readonly (readonly number[])[] = [
  // cooks
  [PAN, BREAD, FISH, TEA, LID, BOTTLE, MELON],
  // cleans
  [BROOM, PAPER, PLUNGER, OIL, FOAM, BALLOON, MAGNET],
  // is loud
  [CLOCK, SONG, DRUM, DISCO, PHONE, GUESS, TEA],
  // likes to rest
  [PAPER, LID, BED, TEA, PHONE, NAGGING, CLOCK],
  // has children
  [BALLOON, GUESS, BANANA, RACKET, BOTTLE, SLIPPERS, MELON],
  // is careful
  [UMBRELLA, OIL, LID, FOAM, TEA, PAPER, FRIENDS],
  // gives advice
  [NAGGING, PHONE, TEA, PAPER, SONG, UMBRELLA, FRIENDS],
  // takes risks
  [GUESS, BOTTLE, PUNCH, DARK, BANANA, RACKET, DRAWERS],
  // keeps everything
  [FISH, PAPER, MAGNET, CLOCK, DRAWERS, PLUNGER, BREAD],
  // eats on the way
  [BANANA, TEA, BREAD, MELON, FISH, BOTTLE, PAN],
  // does sports
  [RACKET, DRUM, OIL, SLIPPERS, BROOM, GUESS, CLOCK],
  // repairs things
  [DARK, PLUNGER, FOAM, CLOCK, MAGNET, GUESS, UMBRELLA],
];

/** Returns what a neighbour's robot carries at this rank. The next neighbour in `people.ts` has another list. */
export const robotBag = (neighbour: number, rank: number): { propId: number; level: number }[] =>
  habits[neighbour % habits.length]!.slice(0, 1 + Math.floor(rank / 5)).map((propId, i) => ({
    propId,
    level: Math.max(1, Math.floor(rank / 8) + (i === 0 ? 1 : 0)),
  }));
