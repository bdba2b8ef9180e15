import { mainButton } from '@/kit/words';
import { person, stage } from '@/world/playlet/playletStage';

export default stage(
  { ground: 'scene/roomPoorDay' },
  [person('nodeRole', { x: 190, y: -150 }), person('nodeBrother', { x: -20, y: -170 })],
  [],
  [mainButton('buttonOut', '出门', { x: 430, y: -240, width: 120, anchor: 'LRB' })],
);
