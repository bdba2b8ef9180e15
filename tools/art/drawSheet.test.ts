/*
 * Tests `drawSheet` through its results: where it says a picture lies, and which pixels it puts
 * there. The first test looks at size and offset after empty space is cut off. The second rebuilds
 * a variant from its two pieces, as described by the unpacked manifest, and compares it with the
 * same picture drawn whole. Both pass no quality, so the sheets are lossless and pixels can be
 * compared exactly.
 */
import sharp from 'sharp';
import { expect, it } from 'vitest';
import { type Drawing, drawn } from '#art/picture';
import { packManifest, unpackManifest } from '@/engine/assetManifest';
import drawSheet from './drawSheet';

const box = (x: number, y: number, width: number, height: number): string =>
  `<rect x="${x}" y="${y}" width="${width}" height="${height}" fill="#f00"/>`;

// Only the visible part of a drawing is rendered, and has to stay at its place.
it.each<[string, Drawing, { at: number[]; offset?: number[] }]>([
  ['somewhere in its room', drawn(100, 100, box(30, 40, 10, 20)), { at: [20, 40], offset: [30, 40] }],
  ['in the room for its shadow', drawn(100, 100, box(-5, -10, 10, 20), [10, 20, 0, 0]), { at: [20, 40], offset: [5, 10] }],
  ['partly outside, far away too', drawn(100, 100, box(-900, 60, 920, 20)), { at: [40, 40], offset: [0, 60] }],
  ['all over its room', drawn(100, 100, box(0, 0, 100, 100)), { at: [200, 200] }],
  ['with borders to stretch', { ...drawn(100, 100, box(30, 40, 10, 20)), slice: [9, 9, 9, 9] }, { at: [200, 200] }],
])('a picture that is drawn %s keeps its place', async (_where, drawing, { at, offset }) => {
  const [sheet] = await drawSheet('test', { one: drawing }, 2, undefined, 0);
  const picture = sheet!.pictures.one!;
  // The place on the sheet is up to the packer, so only width and height are compared, in pixels:
  // a box of 10 by 20 at scale 2 gives 20 by 40. The offset is in design units, and undefined if
  // the picture fills its room.
  expect([picture.at.slice(2), picture.offset]).toEqual([at, offset]);
});

it('only the part in which a variant differs is drawn, and the page puts the picture together', async () => {
  const face = (mouth: string) => drawn(60, 80, `${box(10, 5, 40, 70)}<rect x="20" y="30" width="20" height="10" fill="${mouth}"/>`);
  // The room is the mouth with 4 units around it. `happy` is looked up in the same folder, as
  // `x/happy`.
  const sad: Drawing = { ...face('#00f'), variant: { of: 'happy', room: [16, 26, 28, 18] } };
  const [sheet] = await drawSheet('test', { 'x/happy': face('#0f0'), 'x/sad': sad }, 2, undefined, 0);
  const { name, width, height, image, pictures } = sheet!;
  const entries = Object.fromEntries(Object.entries(pictures).map(([path, entry]) => [path, { sheet: name, ...entry }]));
  const { pictures: known, sheets } = unpackManifest(
    packManifest({ files: {}, sheets: { [name]: { url: '', width, height, scale: 2 } }, pictures: entries }),
  );
  const [variant] = sheets[name]!.variants!;
  const cut = ([left, top, across, down]: readonly number[]) =>
    sharp(image).extract({ left: left!, top: top!, width: across!, height: down! }).png().toBuffer();
  // The offset is in pixels from the corner of the trimmed `happy`, not of its room: across, 16 ×
  // 2 − 10 × 2 = 12.
  const [left, top] = variant!.offset;
  const whole = await sharp(await cut(variant!.of))
    .composite([{ input: await cut(variant!.part), left, top }])
    .raw()
    .toBuffer();
  const [alone] = await drawSheet('test', { sad: face('#00f') }, 2, undefined, 0);
  expect(whole.equals(await sharp(alone!.image).ensureAlpha().raw().toBuffer())).toBe(true);
  expect(known['x/sad']).toEqual({ ...known['x/happy'], at: [...variant!.at, ...variant!.of.slice(2)] });
  // Here 56 × 36 = 2016 pixels are compared with a third of 80 × 140, about 3733.
  expect(variant!.part[2] * variant!.part[3]).toBeLessThan((variant!.of[2] * variant!.of[3]) / 3);
});
