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
      // Start and end at the metal detector of the three ways through the hall: in the queue, past the queue, and round the detector
      spot('nodeStartPos', { x: -570, y: -52 }),
      spot('nodeStartPos2', { x: -570, y: -96 }),
      spot('nodeStartPos3', { x: -570, y: -206 }),
      spot('nodeDoorPos', { x: -140, y: -52 }),
      spot('nodeDoorPos2', { x: -140, y: -70 }),
      spot('nodeDoorPos3', { x: -120, y: -214 }),
      // Ways to the trains: without a bag, and from the end of the belt
      spot('nodeLeavePos', { x: 220, y: -64 }),
      spot('nodeLeavePos2', { x: 406, y: 40 }),
      spot('nodeLeavePosB', { x: 344, y: -30 }),
      spot('nodeLeavePosB2', { x: 406, y: 40 }),
      spot('nodeBackCenterPos', { x: -30, y: -140 }),
      spot('nodeBaggageStartPos', { x: BELT.start, y: BELT.y }),
      spot('nodeBaggageEndPos', { x: BELT.end, y: BELT.y }),
    ]),
    { x: 0, y: 0 },
  ),
  spot('nodeWords', WHOLE),
  joystick('noderockeClickRange', 'MSG_HOUSE_MOVING_ROLE_MOVE', 'MSG_HOUSE_MOVING_ROLE_MOVE_END'),
  // Above the joystick, so that signs can be tapped there too.
  spot('nodeMarks', WHOLE),
  group('nodeMenu', sign('地铁安检', {}), { x: -404, y: 251, anchor: 'LLT' }),
  pill('labelDate', 'alarm-clock', { width: 116, x: -232, y: 251, anchor: 'LLT' }),
  group('nodeGold', pill('labelGold', 'coin', { width: 160 }), { x: 350, y: 251, anchor: 'LRT' }),
  closeButton('buttonClose', { x: 470, y: 251, anchor: 'LRT' }),
  roundButton('buttonSpeed', 'running-shoe', '快跑', { size: 60, x: 468, y: 176, anchor: 'LRT' }),
]);
