/*
 * Fills the salon with what the dyeing dialog needs: the mirror with the colour's name below it,
 * the list of dyes on the right and the card of the chosen dye. The card and the note for an empty
 * list start hidden, and vHairDyeDialog shows them when they apply.
 */
import { list } from '@/kit/list';
import { color } from '@/kit/style';
import { area, bubble, group, image, mainButton, panel, picture, plainButton, price, row, say, text } from '@/kit/words';
import { mirror } from '../Reflection';
import { salon } from '../salon';

/**
 * No chair position is given, so the player sits at the default x of -318, clear of the mirror at
 * 64 and the list at 284.
 */
export default salon([
  mirror('reflection', 1, { x: 64, y: 84 }),
  row([image('spriteColor', 30), text('labelColorName', 'title')], { gap: 8, x: 60, y: -46 }),
  panel([group('nodeList', list('hairDyeReuseList', { width: 190, height: 292, cell: [90, 90], columns: 2, gap: 0 }))], {
    width: 214,
    height: 316,
    x: 284,
    y: 36,
  }),
  group('nodeEmpty', say('颜色还空着呢。\n先去调一瓶吧。', 'body', { width: 160, textAlign: 'center', color: color.ink2 }), {
    x: 284,
    y: 36,
    hidden: true,
  }),
  plainButton('buttonMakeHairDye', '调色', { width: 190, height: 52, x: 284, y: -166 }),
  group(
    'nodeSelectInfo',
    area({ width: 250, height: 132 }, [
      bubble('card', [], { width: 250, height: 132, x: 0, y: 0 }),
      group('nodeLight', picture('2d/ui/kit/rays', { width: 96, height: 96 }), { x: -72, y: 6 }),
      image('spriteHairIcon', 190, { x: -72, y: -46 }),
      text('labelDesc', 'note', { width: 132, x: 44, y: 18, color: color.ink }),
      price('labelCost', { color: color.ink, x: 44, y: -38 }),
    ]),
    { x: 44, y: -176, hidden: true },
  ),
  mainButton('buttonDyeHair', '染发', { width: 190, x: 284, y: -232 }),
]);
