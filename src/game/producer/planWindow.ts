import type { Pieces } from '@/kit/piece';
import { windowDialog } from '@/kit/screens';
import { mainButton, row, text } from '@/kit/words';

/** Leaves the readings free that are above the panel and at its left. */
const place = { x: 130, y: -34 } as const;

/** A panel for choices and plans before a stage, with 江总 looking over its edge. It has the fields `keeper`, `labelBudget` and `buttonSure`. */
export const planWindow = <const P extends Pieces, const B extends Pieces = readonly []>(
  { title, says, width = 744, height }: { title: string; says: string; width?: number; height: number },
  children: P,
  beside?: B,
) => {
  const last = row(
    [text('labelBudget', 'number', { width: 230 }), ...((beside ?? []) as B), mainButton('buttonSure', '下一项', { width: 180, height: 56 })],
    {
      gap: 20,
      width: width - 40,
      spread: true,
    },
  );
  const look = {
    title,
    width,
    height,
    closable: false,
    keeper: { who: 'GameBoss', says, face: 'talk', at: 'office' },
    padding: { left: 18, right: 18, top: 36, bottom: 18 },
    gap: 12,
    ...place,
  } as const;
  return windowDialog(look, [...children, last]);
};
