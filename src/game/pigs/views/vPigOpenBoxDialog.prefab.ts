/*
 * Lays out three equal boxes in a row with an arrow above the first one, and a button that
 * confirms the choice. The highlights start hidden.
 */
import { figure } from '@/kit/figure';
import { windowDialog } from '@/kit/screens';
import { area, bubble, group, icon, mainButton, say, touchable } from '@/kit/words';

/**
 * The const type parameters keep the literal names, so each box has its own typed fields. At 170
 * wide and 190 apart, neighbouring boxes leave a gap of 20.
 */
const box = <const B extends string, const A extends string, const F extends string>(button: B, active: A, spine: F, x: number) =>
  touchable(
    button,
    area({ width: 170, height: 190 }, [
      bubble('card', [], { width: 160, height: 176, x: 0, y: 0 }),
      group(active, bubble('cardOn', [], { width: 160, height: 176 }), { x: 0, y: 0, hidden: true }),
      figure(spine, 1.5, { x: 0, y: -74, right: true }),
    ]),
    { x, y: -26 },
  );

export default windowDialog({ title: '盲盒', keeper: { who: 'VillageHead', says: '三个都在动，挑一个！' }, width: 640, gap: 10 }, [
  say('里面有东西在哼哼。', 'note'),
  area({ width: 590, height: 250 }, [
    box('buttonBox1', 'active1', 'spine1', -190),
    box('buttonBox2', 'active2', 'spine2', 0),
    box('buttonBox3', 'active3', 'spine3', 190),
    group('nodeArrow', icon('backhand-index-pointing-down', 44), { x: -190, y: 96 }),
  ]),
  mainButton('buttonOpenBox', '就它了', { width: 220, height: 58 }),
]);
