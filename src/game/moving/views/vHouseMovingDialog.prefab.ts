import { DESIGN } from '@/engine/engine';
import { bar } from '@/kit/controls';
import { sign } from '@/kit/screens';
import { color } from '@/kit/style';
import { area, bubble, closeButton, column, flat, group, icon, image, pill, plainButton, roundButton, row, say, spot, text } from '@/kit/words';
import { joystick } from '@/world/stage/joystick';
import { houseMovingStage } from '../scene/houseMovingStage';

const count = <const F extends string>(says: string, field: F) => row([say(says, 'label'), text(field, 'number')], { width: 170, spread: true });

export default area(DESIGN, [
  group('nodeGame', houseMovingStage),
  joystick('noderockeClickRange', 'MSG_HOUSE_MOVING_ROLE_MOVE', 'MSG_HOUSE_MOVING_ROLE_MOVE_END'),
  // Buttons that belong to places in the scene. They lie above the joystick.
  spot('nodeClickRoot', { x: 0, y: 0 }),
  group(
    'nodeUI',
    area(DESIGN, [
      group('nodeLeftTop', row([sign('帮人搬家', {}), group('nodeTime', pill('labelLeftTime', 'delivery-truck', { width: 122 }))], { gap: 22 }), {
        x: -340,
        y: 250,
        anchor: 'LLT',
      }),
      group(
        'nodePower',
        bubble('panel', [icon('flexed-biceps', 32), bar('progressBarPower', { width: 172, height: 18, fill: 0xffc53a })], {
          row: true,
          gap: 8,
          padding: 8,
        }),
        {
          x: 8,
          y: 250,
          anchor: 'LT',
          hidden: true,
        },
      ),
      group(
        'nodeItemInfo',
        bubble(
          'panel',
          [
            image('spriteCaptain', 54),
            column(
              [
                row([say('已搬', 'label'), text('labelMovedItemNum', 'number'), text('labelMovedItemWeight', 'number')], {
                  width: 170,
                  spread: true,
                }),
                count('屋里还剩', 'labelRestItemNum'),
              ],
              { gap: 4 },
            ),
          ],
          { row: true, gap: 10, padding: 10 },
        ),
        { x: 308, y: 236, anchor: 'LRT', hidden: true },
      ),
      closeButton('buttonClose', { x: 478, y: 250, anchor: 'LRT', hidden: true }),
      plainButton('buttonEarlyEnd', '收工', { x: 300, y: -240, width: 120, height: 52, anchor: 'LRB', hidden: true }),
      group(
        'nodeHandCart',
        area({ width: 130, height: 130 }, [
          group('nodeBtnHandCardBg', image('spriteRays', 130, { path: 'game/moving/rays', x: 0, y: 0 }), { x: 0, y: 0 }),
          roundButton('buttonHandCart', 'shopping-cart', '手推车', { size: 76, x: 0, y: 0 }),
          icon('video', 26, { x: 30, y: 30 }),
        ]),
        { x: 440, y: -214, anchor: 'LRB', hidden: true },
      ),
    ]),
  ),
  group(
    'nodeLoadingHouse',
    area(DESIGN, [flat(0x2a2342, { width: 3200, height: 1200, x: 0, y: 0 }), text('labelLoadingTip', 'heading', { x: 0, y: 0, color: color.paper })]),
    {
      x: 0,
      y: 0,
      hidden: true,
    },
  ),
]);
