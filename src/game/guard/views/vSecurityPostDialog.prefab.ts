/*
 * Lays out the gate scene in layers: the ground, then the root that holds people and buildings,
 * the joystick, the layer for signs, and the title, date, gold and close button on top. The empty
 * spots mark areas and points from which the dialog class picks positions.
 */
import { sign } from '@/kit/screens';
import { area, closeButton, group, picture, pill, spot } from '@/kit/words';
import { joystick } from '@/world/stage/joystick';
import { FENCE, GATES } from '../post/ways';

/**
 * Shared by the root and the layer of signs, so a person's coordinates also fit the text floating
 * above them. At 1360 wide, its ends lie at 680 either side, beyond the 512 of the view, which is
 * where people leave the street.
 */
const WHOLE = { width: 1360, height: 576, x: 0, y: 0 } as const;

export default area({ width: 1024, height: 576 }, [
  picture('game/guard/ground', { width: 1640, height: 672, x: 0, y: 0 }),
  group(
    'nodeRoot',
    area(WHOLE, [
      spot('nodeOutGround', { width: 880, height: 110, x: 0, y: -100 }),
      spot('nodeInsideGround', { width: 880, height: 56, x: 0, y: 96 }),
      spot('nodeOutDoor1', { x: GATES[0], y: FENCE - 38 }),
      spot('nodeOutDoor2', { x: GATES[1], y: FENCE - 38 }),
      spot('nodeInsideDoor1', { x: GATES[0], y: FENCE + 38 }),
      spot('nodeInsideDoor2', { x: GATES[1], y: FENCE + 38 }),
    ]),
    { x: 0, y: 0 },
  ),
  joystick('noderockeClickRange', 'MSG_HOUSE_MOVING_ROLE_MOVE', 'MSG_HOUSE_MOVING_ROLE_MOVE_END'),
  // Above the joystick, so that signs can be tapped there too.
  spot('nodeMarks', WHOLE),
  group('nodeTitle', sign('小区保安', {}), { x: -404, y: 251, anchor: 'LLT' }),
  pill('labelDate', 'alarm-clock', { width: 116, x: -232, y: 251, anchor: 'LLT' }),
  pill('labelGold', 'coin', { width: 160, x: 350, y: 251, anchor: 'LRT' }),
  closeButton('buttonClose', { x: 470, y: 251, anchor: 'LRT' }),
]);
