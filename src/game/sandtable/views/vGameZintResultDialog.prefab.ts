import { meeting } from '@/kit/people';
import { windowDialog } from '@/kit/screens';
import { area, card, column, group, icon, image, mainButton, okButton, row, say, text } from '@/kit/words';
import { rewardSlots } from '../rewardSlots';

/** The result of a battle. */
export default windowDialog({ title: '吵完了', width: 680, gap: 14, closable: false }, [
  meeting('somebody', { who: '', says: '', at: 'arcade' }, { width: 640, height: 270 }, [
    group(
      'nodeWin',
      card(
        [
          area({ width: 84, height: 84 }, [
            image('spriteLight', 96, { x: 0, y: 0, path: '2d/ui/kit/rays' }),
            icon('steaming-bowl', 54, { x: 0, y: 0 }),
          ]),
          column([rewardSlots('rewards', 5, 62), group('nodeNothing', say('这回是为了争口气。', 'label'))], { gap: 4 }),
        ],
        { row: true, gap: 8, padding: { left: 10, right: 14, top: 8, bottom: 11 } },
      ),
    ),
    group('nodeLose', card([text('labelAdvice', 'label', { width: 300 })], { padding: { left: 16, right: 16, top: 8, bottom: 10 } }), {
      hidden: true,
    }),
  ]),
  row([okButton('buttonOk', '好', { width: 150, height: 54 }), mainButton('buttonRestart', '再吵一场', { width: 180, height: 54 })], { gap: 16 }),
]);
