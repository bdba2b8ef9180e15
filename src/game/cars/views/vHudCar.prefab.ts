import { area, roundButton } from '@/kit/words';
import { joystick } from '@/world/stage/joystick';
import { ComCarRocker } from '../own/ComCarRocker';

/** Places of the car's buttons. The street's buttons stand at the same places, and are hidden while the player uses a car. */
const [thumb, left, corner, top] = [
  { x: 436, y: -212, anchor: 'LRB' },
  { x: 332, y: -232, anchor: 'LRB' },
  { x: 344, y: -142, anchor: 'LRB' },
  { x: 440, y: -108, anchor: 'LRB' },
] as const;

export default area({ width: 1024, height: 576 }, [
  // The stick's area ends below the task card.
  joystick('nodeRocker', 'MSG_CAR_MOVE', 'MSG_CAR_END', { Rocker: ComCarRocker, height: 250 }),
  roundButton('buttonInto', 'automobile', '上车', { kind: 'main', size: 104, ...thumb }),
  roundButton('buttonGetOff', 'door', '下车', { kind: 'main', size: 104, ...thumb }),
  roundButton('buttonSendAway', 'waving-hand', '不坐了', left),
  roundButton('buttonAuto', 'world-map', '自动', left),
  roundButton('buttonByHand', 'raised-hand', '我来开', left),
  roundButton('buttonTank', 'fuel-pump', '加油', corner),
  roundButton('buttonOther', 'counterclockwise-arrows-button', '换车', top),
]);
