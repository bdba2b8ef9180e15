import { DESIGN } from '@/engine/engine';
import { bar } from '@/kit/controls';
import { color } from '@/kit/style';
import { area, bubble, column, flat, group, image, picture, row, say, text } from '@/kit/words';

export default area(DESIGN, [
  flat(0xbfe6f7, { width: 3200, height: 1200, x: 0, y: 0 }),
  picture('scene/street', { x: 0, y: 0 }),
  image('spriteTruck', { width: 350, height: 200 }, { path: 'game/moving/truck', x: -180, y: -92 }),
  // The delivery note with the password.
  group(
    'nodeSlip',
    bubble(
      'panel',
      [
        say('送货单', 'note'),
        text('labelPlace', 'name'),
        row([say('口令', 'label'), text('labelSecret', 'title', { color: color.tomatoDark })], { gap: 8 }),
      ],
      { gap: 4, padding: 14 },
    ),
    { x: 250, y: 66 },
  ),
  group(
    'nodeLoading',
    bubble(
      'panel',
      [
        column(
          [say('正在前往目标地址...', 'name'), bar('progressBarLoading', { width: 420, height: 16, fill: color.sun }), text('labelTip', 'label')],
          { gap: 8, align: 'center' },
        ),
      ],
      { padding: 16 },
    ),
    { x: 0, y: -222 },
  ),
]);
