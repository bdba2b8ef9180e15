import { toggle } from '@/kit/controls';
import { slider } from '@/kit/fields';
import { windowDialog } from '@/kit/screens';
import { color } from '@/kit/style';
import { blueButton, column, group, plainButton, row, say, text } from '@/kit/words';

const volume = (kind: 'Music' | 'Effect', says: string) =>
  row(
    [
      say(says, 'title', { width: 48 }),
      plainButton(`button${kind}Less`, '−', { width: 50, height: 46 }),
      slider(`nodeSlider${kind}`, { width: 176, fill: kind === 'Music' ? color.mood : color.leaf }),
      plainButton(`button${kind}More`, '+', { width: 50, height: 46 }),
      text(`label${kind}Value`, 'number', { width: 56, textAlign: 'right', first: '100%' }),
    ],
    { gap: 21 },
  );

/** Size of a button for testers; four fit in a row. */
const test = { width: 116, size: 15 } as const;

export default windowDialog({ title: '设置', keeper: { who: 'role', says: '小点声？街坊还没说话呢。' }, width: 520, gap: 16 }, [
  volume('Music', '音乐'),
  volume('Effect', '音效'),
  group('nodeVideoRecord', row([say('录下每一天', 'title'), toggle('buttonVideoRecord')], { gap: 16 })),
  text('labelKeFu', 'note', { width: 440, textAlign: 'center' }),
  blueButton('buttonRecordMove', '存档迁移', { width: 170 }),
  group(
    'nodeTests',
    column(
      [
        row([
          plainButton('buttonRecordChoose', '测试存档', test),
          plainButton('buttonDouyin', '快捷测试', test),
          plainButton('buttonTrustChoose', '委托', test),
          plainButton('buttonPostboxCompensate', '补偿邮件', test),
        ]),
        row([
          plainButton('buttonAddDay1', '+1天', test),
          plainButton('buttonAddDay10', '+10天', test),
          plainButton('buttonLocalTimeOpen', '开启本地时间', test),
          plainButton('buttonLocalTimeClose', '关闭本地时间', test),
        ]),
      ],
      { gap: 8 },
    ),
  ),
]);
