import { area, flat, group, plainButton, spot } from '@/kit/words';

/** Colour of the ground in front of the stage. */
const DARK = 0x251f58;

export default area({ width: 1024, height: 576 }, [
  group(
    'nodeRows',
    // The dark strip hides people who would show between the heads.
    area({ width: 10, height: 10 }, [flat(DARK, { x: 0, y: 40, width: 2400, height: 110 }), spot('nodeHeads', { x: 0, y: 0 })]),
    { x: 0, y: -288, anchor: 'LB' },
  ),
  plainButton('buttonGetUp', '起身', { width: 110, height: 48, icon: 'running-shoe', x: -438, y: 248, anchor: 'LLT' }),
]);
