import type { StoryRow } from '@/game/story/rows';
import { story, type Turn } from './talk';

/** A short story: a line begins with its speaker, as in 爸：……, or is narrated; the last word comes with a smile. */
export type Telling = readonly string[];
/** One that is only true at times. */
interface Timed {
  when: string;
  lines: Telling;
}
export const when = (condition: string, ...lines: string[]): Timed => ({ when: condition, lines });
const linesOf = (told: Telling | Timed): Telling => ('lines' in told ? told.lines : told);

const speakers = {
  我: 'role',
  爸: 'father',
  妈: 'mother',
  禾: 'sister',
  满: 'brother',
  暖: 'nuan',
  七: 'laoqi',
  花: 'hua',
  宋: 'song',
  麦: 'maimaiti',
  陆: 'lu',
  汤: 'tang',
  托: 'tony',
  唐: 'tangdie',
  袁: 'yuan',
  邱: 'qiu',
  苏: 'su',
  佟: 'tong',
} as const;
const isSign = (sign: string): sign is keyof typeof speakers => Object.hasOwn(speakers, sign);

const turnsOf = (lines: Telling): Turn[] =>
  lines.map((line, i): Turn => {
    const [, sign = '', says = ''] = /^(.)：(.+)$/.exec(line) ?? [];
    return isSign(sign) ? [`${speakers[sign]}${i === lines.length - 1 ? '/smile' : ''}`, says] : [null, line];
  });

/** By the name of each round. */
export type Rounds<N extends string = string> = Readonly<Record<N, readonly (Telling | Timed)[]>>;

/** How many stories a round has room for, and how many lines each of them. */
const MOST = 25;
const LINES = 4;

/** Rounds of such stories, numbered from `first` on; a new one comes last, for saves remember the numbers. `tell` is what an offer does: one each time that fits, and none again before all the rest. */
export function rounds<N extends string>(first: number, all: Rounds<N>) {
  const names = Object.keys(all) as N[];
  const idOf = (name: N, i: number): number => first + (names.indexOf(name) * MOST + i) * LINES;
  const stories: StoryRow[] = names.flatMap((name) => all[name].flatMap((told, i) => story(idOf(name, i), turnsOf(linesOf(told)))));
  const tell = (name: N) => {
    const fits = Object.fromEntries(all[name].flatMap((told, i) => ('when' in told ? [[idOf(name, i), told.when]] : [])));
    return { do: 'story', id: idOf(name, 0), turns: all[name].slice(1).map((_, i) => idOf(name, i + 1)), fits } as const;
  };
  return { stories, tell, idOf };
}
