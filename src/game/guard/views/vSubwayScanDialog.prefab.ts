/*
 * Lays out the scanner window: the screen, the thing on it, the moving bar and the result text.
 */
import { windowDialog } from '@/kit/screens';
import { area, flat, group, image, mainButton, picture, say } from '@/kit/words';

/**
 * `nodeScan` starts at y 90, the same height as `TOP` in `vSubwayScanDialog`, which moves it.
 */
export default windowDialog(
  { title: '过机', width: 430, closable: false, gap: 14, keeper: { who: 'StationMaster', says: '谁的？……机器说了算。', face: 'talk' } },
  [
    area({ width: 340, height: 216 }, [
      picture('game/subway/screen', { width: 340, height: 214, x: 0, y: -10 }),
      image('spriteProp', 96, { x: 0, y: 6 }),
      group('nodeScan', flat(0xbff0ff, { width: 300, height: 5, opacity: 190 }), { x: 0, y: 90 }),
      group('nodeFinish', say('查清了', 'heading', { color: 0x7ce08a }), { x: 0, y: -54 }),
    ]),
    mainButton('buttonSure', '照一照', { width: 180, height: 56 }),
  ],
);
