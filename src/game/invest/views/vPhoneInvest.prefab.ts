import { tabs } from '@/kit/controls';
import { list } from '@/kit/list';
import { phonePage } from '@/kit/phoneApp';
import { area, bubble, group, picture, row, say, text } from '@/kit/words';

const size = { width: 288, height: 336 } as const;

export default phonePage({ title: '合伙人', tint: 0xc9b6f2 }, [
  tabs('tabs', { tabWidth: 138, tabs: [{ says: '找行业' }, { says: '我的股份' }] }),
  area(size, [
    group(
      'nodePageNews',
      area(size, [
        text('labelTerms', 'note', { width: 276, textAlign: 'center', overflow: 'shrink', x: 0, y: 154 }),
        list('reuseListIndustry', { width: 288, height: 306, cell: [280, 100], x: 0, y: -15 }),
      ]),
      { x: 0, y: 0 },
    ),
    group(
      'nodePageInvest',
      area(size, [
        bubble('inset', [], { width: 288, height: 66, x: 0, y: 130 }),
        say('现在值', 'note', { x: -72, y: 144 }),
        text('labelTotal', 'number', { x: -72, y: 120 }),
        say('昨日收入', 'note', { x: 72, y: 144 }),
        text('labelYesEarnings', 'number', { x: 72, y: 120 }),
        list('reuseListInvested', { width: 288, height: 256, cell: [280, 72], x: 0, y: -38 }),
        group(
          'nodeNothing',
          row(
            [
              picture('portrait/NPCBeggar/face', { width: 72, height: 72 }),
              bubble('speech', [say('还没入股？先挑一家你自己也会去的。', 'label', { width: 160 })], { speaker: 'left', padding: 12 }),
            ],
            { gap: 8 },
          ),
          { x: 0, y: 10 },
        ),
      ]),
      { x: 0, y: 0, hidden: true },
    ),
  ]),
]);
