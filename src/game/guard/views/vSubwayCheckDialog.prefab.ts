import { sign } from '@/kit/screens';
import { area, closeButton, group, picture, pill, roundButton, spot } from '@/kit/words';
import { joystick } from '@/world/stage/joystick';
import { BELT, DOOR, MACHINE } from '../subway/hall';

const WHOLE = { width: 1360, height: 576, x: 0, y: 0 } as const;
const LENGTH = BELT.end - BELT.start;

export default area({ width: 1024, height: 576 }, [
  picture('game/subway/tunnel', { width: 1640, height: 220, x: 0, y: 130 }),
  spot('nodeTrain', { x: 0, y: 108 }),
  picture('game/subway/hall', { width: 1640, height: 672, x: 0, y: 0 }),
  group(
    'nodeRoot',
    area(WHOLE, [
      spot('nodePropArea1', { width: 300, height: 110, x: 20, y: -170 }),
      spot('nodePropArea2', { width: 200, height: 130, x: 330, y: -150 }),
      spot('nodeTransportBelt', { width: LENGTH, height: 20, x: (BELT.start + BELT.end) / 2, y: BELT.y }),
      spot('nodeCheckBox', { width: MACHINE.width, height: 120, x: MACHINE.x, y: BELT.y }),
      spot('nodeCheckDoor', { width: DOOR.width, height: 200, x: DOOR.x, y: DOOR.y }),
    ]),
    { x: 0, y: 0 },
  ),
  spot('nodeWords', WHOLE),
  joystick('noderockeClickRange', 'MSG_HOUSE_MOVING_ROLE_MOVE', 'MSG_HOUSE_MOVING_ROLE_MOVE_END'),
  // Signs can be tapped where the stick is, too.
  spot('nodeMarks', WHOLE),
  group('nodeMenu', sign('地铁安检', {}), { x: -404, y: 251, anchor: 'LLT' }),
  pill('labelDate', 'alarm-clock', { width: 116, x: -232, y: 251, anchor: 'LLT' }),
  group('nodeGold', pill('labelGold', 'coin', { width: 160 }), { x: 350, y: 251, anchor: 'LRT' }),
  closeButton('buttonClose', { x: 470, y: 251, anchor: 'LRT' }),
  roundButton('buttonSpeed', 'running-shoe', '快跑', { size: 60, x: 468, y: 176, anchor: 'LRT' }),
]);
