import { figure } from '@/kit/figure';
import { area, bubble } from '@/kit/words';

const PAPER = { width: 170, height: 230 } as const;

/** Returns a sheet with a person from head to foot, for dialogs that show how a check ended. `field`: name of the figure. */
export const fullLength = <const F extends string>(field: F) =>
  area(PAPER, [bubble('inset', [], { ...PAPER, x: 0, y: 0 }), figure(field, 0.74, { x: 0, y: -100 })]);
