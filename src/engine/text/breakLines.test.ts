/*
 * Checks where lines end, both when each is filled before the next and when centred text is broken
 * evenly. Nearly all cases go through `breakLines`, which measures the characters; one hands
 * `breakFully` widths of 10 instead. The names given to `keepWhole` stay set in the module for the
 * tests that follow.
 */
import { expect, it } from 'vitest';
import { breakFully, breakLines, keepWhole } from './breakLines';

const font = { face: 'text', size: 10, weight: 600 } as const;

// A filled line runs past an early pause: 走吧， takes 30 of 100, less than the share of 0.7 that is
// enough. A run wider than the line is cut, but a closing mark takes the sign before it along, as
// in 1，收到.
it.each([
  { text: '今天真冷，快回家。', width: 40, lines: ['今天真', '冷，', '快回家。'] },
  { text: '他说：“走吧！”', width: 40, lines: ['他说：', '“走吧！”'] },
  { text: '一共12,680元整', width: 50, lines: ['一共', '12,680元', '整'] },
  { text: '第一行\n\n第三行', width: 100, lines: ['第一行', '', '第三行'] },
  { text: 'Tollmarktownship', width: 40, lines: expect.arrayContaining(['Tollmar']) },
  { text: '20260101，收到', width: 50, lines: ['2026010', '1，收到'] },
  { text: '饱腹−28', width: 32, lines: ['饱腹', '−28'] },
  { text: '饱腹−9到−5', width: 50, lines: ['饱腹', '−9到−5'] },
  { text: '干满十个钟头', width: 32, lines: ['干满', '十个', '钟头'] },
  { text: '借出四十一把，回来十九把', width: 80, lines: ['借出四十一把，', '回来十九把'] },
  { text: '拆到第十盒', width: 45, lines: ['拆到', '第十盒'] },
  { text: '工钱20到账', width: 42, lines: ['工钱20', '到账'] },
  { text: '清洁街道，每小时', width: 60, lines: ['清洁街道，', '每小时'] },
  { text: '明天攒168块，含床钱18块', width: 72, lines: ['明天攒168块，', '含床钱18块'] },
  { text: '睡长椅又冷又硬，不收钱，有人招过贼', width: 100, lines: ['睡长椅又冷又硬，', '不收钱，有人招过贼'] },
  { text: '添一口锅（贡献20）', width: 80, lines: ['添一口锅', '（贡献20）'] },
  { text: '走吧，今天的砖比昨天还要重一些', width: 100, lines: ['走吧，今天的砖比昨天', '还要重一些'] },
  { text: '还老乡：今天够了，还能花20块', width: 70, lines: ['还老乡：今天', '够了，', '还能花20块'] },
  {
    text: '信封里的钱先买饭，别省。省下来的饭，最后都变成药。',
    width: 78,
    lines: ['信封里的钱先买', '饭，别省。', '省下来的饭，', '最后都变成药。'],
  },
  { text: '两题都中，九折券一张。我签字，手会抖。', width: 85, lines: ['两题都中，九折券', '一张。我签字，', '手会抖。'] },
  { text: '多多了解大家的事', width: 20, lines: ['多多', '了解', '大家', '的事'] },
  { text: '好，走。', width: 12, lines: ['好，', '走。'] },
  { text: '，，，，', width: 20, lines: ['，，', '，，'] },
])('breaks “$text” at $width', ({ text, width, lines }) => {
  expect(breakLines(text, width, font)).toEqual(lines);
});

it.each([false, true])('a line break cuts no name, and no number from its unit (evenly: %s)', (evenly) => {
  keepWhole(['花爷', '唐老爹', '心态']);
  for (let width = 60; width < 200; width += 10) {
    const lines = breakLines('见了鲁伯、花爷和唐老爹，心态+5。花了162块，口袋里有3,927块。', width, font, evenly).join('\n');
    // With the `s` flag the dots also match line breaks, but the written-out parts don't, so a
    // break inside one of them fails.
    expect(lines).toMatch(/花爷.*唐老爹.*心态\+5.*花了162块.*3,927块/s);
  }
});

it('the last line is no single character, and under centred text no single word', () => {
  const text = '时间不早了，该休息了，不然明天哪有力气打工？';
  expect(breakLines(text, 210, font)).toEqual(['时间不早了，该休息了，', '不然明天哪有力气打工？']);
  // The pause after 4 characters lies in the first half of the line above, so just its last word
  // moves down.
  expect(breakLines('不早了，该休息了不然明天哪有力气打工？', 170, font)).toEqual(['不早了，该休息了不然明天哪有', '力气打工？']);
  const lines = ['时间不早了，该休息了，', '不然明天哪有力气打工？'];
  expect(breakLines(text, 210, font, true)).toEqual(lines);
  const sum = '今天挣了120块，花了18块，剩下102块。';
  // Each paragraph is balanced by itself, so the added one can't shift the first.
  expect(breakLines(`${text}\n${sum}`, 210, font, true), 'whatever else there is to read').toEqual([...lines, sum]);
});

it('centred text keeps words whole, unless that takes another line', () => {
  expect(breakLines('那天晚上他们都来了', 50, font, true)).toEqual(['那天晚上', '他们都来了']);
  // Whole words would need four lines of two characters, one more than the three of the loose
  // break.
  expect(breakLines('爸爸妈妈爸爸妈妈', 30, font, true)).toEqual(['爸爸妈', '妈爸爸', '妈妈']);
});

it('the last line is no pair of characters either, and an empty line stays', () => {
  const text = '我打的是苍蝇，苍蝇我没算你钱。';
  const lines = (width: number, words = text) =>
    breakFully(
      [...words],
      [...words].map(() => 10),
      width,
    ).map(([from, to]) => [...words].slice(from, to).join(''));
  // Twelve characters fit, which leaves 你钱。 below. The pause after 7 lies past the middle, at 6,
  // so all that follows it moves down.
  expect(lines(120).at(-1)!.length).toBeGreaterThan(3);
  expect(lines(120, '睡了。\n')).toEqual(['睡了。', '']);
});

it('the lines of a list end between its entries', () => {
  expect(breakLines('黄金搭档 +15%　好邻居 +8%　顺路客 +8%', 165, font, true)).toEqual(['黄金搭档 +15%', '好邻居 +8%　顺路客 +8%']);
  expect(breakLines('　　吃了！十二点整吃的！', 80, font)).toEqual(['　　吃了！', '十二点整吃的！']);
});

it('the lines of centred text end at pauses', () => {
  const text = '今晚睡长椅：又冷又硬，不收钱，35%招贼，丢5到60块。';
  expect(breakLines(text, 190, font, true)).toEqual(['今晚睡长椅：又冷又硬，不收钱，', '35%招贼，丢5到60块。']);
  // At 140 the pause after 90 comes short of 0.7 of the width, which is 98. The narrower widths
  // that `balance` tries first still end the line there.
  for (let width = 90; width < 150; width += 10)
    expect(breakLines('抚养费：今天够了，还能花120块', width, font, true)).toEqual(['抚养费：今天够了，', '还能花120块']);
});
