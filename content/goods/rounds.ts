import type { StoryRow } from '@/game/story/rows';
import { story, type Turn } from './talk';

/** A short scene. A line begins with its speaker, as in 爸：……, or is narration. The last speaker smiles. */
export type Telling = readonly string[];
/** A scene that needs a condition. */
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

/** Scenes by the name of their series. */
export type Rounds<N extends string = string> = Readonly<Record<N, readonly (Telling | Timed)[]>>;

/** Most scenes in a series, and most lines in a scene. */
const MAX_SCENES = 25;
const MAX_LINES = 4;

/**
 * Returns series of short scenes. Ids count up from `first`; new scenes go to the end of their series, because saves remember the ids.
 * `tell`: the effect for an option. It plays a scene that fits, and repeats none before all others have come.
 */
export function rounds<N extends string>(first: number, all: Rounds<N>) {
  const names = Object.keys(all) as N[];
  const idOf = (name: N, i: number): number => first + (names.indexOf(name) * MAX_SCENES + i) * MAX_LINES;
  const stories: StoryRow[] = names.flatMap((name) => all[name].flatMap((told, i) => story(idOf(name, i), turnsOf(linesOf(told)))));
  const tell = (name: N) => {
    const fits = Object.fromEntries(all[name].flatMap((told, i) => ('when' in told ? [[idOf(name, i), told.when]] : [])));
    return { do: 'story', id: idOf(name, 0), turns: all[name].slice(1).map((_, i) => idOf(name, i + 1)), fits } as const;
  };
  return { stories, tell, idOf };
}
