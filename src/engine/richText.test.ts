import { expect, it } from 'vitest';
import { Node } from './node';
import { RichText } from './richText';

it('a rich text breaks lines across styles, and places letters of all sizes on one base line', () => {
  const node = new Node();
  const text = node
    .addComponent(RichText)
    .set({ fontSize: 20, lineHeight: 30, maxWidth: 80, string: '你有<color=#ff0000>三个<size=10>包子</size>，</color>吃' });
  expect(text.runs.map(({ text, x, y }) => [text, x, Math.round(y)])).toEqual([
    ['你有', 0, 15],
    ['三个', 40, 15],
    ['包子', 0, 49],
    ['，', 20, 45],
    ['吃', 40, 45],
  ]);
  expect([node.width, node.height]).toEqual([80, 60]);
  text.string = '';
  expect([node.width, node.height]).toEqual([0, 0]);
});
