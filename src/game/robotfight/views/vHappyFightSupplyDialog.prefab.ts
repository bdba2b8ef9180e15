import { bar } from '@/kit/controls';
import { sign } from '@/kit/screens';
import { area, bubble, closeButton, column, deco, group, icon, mainButton, picture, row, say, spot, text } from '@/kit/words';

export default area({ width: 1024, height: 576 }, [
  picture('game/robothall/yard', { x: 0, y: 0 }),
  picture('game/robothall/bench', { x: -366, y: -130 }),
  spot('nodeSpine', { x: -366, y: -126 }),
  group(
    'nodeHead',
    bubble(
      'speech',
      [
        row([say('等级：', 'note'), text('labelLv', 'number')], { gap: 2 }),
        bar('progressBarExp', { width: 176, height: 14, fill: 0x5f9fe8 }),
        text('labelExp', 'note'),
      ],
      {
        gap: 5,
        padding: { left: 16, right: 16, top: 8, bottom: 10 },
      },
    ),
    { x: -366, y: -204 },
  ),
  group('nodeItemLayout', spot('nodeItems', { x: 0, y: 0 }), { x: 136, y: 18 }),
  group(
    'nodeAccumulate',
    bubble(
      'speech',
      [
        column(
          [
            row([say('今天补给', 'note'), text('labelAccumulate', 'number', { first: '50次' })], { gap: 6 }),
            bar('progressBar', { width: 270, height: 16, fill: 0xffc53a }),
          ],
          { gap: 5 },
        ),
        row([text('labelAccumulateCur', 'number', { first: '40' }), text('labelAccumulateMax', 'note', { first: '/50' })], { gap: 0 }),
      ],
      { row: true, gap: 14, padding: { left: 18, right: 100, top: 9, bottom: 11 } },
    ),
    { x: 110, y: -232 },
  ),
  group('nodeAccumulateCanTakeRotate', deco('rays', { width: 120, height: 120 }), { x: 310, y: -228, hidden: true }),
  mainButton('buttonAccumulate', '', { width: 78, height: 66, icon: 'wrapped-gift', x: 310, y: -230 }),
  group('nodeAccumulateTakeOver', icon('check-mark-button', 40), { x: 334, y: -210, hidden: true }),
  sign('补给', { x: -400, y: 250, anchor: 'LLT' }),
  closeButton('buttonClose', { x: 478, y: 250, anchor: 'LRT' }),
]);
