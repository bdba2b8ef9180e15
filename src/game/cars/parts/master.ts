import type { Label } from '@/engine/label';
import { type Figure, figure } from '@/kit/figure';
import { type Piece, piece } from '@/kit/piece';
import { area, bubble, text } from '@/kit/words';

/** Where the panel of a workshop screen begins. */
const PANEL = 222;
/** 谢师傅 stands before his tools. */
const FEET = { x: 172, y: -240 } as const;

/** What he says reaches to the left, the longer the farther. */
const spoken: Piece<{ labelRepair: Label }> = piece(() => {
  const node = bubble('speech', [text('labelRepair', 'label')], { padding: { left: 16, right: 16, top: 8, bottom: 11 } }).build();
  const place = (): void => {
    node.setPosition(PANEL - node.width / 2, -6);
  };
  node.on('size-changed', place);
  place();
  return node;
});

export const master: Piece<{ figureRepair: Figure; labelRepair: Label }> = area({ width: 0, height: 0 }, [
  figure('figureRepair', 0.76, FEET),
  spoken,
]);
