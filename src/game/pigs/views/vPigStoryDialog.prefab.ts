import { figure } from '@/kit/figure';
import { saying } from '@/kit/saying';
import { sign } from '@/kit/screens';
import { area, bubble, deco, flat, group, icon, picture, spot, text, touchable } from '@/kit/words';
import { joystick } from '@/world/stage/joystick';

export default area({ width: 1024, height: 576 }, [
  picture('game/pigs/kitchen', { x: 0, y: 0 }),
  group(
    'nodePeople',
    area({ width: 10, height: 10 }, [
      group('nodeHead', area({ width: 80, height: 150 }, [figure('figureHead', 0.6, { x: 0, y: 0 })]), { x: 214, y: -70 }),
      group('nodePig1', area({ width: 80, height: 60 }, [figure('figurePig1', 0.5, { x: 0, y: 0 })]), { x: -330, y: -30 }),
      group('nodePig2', area({ width: 80, height: 60 }, [figure('figurePig2', 0.34, { x: 0, y: 0, right: true })]), { x: -240, y: -52 }),
      group('nodeRole', area({ width: 80, height: 150 }, [saying('nodePaopao', 'richTextTip', 186)]), { x: -280, y: -190 }),
    ]),
    { x: 0, y: 0 },
  ),
  touchable('buttonPao', area({ width: 76, height: 84 }, [deco('callTask', { x: 0, y: 0 }), icon('speech-balloon', 26, { x: 0, y: 8 })]), {
    x: 214,
    y: 130,
    hidden: true,
  }),
  joystick('noderockeClickRange', 'MSG_DREAM_ROLE_MOVE', 'MSG_DREAM_ROLE_MOVE_END'),
  group('nodeMainTask', bubble('panel', [text('labelTask', 'title')], { padding: { left: 22, right: 22, top: 12, bottom: 18 } }), {
    x: -380,
    y: 236,
    anchor: 'LLT',
  }),
  group('nodeTitle', sign('白马村', { x: 0, y: 0 }), { x: 0, y: 170 }),
  spot('nodeSplash', { width: 10, height: 10, x: 0, y: 0, hidden: true }),
  group('nodeBlack', flat(0x1d1430, { width: 2560, height: 1160 }), { x: 0, y: 0, hidden: true }),
]);
