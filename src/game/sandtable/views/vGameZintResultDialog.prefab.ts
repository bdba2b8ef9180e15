import { standing } from '@/kit/people';
import { windowDialog } from '@/kit/screens';
import { color } from '@/kit/style';
import { area, column, group, image, mainButton, okButton, row, say, text } from '@/kit/words';
import { rewardSlots } from '../rewardSlots';

const HEIGHT = 232;

export default windowDialog({ title: '吵完了', width: 620, gap: 10, closable: false }, [
  area({ width: 560, height: HEIGHT }, [
    group(
      'nodeWin',
      area({ width: 560, height: HEIGHT }, [
        image('spriteLight', 220, { x: -170, y: 0, path: '2d/ui/kit/rays' }),
        standing('loser', { who: '', says: '' }, { x: -170, y: -26, width: 150, widest: 190 }),
        column([say('他尝了一口，点了点头', 'name'), rewardSlots('rewards', 5, 66), text('labelNothing', 'note', { first: '这回是为了争口气。' })], {
          gap: 12,
          x: 110,
          y: -10,
        }),
      ]),
      { x: 0, y: 0 },
    ),
    group(
      'nodeLose',
      area({ width: 560, height: HEIGHT }, [
        standing('winner', { who: '', says: '' }, { x: -170, y: -26, width: 150, widest: 190 }),
        column([say('这回他嗓门大', 'name', { color: color.tomatoDark }), text('labelAdvice', 'label', { width: 300, textAlign: 'center' })], {
          gap: 14,
          x: 110,
          y: -6,
        }),
      ]),
      { x: 0, y: 0, hidden: true },
    ),
  ]),
  row([okButton('buttonOk', '好', { width: 150, height: 54 }), mainButton('buttonRestart', '再吵一场', { width: 180, height: 54 })], { gap: 16 }),
]);
