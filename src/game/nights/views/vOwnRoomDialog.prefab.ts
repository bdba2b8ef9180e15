import { area, callSign, column, group, mainButton, namePlate, plainButton } from '@/kit/words';
import { bodyPanel } from '@/world/home/bodyPanel';
import { clockPlate } from '@/world/home/clockPlate';
import { person, stage, thing } from '@/world/playlet/playletStage';

const pastime = <const F extends string>(field: F, says: string, x: number, y: number) =>
  group(field, area({ width: 100, height: 84 }, [column([callSign('talk'), namePlate(says)], { gap: 0 })]), { x, y, hidden: true });

export default stage(
  { ground: 'scene/roomPoorDay' },
  [
    person('nodeRole', { x: 190, y: -150 }),
    person('nodeBrother', { x: -20, y: -170 }),
    thing('nodeTable', 'game/furniture/squareTable', { x: 90, y: -190, hidden: true }),
  ],
  // The area of 小满, the sister's little brother, with his name. It lies above the joystick, so that it can be tapped.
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
    // Pastimes for a player who is alone
    pastime('nodeWindow', '窗外', 110, 96),
    pastime('nodeWall', '隔壁', -150, 90),
    pastime('nodeLetter', '家信', -190, -50),
    pastime('nodeStool', '凳子', 60, -50),
  ],
  [
    clockPlate,
    bodyPanel,
    plainButton('buttonSupper', '开饭', { x: 300, y: -240, width: 120, anchor: 'LRB', hidden: true }),
    plainButton('buttonBed', '躺下', { x: 430, y: -170, width: 120, anchor: 'LRB', label: 'labelBed' }),
    mainButton('buttonOut', '出门', { x: 430, y: -240, width: 120, anchor: 'LRB', label: 'labelOut' }),
  ],
);
