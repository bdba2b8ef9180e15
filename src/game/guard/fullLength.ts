import { figure } from '@/kit/figure';
import { area, bubble } from '@/kit/words';

const PAPER = { width: 170, height: 230 } as const;

/** Somebody from head to foot, in a window that tells what he has done. */
export const fullLength = <const F extends string>(field: F) =>
  area(PAPER, [bubble('inset', [], { ...PAPER, x: 0, y: 0 }), figure(field, 0.74, { x: 0, y: -100 })]);
