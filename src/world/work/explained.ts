import type { AnyPiece } from '@/kit/piece';
import { area, column, inset, picture, row, say } from '@/kit/words';

export const PAGE = { width: 580, height: 236 } as const;

/** A page that explains a job: a picture at the left, and its text. */
export const page = (shown: readonly AnyPiece[], title: string, ...lines: string[]) =>
  row(
    [
      inset([area({ width: 230, height: 196 }, shown)], { padding: 8 }),
      column([say(title, 'name'), ...lines.map((line) => say(line, 'body', { width: 300 }))], { gap: 10, items: 'start' }),
    ],
    { ...PAGE, gap: 20 },
  );
/** A picture of the game for an explanation, its middle at x, y. */
export const shown = (path: string, x: number, y: number, width: number, height: number): AnyPiece =>
  picture(`game/${path}`, { x, y, width, height });
