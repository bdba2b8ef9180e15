/*
 * Checks how `barrageLines` divides words and icons between two lines, and how `GiftLayer`
 * replaces, ends and refuses gifts. The gift test puts a stub pool on the shared `game` object and
 * moves time by calling `update` by hand.
 */
import { expect, it, vi } from 'vitest';
import { Node } from '@/engine/node';
import { game } from '@/zvframework/game';
import { barrageLines, TITLE_COLOR } from './barrage';
import { GiftLayer } from './giftLayer';

const face = '<img src=icon/baozi>';
const [A, B] = ['一二三四五六七八九十百千', '万亿兆京垓秭穰沟'];
// The name has 4 characters, so a room of 275 leaves floor((275 - (16 * 4 + 13)) / 16) = 12
// places. `A` fills them all; 11 characters leave one for an icon.
it.each([
  { says: A + B, room: 275, lines: [A, `${B}${face}${face}`] },
  { says: A.slice(0, 11), room: 275, lines: [A.slice(0, 11) + face, face] },
  { says: A + B, room: undefined, lines: [`${A}${B}${face}${face}`, ''] },
  { says: '<b>&', room: undefined, lines: [`&lt;b>&amp;${face}${face}`, ''] },
])('breaks "$says" at width $room, and fills the lines with icons', ({ says, room, lines }) => {
  const words = { name: '熟客小萧', title: TITLE_COLOR.grey, says, faces: ['icon/baozi', 'icon/baozi'] };
  expect(barrageLines(room ? { ...words, room } : words)).toEqual(lines);
});

it('shows a gift once, and replaces it if another gift comes', () => {
  const put = vi.fn((node: Node) => node.removeFromParent());
  Object.assign(game, {
    mgrPool: { get: (_kind: string, id: string) => (id === 'gift_unknown' ? null : Object.assign(new Node(id), { seconds: 2 })), put },
  });
  const layer = new Node().addComponent(GiftLayer);
  const passing = () => layer.node.children.map(({ name }) => name);
  layer.play('gift_bun');
  layer.update(1.9);
  layer.play('gift_cake');
  // The second gift has its own 2 seconds: at 1.9 it still shows, and 0.2 later it's gone.
  layer.update(1.9);
  expect([passing(), put.mock.calls.length]).toEqual([['gift_cake'], 1]);
  layer.update(0.2);
  expect([passing(), put.mock.calls.length]).toEqual([[], 2]);
  layer.play('gift_unknown');
  expect(passing()).toEqual([]);
});
