import { color } from '@/kit/style';
import { area, card, column, group, icon, image, okButton, say, space, text } from '@/kit/words';
import { rewardSlots } from '../rewardSlots';

/** A battle in the list: the opponent, the subject and the reward. */
export default card(
  [
    area({ width: 78, height: 78 }, [
      image('spriteHeader', 74, { x: 0, y: 0 }),
      group('nodePassed1', icon('check-mark-button', 28), { x: 26, y: -24, hidden: true }),
    ]),
    column([text('labelEnemyName', 'title'), text('labelEnemyDesc', 'note', { width: 250, color: color.ink2 })], {
      items: 'start',
      gap: 2,
      width: 256,
    }),
    rewardSlots('rewards', 6, 56),
    space(),
    area({ width: 112, height: 78 }, [
      group('nodeLocked', icon('locked', 40), { x: 0, y: 0, hidden: true }),
      group('nodePassed2', say('吵赢了', 'note', { color: color.leafDark }), { x: 0, y: 33, hidden: true }),
      okButton('buttonFight', '吵一架', { width: 104, x: 0, y: -4 }),
    ]),
  ],
  { row: true, width: 920, height: 100, gap: 10, padding: { left: 12, right: 10, top: 8, bottom: 10 } },
);
