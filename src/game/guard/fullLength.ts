import { figure } from '@/kit/figure';
import { area, bubble } from '@/kit/words';

const PAPER = { width: 170, height: 230 } as const;

/** A figure from head to foot, for the window with a shift's result. */
export const fullLength = <const F extends string>(field: F) =>
  area(PAPER, [bubble('inset', [], { ...PAPER, x: 0, y: 0 }), figure(field, 0.74, { x: 0, y: -100 })]);
