import { figure } from '@/kit/figure';
import { sign } from '@/kit/screens';
import {
  area,
  blueButton,
  bubble,
  closeButton,
  column,
  group,
  icon,
  image,
  inset,
  mainButton,
  panel,
  picture,
  richText,
  row,
  say,
  spot,
  text,
} from '@/kit/words';
import { needSlot } from './needSlot';

/** The kitchen table, on which 谢师傅 improves props with his hammer. */
export default area({ width: 1024, height: 576 }, [
  picture('game/robothall/kitchen', { x: 0, y: 0 }),
  group('nodeShelf', panel([], { width: 452, height: 500 }), { x: 246, y: -16 }),
  spot('nodeOwnPropRoot', { x: 246, y: 14 }),
  blueButton('buttonLeft', '<', { width: 52, height: 46, numeric: true, x: 56, y: -222 }),
  text('labelOwnPage', 'title', { x: 110, y: -222 }),
  blueButton('buttonRight', '>', { width: 52, height: 46, numeric: true, x: 164, y: -222 }),
  group('nodePropEmpty', bubble('inset', [say('还没有东西可以敲。', 'body')], { padding: 20 }), { x: -252, y: 0, hidden: true }),
  group(
    'nodePropAll',
    panel(
      [
        row(
          [
            image('spriteIcon', 84),
            column(
              [
                text('labelName', 'name'),
                group(
                  'nodeStars',
                  row(
                    [1, 2, 3, 4, 5].map(() => icon('star', 22)),
                    { gap: 0 },
                  ),
                ),
              ],
              { gap: 4 },
            ),
          ],
          { gap: 16 },
        ),
        group('nodeMax', inset([say('敲到头了', 'title'), richText('richTextMax', 'label', { width: 320 })], { width: 350, padding: 14 }), {
          hidden: true,
        }),
        group(
          'nodeUpgrade',
          column(
            [
              inset([richText('richTextCur', 'label', { width: 320 })], { width: 350, padding: 10 }),
              icon('down-arrow', 22),
              inset([richText('richTextNext', 'label', { width: 320 })], { width: 350, padding: 10 }),
              group('nodeUpgradeCostRoot', row([needSlot(), needSlot(), needSlot()], { gap: 12 })),
            ],
            { gap: 6 },
          ),
        ),
        group('nodeRatio', row([say('敲得响的机会'), text('labelSucRatio', 'number'), say('有人帮着敲，翻倍', 'note')], { gap: 8 })),
        row(
          [
            mainButton('buttonUpgrade', '敲', { width: 150, height: 56 }),
            blueButton('buttonUpgradeAd', '看完再敲', { width: 160, height: 56, icon: 'video' }),
          ],
          { gap: 12 },
        ),
      ],
      { width: 396, gap: 9, padding: { left: 18, right: 18, top: 20, bottom: 20 } },
    ),
    { x: -214, y: 0 },
  ),
  // The smith leans on the table's edge.
  figure('smith', 0.9, { x: -452, y: -268, right: true }),
  sign('强化道具', { x: 106, y: 236 }),
  closeButton('buttonClose', { x: 474, y: 236 }),
]);
