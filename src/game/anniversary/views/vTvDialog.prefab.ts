/*
 * Builds the television with three pictures in the same place on its screen: the studio of the
 * hosts, the wrong studio and a plain card with the name of the station. The dialog class switches
 * between them. `nodeMask` lies outside `node1`, so it keeps its size when the set is scaled.
 */
import { figure } from '@/kit/figure';
import { here } from '@/kit/here';
import { hex } from '@/kit/style';
import { area, bubble, color, flat, group, picture, say, spot, text } from '@/kit/words';

/**
 * Shared by all three pictures, so that they cover the same part of the screen.
 */
const size = { width: 600, height: 340 } as const;
/**
 * Builds a subtitle strip. Each studio has its own, because only one of the studios may be
 * visible.
 */
const line = <const N extends string>(field: N) =>
  bubble('toast', [text(field, 'title', { width: 520, textAlign: 'center', color: color.white })], {
    width: 560,
    padding: { left: 18, right: 18, top: 10, bottom: 12 },
    x: 0,
    y: -122,
  });

/** The television in 便民中心. */
export default area({ width: 1024, height: 576 }, [
  group(
    'node1',
    area({ width: 680, height: 430 }, [
      picture('game/anniversary/television', here),
      group(
        'nodeSimple',
        area(size, [
          picture('game/anniversary/studio', here),
          group('nodeSpine1', figure('figureHost1', 0.62, { x: 0, y: 0, right: true }), { x: -110, y: -112 }),
          group('nodeSpine2', figure('figureHost2', 0.62, here), { x: 110, y: -112 }),
          picture('game/anniversary/desk', { x: 0, y: -112 }),
          line('labelWord'),
        ]),
        { x: 0, y: -9 },
      ),
      group(
        'nodeMen',
        area(size, [picture('game/anniversary/wrongStudio', here), figure('figureMen', 0.8, { x: 0, y: -150 }), line('labelWordMen')]),
        {
          x: 0,
          y: -9,
        },
      ),
      group('nodeNew', area(size, [flat(hex('#2b2f5e'), { ...here, width: 560, height: 300 }), say('永兴台', 'heading', here)]), { x: 0, y: -9 }),
    ]),
    here,
  ),
  group('nodeMask', spot('nodeTouch', { width: 10, height: 10 }), { ...here, width: 2400, height: 1200 }),
]);
