import { group, picture, roundButton, spot } from '@/kit/words';
import { person, stage } from '@/world/playlet/playletStage';
import { nightSky } from '@/world/stage/StageWeather';

export default stage(
  { ground: 'game/flood/camp' },
  [nightSky, spot('nodeDoor', { x: 238, y: -92 }), person('nodeRole', { x: -330, y: -150 })],
  [],
  [
    group('nodeNightTitle21', picture('game/flood/night', {}), { x: 0, y: 240 }),
    roundButton('buttonSkip', 'dashing-away', '跳过', { x: 452, y: -226, anchor: 'LRB', hidden: true }),
  ],
);
