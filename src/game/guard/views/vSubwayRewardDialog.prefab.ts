/*
 * Lays out the reward window, with the thankful figure beside a column of picture, text, amount
 * and button.
 */
import { windowDialog } from '@/kit/screens';
import { area, column, group, image, okButton, picture, text } from '@/kit/words';
import { fullLength } from '../fullLength';

/**
 * The quoted names are the members that `vSubwayRewardDialog` uses, so both must change together.
 * `closable` is off, which leaves `buttonSure` to close it.
 */
export default windowDialog(
  { title: '干得好', width: 560, closable: false, row: true, gap: 18, padding: { left: 24, right: 24, top: 46, bottom: 24 } },
  [
    fullLength('figureThanks'),
    column(
      [
        group(
          'nodeBag',
          area({ width: 250, height: 142 }, [
            picture('game/subway/screen', { width: 250, height: 158, x: 0, y: -8 }),
            image('spriteBag', { width: 176, height: 96 }, { x: 0, y: 0 }),
          ]),
        ),
        text('labelDesc', 'body', { width: 300 }),
        text('labelReward', 'number'),
        okButton('buttonSure', '应该的', { width: 190, height: 56 }),
      ],
      { gap: 14 },
    ),
  ],
);
