import type { TableLine } from '@/game/love/rows';

/** Returns the seconds that a line needs to be read. */
const readingTime = (words: string): number => Math.round(10 * Math.max(1.5, 0.9 + 0.1 * [...words].length)) / 10;

/**
 * Returns the lines of a talk at a table. `我：…`, `妈：…` and `爸：…` name the speaker, all other lines are the heroine's; `/happy …` adds a gesture.
 * `speakers`: number of each speaker, with '' for the heroine. `bMenu`: the menu opens after the last line.
 */
export const atTable = (id: number, lines: readonly string[], speakers: Readonly<Record<string, number>>, bMenu: boolean): TableLine[] =>
  lines.map((line, i) => {
    const [, speaker = '', gesture, dialogue = ''] = /^(?:([我妈爸])：)?(?:\/([a-z]+) )?(.*)$/.exec(line) ?? [];
    const bLast = i === lines.length - 1;
    const motion = gesture ? `sit_${gesture}` : speaker === '我' ? 'sit_idle' : 'sit';
    return {
      id: id + i,
      player: speakers[speaker]!,
      dialogue,
      nextDelay: readingTime(dialogue),
      // No gesture here, because the menu opens at once and would hide it.
      ...(bLast && bMenu ? { effect: ['MENU'], effectParam: [[]] } : { effect: ['PLAY_ANIM'], effectParam: [[motion]] }),
      ...(!bLast && { nextIds: [id + i + 1] }),
    };
  });
