import { bubble, group, icon, roundButton, text } from '@/kit/words';

const CORNER = { x: 478, y: -172, anchor: 'LRB' } as const;

/** Builds a button for hints, with the number of free ones, or with a sign if the next one costs a video. */
export const hints = <const N extends string>(field: N, which: string, says: string) =>
  [
    roundButton(field, which, says, { size: 104, x: 436, y: -212, anchor: 'LRB' }),
    group(
      'nodeBirdCount',
      bubble('badge', [text('labelBirdCount', 'number', { color: 0xffffff, first: '2' })], { width: 32, height: 32, padding: 0 }),
      CORNER,
    ),
    group('nodeAdTag', icon('video', 34), { ...CORNER, hidden: true }),
  ] as const;
