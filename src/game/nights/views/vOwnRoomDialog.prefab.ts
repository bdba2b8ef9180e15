import { mainButton, plainButton } from '@/kit/words';
import { bodyPanel } from '@/world/home/bodyPanel';
import { person, stage, thing } from '@/world/playlet/playletStage';

export default stage(
  { ground: 'scene/roomPoorDay' },
  [
    person('nodeRole', { x: 190, y: -150 }),
    person('nodeBrother', { x: -20, y: -170 }),
    thing('nodeTable', 'game/furniture/squareTable', { x: 90, y: -190, hidden: true }),
  ],
  [],
  [
    bodyPanel,
    plainButton('buttonSupper', '开饭', { x: 430, y: -100, width: 120, anchor: 'LRB', hidden: true }),
    plainButton('buttonBed', '躺下', { x: 430, y: -170, width: 120, anchor: 'LRB' }),
    mainButton('buttonOut', '出门', { x: 430, y: -240, width: 120, anchor: 'LRB' }),
  ],
);
