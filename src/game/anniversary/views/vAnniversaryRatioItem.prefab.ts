import { area, bubble, group, image, text } from '@/kit/words';

const half = <const N extends 1 | 2>(n: N, x: number) =>
  group(
    `node${n}`,
    area({ width: 336, height: 40 }, [
      bubble('insetLight', [], { width: 336, height: 40, x: 0, y: 0 }),
      image(`icon${n}`, 30, { x: -146, y: 0 }),
      text(`name${n}`, 'label', { width: 190, textAlign: 'left', overflow: 'shrink', x: -28, y: 0 }),
      text(`ratio${n}`, 'number', { width: 80, textAlign: 'right', x: 120, y: 0 }),
    ]),
    { x, y: 0 },
  );

export default area({ width: 680, height: 40 }, [half(1, -172), half(2, 172)]);
