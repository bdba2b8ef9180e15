import { missingThing } from '@/kit/people';
import { windowDialog } from '@/kit/screens';
import { area, column, group, inset, plainButton, row, say, spot, text } from '@/kit/words';

export default windowDialog(
  { title: '流水证明', width: 640, gap: 10, keeper: { who: 'BankClerk', face: 'talk', says: '一行一天，连着达标才算。' } },
  [
    row([group('nodeTitle5', say('五日流水', 'name')), group('nodeTitle10', say('十日流水', 'name')), text('labelName', 'title')], { gap: 14 }),
    row([say('每天至少剩下', 'label'), text('labelNeedValue', 'number'), say('块', 'label')], { gap: 4 }),
    inset(
      [
        area({ width: 560, height: 270 }, [
          spot('nodeFlow', { width: 560, height: 270, x: 0, y: 0 }),
          group('nodeNone', column([missingThing('receipt'), say('一天过完才有一行。明天早上来看。', 'label')], { gap: 12 }), { x: 0, y: 0 }),
        ]),
      ],
      { width: 590, height: 286, padding: 8 },
    ),
    row(
      [
        row([say('连续达标', 'label'), text('labelConsecutiveDays', 'bigNumber'), say('天', 'label')], { gap: 6 }),
        area({ width: 130, height: 50 }, [text('labelDesc', 'name', { x: 0, y: 0 }), group('nodeGet', say('✓', 'name'), { x: 54, y: 0 })]),
        plainButton('button1', '收好', { width: 130, height: 48 }),
      ],
      { width: 570, spread: true },
    ),
  ],
);
