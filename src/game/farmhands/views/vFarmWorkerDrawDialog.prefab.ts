import { windowDialog } from '@/kit/screens';
import { color } from '@/kit/style';
import {
  area,
  blueButton,
  bubble,
  column,
  group,
  image,
  inset,
  mainButton,
  picture,
  plainButton,
  price,
  richText,
  row,
  say,
  text,
} from '@/kit/words';

const FACE = { width: 156, height: 168 };
/** A worker whom a draw may bring. */
const preview = <const S extends string, const N extends string, const I extends string>(sprite: S, name: N, identity: I) =>
  area({ width: FACE.width, height: FACE.height + 34 }, [
    picture('game/farmhands/welcome', { ...FACE, x: 0, y: 17 }),
    image(sprite, 118, { x: 0, y: 22 }),
    bubble('plate', [text(name, 'title', { color: color.white })], {
      x: 0,
      y: -58,
      height: 36,
      padding: { left: 14, right: 14, bottom: 4 },
      justify: 'center',
    }),
    text(identity, 'note', { width: 150, textAlign: 'center', overflow: 'shrink', x: 0, y: -90 }),
  ]);
const tool = <const S extends string>(sprite: S) => bubble('slot', [image(sprite, 46)], { width: 66, height: 66, padding: 8, justify: 'center' });

export default area({ width: 1024, height: 576 }, [
  windowDialog(
    { title: '猎头新员工', keeper: { who: 'Agronomist', says: '都是熟人，就是不太闲得住。' }, money: true, width: 820, height: 446, gap: 12 },
    [
      row(
        [
          row(
            [
              preview('spriteHeadIcon1', 'labelName1', 'labelIdentity1'),
              preview('spriteHeadIcon2', 'labelName2', 'labelIdentity2'),
              preview('spriteHeadIcon3', 'labelName3', 'labelIdentity3'),
            ],
            { gap: 10 },
          ),
          inset(
            [
              say('空手也不会回来', 'note'),
              row([tool('spriteItem1'), tool('spriteItem2')], { gap: 8 }),
              row([tool('spriteItem3'), tool('spriteItem4')], { gap: 8 }),
            ],
            { width: 170, height: 202, gap: 8, padding: 10, justify: 'center' },
          ),
        ],
        { gap: 20 },
      ),
      row([richText('richTextTip', 'label', { width: 460 }), plainButton('buttonRatio', '看看机会', { width: 130, height: 46, size: 18 })], {
        width: 740,
        spread: true,
        height: 50,
      }),
      row(
        [
          column([blueButton('buttonSingleDraw', '找一位', { width: 230, height: 60 }), price('labelSingleDraw')], { gap: 4 }),
          column(
            [
              area({ width: 260, height: 60 }, [
                mainButton('buttonTenDraw', '找十位', { width: 260, height: 60, x: 0, y: 0 }),
                group(
                  'spriteDiscount',
                  bubble('ribbon', [say('头一回九折', 'note', { color: color.white })], {
                    height: 26,
                    padding: { left: 10, right: 10 },
                    justify: 'center',
                  }),
                  { x: 92, y: 30 },
                ),
              ]),
              price('labelTenPrice'),
            ],
            { gap: 4 },
          ),
        ],
        { gap: 24 },
      ),
    ],
  ),
]);
