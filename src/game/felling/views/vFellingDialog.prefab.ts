import { sign } from '@/kit/screens';
import { area, closeButton, group, icon, pill, roundButton, row, spot } from '@/kit/words';
import { joystick } from '@/world/stage/joystick';
import { openSky } from '@/world/stage/StageWeather';
import { wood } from '../wood/wood';

export default area({ width: 1024, height: 576 }, [
  wood,
  openSky,
  joystick('nodeRockeClickRange', 'MSG_FELLING_ROLE_MOVE', 'MSG_FELLING_ROLE_MOVE_END'),
  group('nodeLeftTop', row([sign('松树林', {}), pill('labelLeftTime', 'stopwatch', { width: 122 })], { gap: 22 }), {
    x: -340,
    y: 250,
    anchor: 'LLT',
  }),
  group(
    'nodeTop',
    row(
      [
        pill('labelWorth', 'coin', { width: 172 }),
        group('nodeWoodIcon1', pill('labelWoodLabel1', 'wood', { width: 132 })),
        group('nodeWoodIcon2', pill('labelWoodLabel2', 'gold-wood', { width: 174 })),
      ],
      { gap: 14 },
    ),
    { x: 188, y: 250, anchor: 'LRT' },
  ),
  spot('nodeToolChoose', { width: 1024, height: 576, x: 0, y: 0 }),
  roundButton('buttonFell', 'axe', '砍', { kind: 'main', size: 104, x: 436, y: -212, anchor: 'LRB' }),
  group(
    'nodeBtnAutoSpr',
    area({ width: 76, height: 76 }, [roundButton('buttonAutoPickup', 'magnet', '自动捡', { x: 0, y: 0 }), icon('video', 24, { x: 30, y: 28 })]),
    { x: 332, y: -232, anchor: 'LRB' },
  ),
  closeButton('buttonExit', { x: 478, y: 250, anchor: 'LRT' }),
  // Flying logs are drawn above everything else.
  spot('nodeTempWood', { width: 56, height: 56, x: 0, y: 0 }),
]);
