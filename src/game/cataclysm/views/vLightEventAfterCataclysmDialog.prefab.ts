import { skipButton } from '@/kit/screens';
import { group, picture, spot } from '@/kit/words';
import { person, stage } from '@/world/playlet/playletStage';
import { nightSky } from '@/world/stage/StageWeather';

export default stage(
  { ground: 'game/flood/camp' },
  [nightSky, spot('nodeDoor', { x: 238, y: -92 }), person('nodeRole', { x: -330, y: -150 })],
  [],
  [group('nodeNightTitle21', picture('game/flood/night', {}), { x: 0, y: 240 }), skipButton],
);
