import { area, deco, group, mainButton, picture, plainButton, spot } from '@/kit/words';

export default area({ width: 1024, height: 576 }, [
  picture('scene/village', { x: 0, y: 0 }),
  spot('nodeNpc1', { x: -170, y: -196 }),
  spot('nodeRole', { x: 350, y: -180 }),
  spot('nodeBro', { x: 640, y: -200 }),
  group('nodeGoOn', deco('arrowDown'), { x: 0, y: -250, hidden: true }),
  mainButton('buttonConfuse', '站住！', { width: 200, height: 60, x: 0, y: -244, hidden: true }),
  plainButton('buttonSkip', '跳过', { width: 104, x: 436, y: 248, anchor: 'LRT' }),
]);
