import { expect, it } from 'vitest';
import { Label, type Overflow } from './label';
import { Layout } from './layout';
import { Node } from './node';

it.each<{ overflow: Overflow; text: string; lines: string[]; size: [number, number]; drawn?: number }>([
  { overflow: 'none', text: '今天真冷', lines: ['今天真冷'], size: [80, 30] },
  { overflow: 'shrink', text: '今天真冷', lines: ['今天真冷'], size: [60, 60], drawn: 15 },
  { overflow: 'shrink', text: '冷', lines: ['冷'], size: [60, 60], drawn: 20 },
  { overflow: 'wrap', text: '今天真冷，快回家', lines: ['今天真', '冷，', '快回家'], size: [60, 90] },
  { overflow: 'clamp', text: '今天真的很冷很冷', lines: ['今天', '真的…'], size: [60, 60] },
])('$overflow: $text', ({ overflow, text, lines, size, drawn = 20 }) => {
  const node = new Node().setContentSize(60, 60);
  const label = node.addComponent(Label).set({ fontSize: 20, lineHeight: 30, overflow, string: text });
  expect({ lines: label.lines, size: [node.width, node.height], drawn: label.drawnSize }).toEqual({ lines, size, drawn });
});

it('a label breaks its lines anew when its column makes it wider', () => {
  const column = new Node().setContentSize(100, 10);
  const text = column.addChild(new Node().setContentSize(40, 0));
  const label = text.addComponent(Label).set({ fontSize: 20, lineHeight: 30, overflow: 'wrap', string: '今天' });
  Object.assign(column.addComponent(Layout), { type: 'column', align: 'stretch', hugWidth: false }).follow();
  label.string = '今天真冷快回家';
  expect({ lines: label.lines, textHeight: text.height, columnHeight: column.height }).toEqual({
    lines: ['今天真冷', '快回家'],
    textHeight: 60,
    columnHeight: 60,
  });
});
