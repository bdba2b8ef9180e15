import type { Node } from '@/engine/node';
import type { Place } from '@/kit/build';
import { type Figure, figure } from '@/kit/figure';
import type { Piece } from '@/kit/piece';
import { sign } from '@/kit/screens';
import { area, at, closeButton, group, pill, roundButton } from '@/kit/words';

export const WHOLE = { width: 1024, height: 576 } as const;

/** A person in the workshop. The words belong to `node…`, which is not scaled or mirrored like `figure…`. */
export const onlooker = <const N extends string>(
  name: N,
  scale: number,
  place: Place & { right?: boolean },
): Piece<{ [K in `node${N}`]: Node } & { [K in `figure${N}`]: Figure }> => {
  const { right = false, ...where } = place;
  const somebody = area({ width: 10, height: 10 }, [figure(`figure${name}`, scale, { x: 0, y: 0, right })]);
  return group(`node${name}`, somebody, where) as Piece<{ [K in `node${N}`]: Node } & { [K in `figure${N}`]: Figure }>;
};

/** The bar of a workshop: name, clock, earnings, instructions, and the button to leave. */
export const hallBar = (title: string) =>
  area(WHOLE, [
    sign(title, { width: 180, ...at(110, 37), anchor: 'LLT' }),
    group('nodeClock', pill('labelDate', 'alarm-clock', { width: 116 }), { ...at(274, 37), anchor: 'LLT' }),
    group('nodeMoney', pill('labelGold', 'coin', { width: 140, first: '0' }), { ...at(826, 37), anchor: 'LRT' }),
    roundButton('buttonExplain', 'red-question-mark', '', { size: 48, ...at(930, 37), anchor: 'LRT' }),
    closeButton('buttonClose', { ...at(985, 37), anchor: 'LRT' }),
  ]);
