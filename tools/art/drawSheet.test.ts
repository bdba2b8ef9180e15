import { expect, it } from 'vitest';
import { type Drawing, drawn } from '#art/picture';
import drawSheet from './drawSheet';

const box = (x: number, y: number, width: number, height: number): string =>
  `<rect x="${x}" y="${y}" width="${width}" height="${height}" fill="#f00"/>`;

// Only what is visible of a drawing is rendered; it has to stand where it stood.
it.each<[string, Drawing, { at: number[]; offset?: number[] }]>([
  ['somewhere in its room', drawn(100, 100, box(30, 40, 10, 20)), { at: [20, 40], offset: [30, 40] }],
  ['in the room for its shadow', drawn(100, 100, box(-5, -10, 10, 20), [10, 20, 0, 0]), { at: [20, 40], offset: [5, 10] }],
  ['partly outside, far away too', drawn(100, 100, box(-900, 60, 920, 20)), { at: [40, 40], offset: [0, 60] }],
  ['all over its room', drawn(100, 100, box(0, 0, 100, 100)), { at: [200, 200] }],
  ['with borders to stretch', { ...drawn(100, 100, box(30, 40, 10, 20)), slice: [9, 9, 9, 9] }, { at: [200, 200] }],
])('keeps the place of what is drawn %s', async (_where, drawing, { at, offset }) => {
  const [sheet] = await drawSheet('test', { one: drawing }, 2, undefined, 0);
  const picture = sheet!.pictures.one!;
  expect([picture.at.slice(2), picture.offset]).toEqual([at, offset]);
});
