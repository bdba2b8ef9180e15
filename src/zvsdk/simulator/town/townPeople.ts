import { chessBoards } from '#content/town/chessBoards';
import { forecast } from '#content/town/forecast';
import { nameOf, people } from '#content/town/people';
import { robotBag } from '#content/town/robotBags';
import { feastTime, feastWindow, isFeast } from '@/zvframework/feasts';
import { ZVBase64 } from '../../ZVBase64';
import { dayOf, drawn } from './drawn';
import type { RankEntry } from './RankBoard';

const name64 = (i: number): string => ZVBase64.encode(nameOf(i));
const uidOf = (i: number): string => people[i]?.uid ?? `town_${i + 1}`;

/** The season's challenge: what people own after a week. Most of it belongs to the few at the top, and it grows during the month. */
function challengers(): RankEntry[] {
  const date = new Date(feastTime());
  const grown = 0.35 + 0.65 * Math.min(1, date.getDate() / 28);
  const month = date.getFullYear() * 12 + date.getMonth();
  return Array.from({ length: 300 }, (_, i) => {
    const assets = Math.round((120 + 4200 * Math.exp(-i / 60)) * grown * (0.85 + 0.3 * drawn(uidOf(i), month)));
    // "1", then nine digits for the money, and six for how early it was reached.
    return { uid: uidOf(i), score: `1${String(assets).padStart(9, '0')}500000`, base64Name: name64(i) };
  });
}

/** Votes for all candidates since their votes were opened. The number of the turn comes first, so that turns are kept apart. */
const voted = (): RankEntry[] =>
  forecast.flatMap(({ turn, from, until, candidates }) => {
    const opened = new Date(...from).getTime();
    if (opened > feastTime()) return [];
    const part = Math.max(0, Math.min(1, (feastTime() - opened) / (new Date(...until).getTime() - opened)));
    return candidates.map((uid) => {
      const votes = Math.round(40_000 * part * (0.2 + 0.8 * drawn('vote', uid)));
      return { uid: String(uid), score: String(turn * 100_000_000 + votes) };
    });
  });

/** How much of the New Year is over: 0 until the street opens, 1 from its end until the next one. */
const newYearPart = (): number => {
  const [start, end] = feastWindow('newYear');
  const [first] = feastWindow('newYear', 0);
  return isFeast('newYear') ? (feastTime() - start) / (end - start) : Number(feastTime() > first);
};
/** `FOR_THE_HAT`: contribution from which on people wear the `LION_HAT` that they got for it. */
const [FOR_THE_HAT, LION_HAT] = [5000, 10_000_250];
const celebrating = (): RankEntry[] => {
  const part = newYearPart();
  if (part === 0) return [];
  return people.slice(0, 24).map(({ uid, pace, look: { headwear, cloth, hair, dye, emote } }, i) => {
    const total = Math.round(12_000 * part * pace);
    return {
      uid,
      score: String(total),
      base64Name: name64(i),
      clothStr: [total >= FOR_THE_HAT ? LION_HAT : headwear, cloth, hair, dye, emote].join('_'),
    };
  });
};
/** What everybody has given together. It is complete on the seventh day. */
const together = (): RankEntry[] => [{ uid: 'all', score: String(Math.round(3_668_000_000 * newYearPart())) }];

/** Scores fall with the time of moving in, so a letterbox keeps its number for ever. */
const FIRST_MOVED_IN = Date.UTC(2023, 0, 2);
const letterboxes = (): RankEntry[] =>
  Array.from({ length: 100 + people.length }, (_, i) => ({
    uid: i < 100 ? `office_${i + 1}` : people[i - 100]!.uid,
    score: String(9_999_999_999_999 - FIRST_MOVED_IN - i * 3_600_000),
  }));

/** Robot fighters: two for each level. */
const fighters = (): RankEntry[] =>
  Array.from({ length: 60 }, (_, i) => {
    const level = 1 + Math.floor(i / 2);
    const robot = {
      hfRobotId: String(people[i]?.robot ?? 1 + (i % 5)),
      hfRobotLevel: String(1 + Math.floor(level / 3)),
      hfProps: JSON.stringify(robotBag(i, level)),
    };
    return { uid: uidOf(i), score: String(level), base64Name: name64(i), ...robot };
  });

/** Factor for the real score, which leaves room below it for the number of plays. */
const SCORE_FACTOR = 1_000_000;
const puzzles = (): RankEntry[] =>
  chessBoards.map((map, i) => {
    const person = people[i % people.length]!;
    const played = Math.min(900, Math.floor((dayOf(feastTime()) - 19_000) * person.pace * drawn('played', i) * 0.5));
    const likes = Math.floor(played * 0.3 * drawn('liked', i));
    return {
      uid: `${person.uid}_${i + 1}_1`,
      score: String((1000 + likes) * SCORE_FACTOR + played),
      startScore: String(1000 * SCORE_FACTOR),
      map: JSON.stringify(map),
      roleUid: `${person.uid}_1`,
    };
  });

/** Influence in one period of the contest. Busy people have more. */
const influential = (rankId: string): RankEntry[] =>
  Array.from({ length: 50 }, (_, i) => ({ uid: uidOf(i), score: String(Math.round(60 + 2400 * (people[i]?.pace ?? 0.3) ** 2 * drawn(rankId, i))) }));

/** By board: the entries of people of the town. */
export const townPeople: Record<string, () => RankEntry[]> = {
  1: challengers,
  2: voted,
  3: celebrating,
  4: together,
  5: letterboxes,
  10: fighters,
  12: puzzles,
};
/** The same, with the boards of the influence contest, which are named after their period. */
export const peopleOf = (rankId: string): (() => RankEntry[]) | undefined =>
  Object.hasOwn(townPeople, rankId) ? townPeople[rankId] : rankId.startsWith('influence') ? () => influential(rankId) : undefined;
