/*
 * Lays out turning rays behind a window with three empty lines, which the view fills with cells.
 * The window isn't closable, so the button leads out.
 */
import { windowDialog } from '@/kit/screens';
import { area, image, mainButton, spot } from '@/kit/words';

/**
 * Five cells at steps of 112 take exactly these 560.
 */
const line = { width: 560, height: 128 };

export default area({ width: 1024, height: 576 }, [
  image('spriteLight', 1500, { x: 0, y: 0, path: '2d/ui/kit/rays' }),
  windowDialog({ title: '获得物品', width: 616, closable: false, gap: 10, padding: { left: 24, right: 24, top: 44, bottom: 28 } }, [
    spot('nodeLine1', line),
    spot('nodeLine2', line),
    spot('nodeLine3', line),
    mainButton('buttonSure', '收下', { width: 180 }),
  ]),
]);
