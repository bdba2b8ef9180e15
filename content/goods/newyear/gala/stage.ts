import type { Spot } from '@/game/newyear/gala/boards';
import type { Crowd, Year2024GalaBehaviorRow, Year2024GalaHudongOptionRow, Year2024GalaScriptRow } from '@/game/newyear/gala/rows';

/** The performers and their figures. All of them wait behind the stage every evening. */
export const company = {
  ye: 'NPCxiaoye',
  cong: 'Congcong',
  lei: 'NPCGongtou',
  head: 'GalaHead',
  tail: 'GalaTail',
  bai: 'NPCantiquerian',
  dove: 'dove',
  yuan: 'NPCBaozi',
  qiu: 'NPCGuokui',
  che: 'NPCSinger',
  hua: 'NPCBaomihua',
  lu: 'NPCFishMan',
  fang: 'Director',
  guang: 'NPCJiqirenXiaoGuang',
  shadow: 'Mystery',
  cat: 'catWhite',
} as const;
type Actor = keyof typeof company;
export const performerId = (who: Actor): number => Object.keys(company).indexOf(who) + 1;

/** A performer, with a motion if needed: `'lei/angry'`. */
type Acting = Actor | `${Actor}/${string}`;
type Gift = [itemId: number, amount: number];
/** Reaction of the audience during a cue. `calls`: a shout from the audience, at most 12 characters. */
interface Reaction {
  crowd?: Crowd;
  calls?: string;
}
type Cue = Omit<Year2024GalaBehaviorRow, 'id'> & { options?: readonly string[]; replies?: readonly (readonly [says: string, ...gifts: Gift[]])[] };
/** Cues that begin at the same time. */
export type Beat = readonly Cue[];

const cue = (who: Actor | null, cmdName: Cue['cmdName'], cmdContent: string[] = [], duration = 0): Cue => ({
  performerId: who ? performerId(who) : 0,
  cmdName,
  cmdContent,
  duration,
});
const split = (acting: Acting): [Actor, string | undefined] => acting.split('/') as [Actor, string | undefined];
const moves = (who: Actor, motion: string): Beat => [cue(who, '播放动作', [motion, 'TRUE'])];
/** Returns the whole seconds in which a line can be read. */
const reading = (words: string): number => Math.ceil(1.1 + words.length * 0.15);

export const rises: Beat[] = [[cue(null, '幕布收起', [], 1.5)]];
export const falls: Beat[] = [[{ ...cue(null, '幕布盖下', [], 1), crowd: 'clap' }]];
/** Returns a pause. It raises the open curtain once more, which can't be seen. */
export const pause = (seconds = 1, reaction: Reaction = {}): Beat[] => [[{ ...cue(null, '幕布收起', [], Math.max(0, seconds - 1)), ...reaction }]];

/** Returns a line of a performer, who afterwards stands as before. */
export function says(acting: Acting, words: string, reaction: Reaction = {}): Beat[] {
  const [who, motion] = split(acting);
  const line = [{ ...cue(who, '播放气泡', [words, String(reading(words))], reading(words) - 0.2), ...reaction }];
  return motion ? [moves(who, motion), line, moves(who, 'idle')] : [line];
}
/** Returns a motion that the performer repeats until the next cue. */
export const does = (who: Actor, motion: string, seconds = 0, reaction: Reaction = {}): Beat[] => [
  [{ ...cue(who, '播放动作', [motion, 'TRUE'], seconds), ...reaction }],
];
export const isAt = (who: Actor, spot: Spot, reaction: Reaction = {}): Beat[] => [[{ ...cue(who, '设置位置', [spot]), ...reaction }]];
/** Speed in design units a second. */
const PACE = { walk: 260, run: 480 } as const;
export const goes = (who: Actor, spot: Spot, gait: keyof typeof PACE = 'walk', then = 'idle'): Beat[] => [
  [cue(who, '移动位置', [spot, gait, then, String(PACE[gait])], 0.2)],
];
export const enters = (who: Actor, from: '左侧' | '右侧', to: Spot, gait: keyof typeof PACE = 'walk'): Beat[] => [
  ...isAt(who, from),
  ...goes(who, to, gait),
];
/** Returns the given parts, played at the same time. */
export const together = (...all: readonly Beat[][]): Beat[] =>
  Array.from({ length: Math.max(...all.map((beats) => beats.length)) }, (_, i) => all.flatMap((beats) => beats[i] ?? []));

/** Asks the player in the first row how the evening goes on. The replies follow with `answers`. */
export const asks = (options: readonly [string, string, string], seconds = 9): Beat[] => [
  [{ ...cue(null, '选项互动', ['', String(seconds)], 0.5), options, crowd: 'turn' }],
];
/** Returns a performer's reply to each of the player's answers, with the gifts that it brings. */
export const answers = (who: Actor, replies: readonly [Reply, Reply, Reply]): Beat[] => {
  const seconds = Math.max(...replies.map(([words]) => reading(words)));
  return [[{ ...cue(who, '选项回复', ['', '', String(seconds)], seconds - 0.2), replies }]];
};
type Reply = readonly [says: string, ...gifts: Gift[]];
/** The whole first row, the player too, beats the drum. */
export const drums = (seconds = 4): Beat[] => [[{ ...cue(null, '连续点击', [String(seconds)], seconds), crowd: 'clap' }]];

export interface Evening {
  title: string;
  props?: Year2024GalaScriptRow['props'];
  beats: readonly Beat[];
}

/** Returns the evenings as table rows. Equal cues share one row. */
export function written(evenings: readonly Evening[]) {
  const behaviors: Year2024GalaBehaviorRow[] = [];
  const options: Year2024GalaHudongOptionRow[] = [];
  const known = new Map<string, number>();
  const option = (optionTitle: string, rewards: Gift[] = []): number => {
    options.push({ id: options.length + 1, optionTitle, rewards });
    return options.length;
  };
  let asked = 0;
  const idOf = ({ options: titles, replies, ...row }: Cue): number => {
    const [, second = '', third = ''] = row.cmdContent;
    if (titles) row.cmdContent = [titles.map((title) => option(title)).join(','), second];
    if (replies) row.cmdContent = [String(asked), replies.map(([words, ...gifts]) => option(words, gifts)).join(','), third];
    const key = JSON.stringify(row);
    const id = known.get(key) ?? behaviors.push({ id: behaviors.length + 1, ...row });
    known.set(key, id);
    if (titles) asked = id;
    return id;
  };
  const scripts = evenings.map(
    ({ title, props, beats }, i): Year2024GalaScriptRow => ({
      id: i + 1,
      title,
      ...(props && { props }),
      behaviors: beats.map((beat) => beat.map(idOf)),
    }),
  );
  return { scripts, behaviors, options };
}
