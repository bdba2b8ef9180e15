import { afterEach, expect, it } from 'vitest';
import { engine, pixelsOn } from '../engine';
import { Label, type Overflow } from '../label';
import { Layout } from '../layout';
import { Node } from '../node';
import { RichText } from '../richText';

engine.start();
const turnTo = (width: number, height: number): number => {
  const pixels = pixelsOn(width, height);
  engine.resize(width / pixels, height / pixels, pixels);
  return pixels;
};
afterEach(() => void turnTo(1024, 576));

const write = (string: string, overflow: Overflow = 'none', width = 0): Label => {
  const node = engine.canvas.addChild(new Node()).setContentSize(width, 0);
  return node.addComponent(Label).set({ fontSize: 14, lineHeight: 20, overflow, string });
};

// In pixels of the page: a phone below its address bar, the same without it, the smallest computer, a larger one.
it.each([
  { page: [740, 304], small: 9.8, large: 11.6 },
  { page: [740, 360], small: 11, large: 13.8 },
  { page: [854, 480], small: 11.7, large: 18.3 },
  { page: [1280, 720], small: 17.5, large: 27.5 },
] as const)('on a page of $page notes are $small pixels high, and stories $large', ({ page: [width, height], small, large }) => {
  // It was written before the page got this size.
  const note = write('今天真冷');
  const rich = engine.canvas.addChild(new Node()).addComponent(RichText).set({ fontSize: 14, lineHeight: 20, string: '今天<b>真冷</b>' });
  const pixels = turnTo(width, height);
  // A page knows its size before the game begins.
  engine.start();
  const story = write('今天真冷').set({ fontSize: 22, lineHeight: 36 });
  expect([note, story].map(({ drawnSize }) => Math.round(10 * drawnSize * pixels) / 10)).toEqual([small, large]);
  expect(rich.runs.map(({ size }) => size)).toEqual([note.drawnSize, note.drawnSize]);
  expect(note.node.height).toBe(20);
  turnTo(1024, 576);
  expect([note.drawnSize, rich.runs[0]!.size]).toEqual([14, 14]);
});

it('lets letters grow as far as their lines have room, and gives up the last of it where a row has none', () => {
  turnTo(740, 360);
  // Both fill one line of these letters as they were made.
  const [full, short] = [write('今天真冷快回家', 'wrap', 98), write('今天', 'wrap', 98)];
  expect([full.lines.length, full.drawnSize < 14.5, Math.round(short.drawnSize)]).toEqual([1, true, 18]);
  const row = engine.canvas.addChild(new Node()).setContentSize(100, 20);
  const words = ['今天真', '很冷啊'].map((text) => row.addChild(write(text).node).getComponent(Label)!);
  Object.assign(row.addComponent(Layout), { hugWidth: false, hugHeight: false, spacingX: 4 }).follow();
  expect(words[1]!.node.x + words[1]!.node.width / 2).toBeLessThanOrEqual(51);
  expect(words.map(({ drawnSize }) => drawnSize < 16)).toEqual([true, true]);
});
