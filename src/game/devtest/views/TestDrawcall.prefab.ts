/*
 * Lays out many small pictures, equal and differing texts and two places for figures, so that the
 * cost of drawing them can be compared.
 */
import { color } from '@/kit/style';
import { area, deco, flat, grid, icon, row, say, spot, text } from '@/kit/words';

const COUNT = 60;
const many = <T>(make: (index: number) => T): T[] => Array.from({ length: COUNT }, (_, index) => make(index));
/**
 * Used for odd places only, so the index is halved before the remainder is taken: 1 gives the
 * coin, 3 the bed, 5 the coin again. Even places get a knob.
 */
const small = ['coin', 'bed'] as const;

export default area({ width: 1024, height: 576 }, [
  flat(color.ink, { width: 1248, height: 576 }),
  spot('nodeMap', { x: 0, y: 0, width: 1024, height: 576 }),
  grid(
    many((index) => (index % 2 ? icon(small[(index >> 1) % small.length]!, 24) : deco('knob'))),
    { columns: 20, gap: 4, x: -256, y: 200 },
  ),
  grid(
    many(() => say('永兴', 'note', { color: color.white })),
    { columns: 10, gap: 6, x: -260, y: 40 },
  ),
  grid(
    many((index) => say(`第${index}天`, 'note', { color: color.white })),
    { columns: 10, gap: 6, x: 240, y: 40 },
  ),
  row([spot('sameSpines', { width: 480, height: 200 }), spot('differentSpines', { width: 480, height: 200 })], { x: 0, y: -190 }),
  text('labelTitle', 'title', { x: 256, y: 200, color: color.white }),
]);
