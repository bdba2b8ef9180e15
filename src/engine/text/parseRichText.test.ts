import { expect, it } from 'vitest';
import { escapeRichText, parseRichText } from './parseRichText';

/** Each piece of text, followed by what differs from the plain style. */
const read = (source: string) =>
  parseRichText(source).map(({ text, color, size, bold, outline, picture }) =>
    [text, color !== null && `#${color.toString(16)}`, size, bold && 'b', outline && `${outline.color}/${outline.width}`, picture]
      .filter(Boolean)
      .join(' '),
  );

it.each([
  ['每<color=#1D90AD>10</c>个', ['每', '10 #1d90ad', '个']],
  ['完成 “<color = #0A3644>送信</color>” 可领取', ['完成 “', '送信 #a3644', '” 可领取']],
  ['<color=#305e37 >灯谜 < /color>', ['灯谜  #305e37']],
  ['<color=#57f892a>+5%</color>', ['+5% #57f892']],
  ['<outline color=#000000 width=2>已有<color=#5fb2e2>3</color>人</outline>!', ['已有 0/2', '3 #5fb2e2 0/2', '人 0/2', '!']],
  ['<b>大<size=30>更大</size></b>小', ['大 b', '更大 30 b', '小']],
  ["好<img src='icon/coin'/><img src=icon/gift>", ['好', '\ufffc icon/coin', '\ufffc icon/gift']],
  ['一<br/>二', ['一', '\n', '二']],
  ['<color=red>红</color></color>字', ['红', '字']],
  ['3 < 5，<font>和<constructor></b>', ['3 < 5，<font>和<constructor>']],
])('reads %s', (source, pieces) => {
  expect(read(source)).toEqual(pieces);
});

it('an escaped text is shown exactly as a player wrote it', () => {
  const written = '<color=#ff0000>我&lt;</c><img src=x>';
  expect(read(`${escapeRichText(written)}<b>!</b>`)).toEqual([written, '! b']);
});
