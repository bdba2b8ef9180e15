import { color } from '@/kit/style';
import { area, bubble, column, group, row, say, text } from '@/kit/words';

const line = <const N extends string>(says: string, field: N) =>
  row([say(says, 'note', { size: 15 }), text(field, 'number', { first: '0' })], { width: 150, spread: true });

export default area({ width: 1024, height: 576 }, [
  group(
    'nodeFishChallenge',
    bubble(
      'panelSmall',
      [
        line('倒计时:', 'labelFishCountDown'),
        line('当前记录：', 'labelFishCurScore'),
        line('最高记录：', 'labelFishHighestScore'),
        group(
          'nodeFishNewScore',
          column([
            row([say('新记录：', 'label', { color: color.tomato }), text('labelFishNewScore', 'number', { color: color.tomato })], {
              width: 150,
              spread: true,
            }),
          ]),
        ),
      ],
      { width: 178, gap: 3, padding: { left: 14, right: 14, top: 8, bottom: 12 } },
    ),
    { x: -403, y: 130, anchor: 'LLT' },
  ),
]);
