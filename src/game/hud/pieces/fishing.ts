import { bar } from '@/kit/controls';
import { color } from '@/kit/style';
import { area, bubble, group, icon, roundButton, say } from '@/kit/words';

/** The fishing buttons. The large one casts or pulls in the line. */
export const fishing = group(
  'nodeFishing',
  area({ width: 104, height: 104 }, [
    roundButton('buttonTossRod', 'rod-glass', '抛竿', { size: 104, kind: 'main', x: 0, y: 0 }),
    roundButton('buttonRetractRod', 'rod-glass', '收竿', { size: 104, kind: 'ok', x: 0, y: 0 }),
    roundButton('buttonFishBait', 'bait', '鱼饵', { x: -104, y: -20 }),
    group('nodeFishBaitSwitch', icon('check-mark-button', 26), { x: -76, y: 12 }),
    roundButton('buttonEndtFish', 'person-walking', '离开', { x: -92, y: 70 }),
  ]),
  { x: 436, y: -212, anchor: 'LRB', hidden: true },
);

/** Bars beside the rod's tip during the fight with a big fish. */
export const bigFish = [
  group('nodeFishProgress', bar('barFish', { width: 96, height: 15, fill: color.sun }), { hidden: true }),
  group(
    'nodeBigFishTip',
    bubble('toast', [say('大鱼！连点收竿！', 'title', { color: color.white, size: 17 })], { padding: { left: 14, right: 14, top: 6, bottom: 8 } }),
    { hidden: true },
  ),
] as const;
