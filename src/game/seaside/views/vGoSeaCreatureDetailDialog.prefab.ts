/*
 * Lays out the catching scene for both ways of catching: a disc on which a creature runs about,
 * and a gauge with a swinging pointer. The dialog class picks the parts it needs and hangs the
 * creature, its bar and its sparks into them.
 */
import { bar } from '@/kit/controls';
import { color } from '@/kit/style';
import { area, bubble, group, image, picture, roundButton, spot, text } from '@/kit/words';
import { bigWaveAlarm } from '../alarm';

/** Middle of the disc, and of the pointer that swings on it. */
const MIDDLE = { x: 0, y: -20 } as const;

/**
 * The needle sits 180 above the centre of `nodePoint`, so turning that node swings it along the
 * gauge. `nodeMask` spans y -51 to 99, so its lower edge lies in the hole at -48, and a masked
 * creature is cut off there.
 */
export default area({ width: 1024, height: 576 }, [
  spot('nodeRoot', { width: 2560, height: 1160, x: 0, y: 0 }),
  image('spriteCircle', 344, MIDDLE),
  spot('nodeMoveArea', { width: 344, height: 344, ...MIDDLE }),
  group('nodeHole', picture('game/sea/hole', { width: 150, height: 64 }), { x: 0, y: -48, hidden: true }),
  group('nodeMask', area({ width: 200, height: 150 }, []), { x: 0, y: 24 }),
  group(
    'nodeCatchMode2',
    area({ width: 440, height: 444 }, [
      image('spriteGauge', { width: 440, height: 150 }, { path: 'game/sea/gauge', x: 0, y: 147 }),
      group('nodePoint', area({ width: 4, height: 4 }, [picture('game/sea/needle', { x: 0, y: 180 })]), { x: 0, y: 0 }),
    ]),
    MIDDLE,
  ),
  group('nodeAnimDian', picture('game/sea/sparks'), { hidden: true }),
  bar('progressBarHp', { width: 120, height: 15, fill: color.leaf, hidden: true }),
  bubble('toast', [text('labelName', 'name', { color: color.sun }), text('labelTip', 'label', { color: color.white })], {
    row: true,
    gap: 14,
    padding: { left: 22, right: 22, top: 9, bottom: 12 },
    x: 0,
    y: -232,
  }),
  roundButton('buttonCatch', 'palm-up-hand', '抓', { kind: 'ok', size: 104, x: 436, y: -212, anchor: 'LRB' }),
  bigWaveAlarm({ x: 0, y: 250 }),
]);
