import { cfg } from '@/cfg';
import { type All, type Piece, type Pieces, piece } from '@/kit/piece';
import { sign } from '@/kit/screens';
import { color, hex } from '@/kit/style';
import { area, at, closeButton, group, picture } from '@/kit/words';

/** Colour and size of the handwriting in letters. */
export const INK = { color: hex('#3a5aa8'), size: 21 } as const;
export const FADED = color.ink2;

/** Returns the text of a letter, indented by two characters as usual. */
export function bodyOf(contentId: number): string {
  const { descLong = '' } = cfg.get_postbox_send_content_db(contentId) ?? {};
  return descLong && `　　${descLong}`;
}

/** The title at the top left, and the close button. */
export const head = (title: string) =>
  [
    group('nodeTitle', sign(title, { width: 130 }), { ...at(85, 37), anchor: 'LLT' }),
    closeButton('buttonClose', { ...at(984, 38), anchor: 'LRT' }),
  ] as const;

/** Places on the paper, counted from its upper left corner. */
export const onSheet = (x: number, y: number) => ({ x: x - 238, y: 195 - y });

/** A sheet of paper, slightly turned on its envelope. */
export const sheet = <const P extends Pieces>(path: string, children: P): Piece<All<P>> =>
  piece(() => {
    const node = area({ width: 500, height: 410 }, [picture(path, { x: 0, y: 0 }), ...children]).build();
    node.angle = 1.6;
    return node;
  });
