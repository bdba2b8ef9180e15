/*
 * Lays out the night scene of the hug, with four magpies under the couple. Her figure is part of
 * the layout, while nodeHim is an empty spot mirrored at x -34 where the dialog adds the player.
 * The speech bubble is moved by the dialog for each line.
 */
import { figure } from '@/kit/figure';
import { area, bubble, group, picture, spot, text } from '@/kit/words';

export default area({ width: 1024, height: 576 }, [
  picture('game/qixi/night', { x: 0, y: 0 }),
  group(
    'nodeSpine',
    area({ width: 10, height: 10 }, [
      picture('game/qixi/magpie', { x: -170, y: -128 }),
      picture('game/qixi/magpie', { x: -64, y: -140 }),
      picture('game/qixi/magpie', { x: 60, y: -140 }),
      picture('game/qixi/magpie', { x: 168, y: -128 }),
      figure('figureHer', 1.14, { x: 34, y: -118 }),
      spot('nodeHim', { x: -34, y: -118 }),
    ]),
    { x: 0, y: -40 },
  ),
  group(
    'nodeNpcDialogue',
    bubble('speech', [text('labelWord', 'story')], { speaker: 'below', padding: { left: 20, right: 20, top: 10, bottom: 14 } }),
    {
      x: 0,
      y: 196,
    },
  ),
]);
