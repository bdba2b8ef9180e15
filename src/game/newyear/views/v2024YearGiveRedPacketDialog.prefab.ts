/*
 * Builds the street scene in which a packet is filled: both figures, the envelope between them,
 * and the controls below. The envelope is layered from back to front: its back, the outer notes,
 * the inner notes, the middle note, the extra item and then its front, which covers the lower part
 * of what sticks out. The torn seam and the row of greetings start hidden, and the view shows them
 * when they are needed.
 */
import { amountPicker } from '@/kit/fields';
import { figure } from '@/kit/figure';
import { standing } from '@/kit/people';
import { sign } from '@/kit/screens';
import { hex } from '@/kit/style';
import { area, bubble, closeButton, group, icon, image, mainButton, panel, picture, pill, plainButton, row, text, touchable } from '@/kit/words';

/**
 * The x given here stays in use: the view reads it to decide how far a note tilts, left notes one
 * way and right notes the other. Height and angle are overwritten whenever the sum changes, so y
 * is just the starting place.
 */
const note = <const N extends string>(field: N, color: 'Pink' | 'Green', x: number) =>
  image(field, { width: 92, height: 132 }, { path: `game/newyear/note${color}`, x, y: 40 });

/** The envelope. The view moves banknotes out of it, and shows a torn seam when it is full. */
const envelope = area({ width: 260, height: 250 }, [
  picture('game/newyear/envelopeBack', { x: 0, y: 0 }),
  note('spriteNote4', 'Pink', -64),
  note('spriteNote5', 'Green', 64),
  note('spriteNote2', 'Green', -36),
  note('spriteNote3', 'Pink', 36),
  note('spriteNote1', 'Pink', 0),
  image('spriteExtraItem1', 76, { x: 74, y: 96 }),
  picture('game/newyear/envelopeFront', { x: 0, y: 0 }),
  group(
    'nodeSeam',
    area({ width: 2, height: 2 }, [picture('game/newyear/seam', { x: -112, y: -24 }), picture('game/newyear/seam', { x: 112, y: -24 })]),
    {
      x: 0,
      y: 0,
      hidden: true,
    },
  ),
  text('labelBlessing', 'title', { color: hex('#ffe9a8'), width: 186, textAlign: 'center', x: 0, y: -76 }),
]);

/**
 * The text 祝福 is a filler that the view replaces with a short greeting. Limiting n to 1, 2 or 3
 * gives the view exactly the typed names it uses.
 */
const word = <const N extends 1 | 2 | 3>(n: N) => plainButton(`buttonOption${n}`, '祝福', { width: 158, height: 52, label: `labelOption${n}` });

/**
 * The groups nodeOption and nodeAbout share the place (0, -122), so one has to be hidden whenever
 * the other is shown. The lower panel needs 500 + 18 + 150 = 668 of its 712.
 */
export default area({ width: 1024, height: 576 }, [
  picture('game/newyear/street', { x: 0, y: 0 }),
  figure('figureRole', 1.12, { x: -414, y: -258, right: true }),
  figure('figureOther', 1.12, { x: 418, y: -258 }),
  standing('other', { who: 'role', says: '' }, { width: 2, widest: 210, x: 392, y: 80 }),
  group('nodeEnvelope', envelope, { x: 0, y: 52 }),
  group('nodeOption', row([word(1), word(2), word(3)], { gap: 10 }), { x: 0, y: -122, hidden: true }),
  group(
    'nodeAbout',
    row(
      [
        plainButton('buttonSelectWord', '写句祝福', { width: 156, height: 52, icon: 'pencil' }),
        touchable(
          'buttonAddExtraItem',
          bubble('button-plain', [icon('backpack', 28), text('labelExtra', 'title', { first: '添件东西' })], {
            row: true,
            width: 166,
            height: 52,
            gap: 6,
            justify: 'center',
            padding: { bottom: 5 },
          }),
        ),
      ],
      { gap: 14 },
    ),
    { x: 0, y: -122 },
  ),
  panel([amountPicker('pickerMoney', { width: 500 }), mainButton('buttonOk', '送出', { width: 150, height: 62 })], {
    row: true,
    width: 712,
    height: 96,
    gap: 18,
    justify: 'center',
    x: 0,
    y: -212,
  }),
  sign('送红包', { red: true, width: 170, x: -410, y: 246, anchor: 'LLT' }),
  pill('labelMoney', 'coin', { x: 330, y: 248, width: 140, anchor: 'LRT' }),
  closeButton('buttonClose', { x: 464, y: 246, anchor: 'LRT' }),
]);
