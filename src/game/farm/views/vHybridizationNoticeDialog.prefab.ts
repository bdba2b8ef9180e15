import { list } from '@/kit/list';
import { color } from '@/kit/style';
import { area, closeButton, column, group, icon, image, row, rule, say, space, text } from '@/kit/words';
import { openBook } from './book';

const WIDTH = 350;
const thing = <const N extends string>(field: N) => area({ width: 82, height: 96 }, [image(field, 78, { x: 0, y: 0 })]);

export default openBook(
  closeButton('buttonBack'),
  [
    say('试成了的', 'name'),
    area({ width: 354, height: 320 }, [
      list('nodeList', { width: 354, height: 320, cell: [354, 55], gap: -1, padding: 3, x: 0, y: 0 }),
      group('nodeNothing', column([icon('seedling', 64), say('还没人敢第一个来。', 'label')], { gap: 8 }), { x: 0, y: 0 }),
    ]),
  ],
  [
    text('labelTask', 'name'),
    rule(WIDTH),
    space(),
    row(
      [
        thing('spriteItemIcon1'),
        say('+', 'bigNumber'),
        thing('spriteItemIcon2'),
        say('=', 'bigNumber'),
        area({ width: 110, height: 110 }, [
          image('spriteResult', 104, { x: 0, y: 0 }),
          text('labelMystery', 'bigNumber', { size: 44, color: color.white, x: 0, y: 2 }),
        ]),
      ],
      { gap: 8 },
    ),
    text('labelTip', 'label', { width: WIDTH, textAlign: 'center' }),
    space(),
  ],
);
