import { windowDialog } from '@/kit/screens';
import { area, group, image, mainButton, spot } from '@/kit/words';

const line = { width: 560, height: 128 };

export default area({ width: 1024, height: 576 }, [
  group('nodeLight', image('spriteLight', 1100, { path: '2d/ui/kit/rays' }), { x: 0, y: 0 }),
  windowDialog({ title: '获得物品', width: 616, closable: false, gap: 10, padding: { left: 24, right: 24, top: 44, bottom: 28 } }, [
    spot('nodeLine1', line),
    spot('nodeLine2', line),
    spot('nodeLine3', line),
    mainButton('buttonSure', '收下', { width: 180 }),
  ]),
]);
