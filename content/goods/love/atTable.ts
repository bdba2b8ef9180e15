import type { TableLine } from '@/game/love/rows';

/** Long enough to be read. */
const readingTime = (words: string): number => Math.round(10 * Math.max(1.5, 0.9 + 0.1 * [...words].length)) / 10;

/**
 * What is said at a table, one after the other: `我：…`, `妈：…` and `爸：…`, else the player's partner; `/happy …` with that gesture.
 * `speakers` are their numbers, hers is the one without a name. With `bMenu` the last line opens the card.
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
      // The card opens at once and would keep her from making a face.
      ...(bLast && bMenu ? { effect: ['MENU'], effectParam: [[]] } : { effect: ['PLAY_ANIM'], effectParam: [[motion]] }),
      ...(!bLast && { nextIds: [id + i + 1] }),
    };
  });
