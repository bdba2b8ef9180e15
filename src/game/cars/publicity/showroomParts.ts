import { figure } from '@/kit/figure';
import { list } from '@/kit/list';
import type { Pieces } from '@/kit/piece';
import { color } from '@/kit/style';
import { area, column, image, panel, picture, price, row, say, space, text } from '@/kit/words';
import { spoken } from '../parts/spoken';

/** A car on its stage, the other cars at the left, and a panel about the car at the right. `children` stand at the end of the panel. */
export const showroom = <const P extends Pieces>(children: P) =>
  area({ width: 984, height: 492 }, [
    list('nodeList', { width: 184, height: 440, cell: [176, 110], gap: 4, x: -400, y: 6 }),
    picture('game/garage/stage', { x: -76, y: -138 }),
    image('spriteName', { width: 250, height: 70 }, { x: -160, y: 196 }),
    image('spriteCar', { width: 410, height: 240 }, { x: -76, y: -26 }),
    figure('figureSeller', 0.88, { x: 162, y: -226 }),
    spoken('labelSeller', 108),
    panel(
      [
        text('labelTrait', 'name', { width: 228, size: 19, lineHeight: 25, color: color.leafDark }),
        text('labelDesc', 'body', { width: 228 }),
        space(),
        row([say('一辆', 'title'), price('labelPrice', { big: true })], { gap: 14 }),
        column(children, { gap: 8, items: 'start' }),
      ],
      { width: 264, height: 470, gap: 8, items: 'start', x: 356, y: 0 },
    ),
  ]);
