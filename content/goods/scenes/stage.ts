import type { PerformBehaviorRow, PerformCommand, PerformScriptRow } from '@/game/performances/rows';

/** One person's action in a scene. The cues of a beat begin together. */
export type Cue = Omit<PerformBehaviorRow, 'id'>;
export type Beat = readonly Cue[];
export interface Scene extends Omit<PerformScriptRow, 'behaviors'> {
  /** Id after which the ids of the cues begin, if they can't follow the id of the scene itself. */
  first?: number;
  beats: readonly Beat[];
}

/** Condition for scenes that are played only in dry weather, because the people in them have no umbrellas. */
export const DRY = 'RAIN==0&&SNOW==0';

const cue = (npcTag: string, cmdName: PerformCommand, cmdContent: (string | number)[], duration = 0): Cue => ({
  npcTag,
  cmdName,
  cmdContent: cmdContent.map(String),
  duration,
});

/** Returns a line that stays long enough to be read. */
export const says = (who: string, text: string, seconds = text.length > 10 ? 3 : 2): Cue => cue(who, '播放气泡', [text, seconds], seconds);
export const goes = (who: string, to: string, speed = 150): Cue => cue(who, '移动位置', [to, 'walk', '', speed]);
export const runs = (who: string, to: string): Cue => cue(who, '移动位置', [to, 'run', '', 240]);
export const appears = (who: string, at: string): Cue => cue(who, '设置位置', [at]);
export const does = (who: string, animation: string, seconds = 0): Cue => cue(who, '播放动作', [animation], seconds);
export const doesOnce = (who: string, animation: string, seconds = 1): Cue => cue(who, '播放动作', [animation, 'FALSE'], seconds);
/** Sets the player's face, until the next one is set. */
export const looks = (emote: number): Cue => cue('role', '播放表情', [emote]);
export const leaves = (who: string): Cue => cue(who, '人物渐隐', [], 0.6);
export const lays = (who: string, item: number, at: string, number: number): Cue => cue(who, '生成物品', [at, item, 'TRUE', number]);
export const takes = (who: string, number: number): Cue => cue(who, '捡起物品', [number]);
export const flashes = (who: string, at: string): Cue => cue(who, '生成特效', [at, '131_shubiao_dianji', 1, 4], 0.6);

/** Keeps the last line for a moment longer, so that the player sees who says it. */
const lastWord = (one: Cue): Cue => (one.cmdName === '播放气泡' ? says(one.npcTag, one.cmdContent[0]!, one.duration + 1.5) : one);

/** Returns the rows of scenes. The ids of their cues count on from that of the scene. */
export const scripts = (scenes: readonly Scene[]): PerformScriptRow[] =>
  scenes.map(({ beats, first, ...row }) => {
    let id = first ?? row.id;
    return { ...row, behaviors: beats.map((beat) => beat.map(() => ++id)) };
  });
export const behaviors = (scenes: readonly Scene[]): PerformBehaviorRow[] =>
  scenes.flatMap(({ id, first = id, beats }) =>
    [...beats.slice(0, -1), beats.at(-1)!.map(lastWord)].flat().map((one, i) => ({ id: first + i + 1, ...one })),
  );
