import { area, callSign, column, group, mainButton, namePlate, plainButton } from '@/kit/words';
import { bodyPanel } from '@/world/home/bodyPanel';
import { clockPlate } from '@/world/home/clockPlate';
import { person, stage, thing } from '@/world/playlet/playletStage';

export default stage(
  { ground: 'scene/roomPoorDay' },
  [
    person('nodeRole', { x: 190, y: -150 }),
    person('nodeBrother', { x: -20, y: -170 }),
    thing('nodeTable', 'game/furniture/squareTable', { x: 90, y: -190, hidden: true }),
  ],
  // Over 小满 from his feet to his name, so that a finger finds him also beside the stick
  [
    group(
      'nodeCall',
      area({ width: 96, height: 236 }, [group('nodeName', column([callSign('talk'), namePlate('小满')], { gap: 0 }), { x: 0, y: 78 })]),
      {
        x: -20,
        y: -134,
        hidden: true,
      },
    ),
  ],
  [
    clockPlate,
    bodyPanel,
    plainButton('buttonSupper', '开饭', { x: 430, y: -100, width: 120, anchor: 'LRB', hidden: true }),
    plainButton('buttonBed', '躺下', { x: 430, y: -170, width: 120, anchor: 'LRB' }),
    mainButton('buttonOut', '出门', { x: 430, y: -240, width: 120, anchor: 'LRB' }),
  ],
);
