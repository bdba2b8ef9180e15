/*
 * Builds the street of the flood with its people, the water and the controls laid over it. The
 * street pictures lie at the bottom, the people stand on them, and the flood is one group, so
 * moving that single node carries its waves and floating things along. The task, the energy bar,
 * the sprint button and the white sheet start hidden, and the dialog brings them in as its script
 * goes on.
 */
import { bar } from '@/kit/controls';
import { color } from '@/kit/style';
import { area, bubble, flat, group, icon, picture, roundButton, text } from '@/kit/words';
import { person, stage } from '@/world/playlet/playletStage';
import { STREET, TILE } from '../flood/street';

/**
 * Five pictures side by side from the left end of the street, which is STREET.right −
 * STREET.width. The added half tile is there because x is the middle of a picture: the first is
 * centred at 0.5 TILE from that end, the last at 4.5.
 */
const tiles = [0, 1, 2, 3, 4].map((i) => picture('game/flood/street', { x: STREET.right - STREET.width + TILE * (i + 0.5), y: 0 }));

/** Sky and asphalt above and below the pictures, which are seen when the ground shakes. */
const beyond = (tone: number, y: number) => flat(tone, { width: STREET.width, height: 200, x: STREET.right - STREET.width / 2, y });

/**
 * The message named in `steers` is the one the dialog registers a listener for, so the two must
 * change together.
 */
export default stage(
  { ground: '', width: STREET.width, steers: 'MSG_FLOOD_ROLE_MOVE' },
  [
    area({}, [beyond(0x5f5a8c, 380), beyond(0x7f7c9e, -380), ...tiles]),
    person('nodeRole', { x: 300, y: -110 }),
    person('nodeLuRen1', { x: 620, y: -40 }),
    person('nodeLuRen2', { x: 760, y: -150 }),
    person('nodeLuRen3', { x: 880, y: -80 }),
    // The node stands at the edge of the water. Things that swim are drawn between its two waves.
    group(
      'nodeFlood',
      area({}, [
        picture('game/flood/behind', { x: 800, y: 0 }),
        picture('game/flood/behind', { x: 1400, y: 0 }),
        picture('game/flood/wave', { x: 230, y: 0 }),
        group('nodeBather', picture('game/flood/bather', {}), { x: 240, y: 60 }),
        group('nodeSofa', picture('game/flood/sofa', {}), { x: 120, y: -20 }),
        group('nodeFridge', icon('home-fridge', 96), { x: 380, y: 120 }),
        picture('game/flood/near', { x: 230, y: -140 }),
        group('nodeBuoy', icon('ring-buoy', 58), { x: 190, y: -210 }),
      ]),
      { x: 900, y: 0 },
    ),
  ],
  [],
  [
    group('nodeRain', area({}, []), { x: 0, y: 0 }),
    group(
      'nodeTask',
      bubble('panelSmall', [icon('mountain', 40), text('labelTask', 'title', { first: '往高处跑！', color: color.tomato, size: 25 })], {
        row: true,
        gap: 14,
        width: 236,
        height: 66,
        padding: { left: 18, right: 18 },
      }),
      { x: -376, y: 232, anchor: 'LLT', hidden: true },
    ),
    group(
      'nodeEnergy',
      bubble('panelSmall', [icon('dashing-away', 26), bar('progressBarEnergy', { width: 180, height: 14, fill: color.sun })], {
        row: true,
        gap: 10,
        width: 246,
        height: 40,
        padding: { left: 12, right: 14 },
      }),
      { x: 0, y: -250, hidden: true },
    ),
    roundButton('nodeAccelarate', 'running-shoe', '冲刺', { size: 104, kind: 'main', x: 440, y: -212, anchor: 'LRB', hidden: true }),
    group('nodeWhite', flat(0xffffff, { width: 3200, height: 1200, x: 0, y: 0 }), { x: 0, y: 0, hidden: true }),
  ],
);
