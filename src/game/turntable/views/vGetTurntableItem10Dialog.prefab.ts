/*
 * Lays out the window for ten prizes: light rays, an empty box for the cells and the button below.
 */
import { windowDialog } from '@/kit/screens';
import { area, image, mainButton, spot } from '@/kit/words';

/**
 * `nodeLayout` is 596 wide for five cells of 112 and four gaps of 9.
 */
export default area({ width: 1024, height: 576 }, [
  image('spriteLight', 1500, { x: 0, y: 0, path: '2d/ui/kit/rays' }),
  windowDialog({ title: '十连抽', width: 660, closable: false, gap: 18, padding: { left: 24, right: 24, top: 48, bottom: 26 } }, [
    spot('nodeLayout', { width: 596, height: 250 }),
    area({ width: 180, height: 54 }, [mainButton('buttonSure', '收下', { width: 180, height: 54, x: 0, y: 0 })]),
  ]),
]);
