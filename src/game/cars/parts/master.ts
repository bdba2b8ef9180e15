import type { Label } from '@/engine/label';
import { type Figure, figure } from '@/kit/figure';
import type { Piece } from '@/kit/piece';
import { area } from '@/kit/words';
import { spoken } from './spoken';

/** The mechanic 谢师傅 and his speech bubble. */
export const master: Piece<{ figureRepair: Figure; labelRepair: Label }> = area({ width: 0, height: 0 }, [
  figure('figureRepair', 0.76, { x: 172, y: -240 }),
  spoken('labelRepair', -6),
]);
