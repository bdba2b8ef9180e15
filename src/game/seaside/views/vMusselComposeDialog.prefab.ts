/*
 * Lays out the jewellery bench: a list of pieces on the left and, on the right, the chosen piece
 * with its materials, its odds and its price. nodeItemInfo and nodeHint share the lower half of
 * the right side; the first starts hidden and the hint visible, and the class swaps them once a
 * piece is chosen. The rays behind the piece start hidden for the same reason. The small builders
 * at the top keep their names as literal types, so the class can reach the numbered fields without
 * casts.
 */
import { list } from '@/kit/list';
import { missingThing, standing } from '@/kit/people';
import { fullScreenDialog } from '@/kit/screens';
import { hex } from '@/kit/style';
import { area, bubble, column, deco, flat, group, image, inset, mainButton, panel, picture, price, row, say, text, touchable } from '@/kit/words';

/**
 * Builds one tile with a picture, a name and a count of held against needed. The tile is wrapped
 * in a group so that the class can hide it whole when a piece needs fewer than four materials.
 */
const material = <const N extends 1 | 2 | 3 | 4>(n: N) =>
  group(
    `nodeMaterial${n}`,
    inset([image(`spriteMaterial${n}`, 40), text(`labelMaterial${n}`, 'note', { size: 14 }), text(`labelHeld${n}`, 'number', { size: 15 })], {
      width: 82,
      height: 92,
      padding: 4,
      gap: 1,
    }),
  );
/**
 * A fixed caption over a number that the class fills in.
 */
const odds = <const F extends string>(says: string, field: F) => column([say(says, 'note'), text(field, 'number')], { gap: 0 });

/**
 * The list fits three cells of 122 with two gaps of 8, 382 in all, into its width of 396. The four
 * materials and the lucky pearl take 5 * 82 + 4 * 8 = 442 of the 500 on the right.
 */
export default fullScreenDialog({ title: '珍珠加工', money: true, ground: 'game/mussel/shop' }, [
  panel([list('nodeComposites', { width: 396, height: 456, cell: [122, 136], columns: 3, gap: 8 })], { width: 432, height: 488 }),
  panel(
    [
      area({ width: 500, height: 456 }, [
        // The bench on which the jewellery and the keeper stand.
        bubble('inset', [], { width: 484, height: 190, x: 0, y: 135 }),
        flat(hex('#c98d5c'), { width: 484, height: 10, x: 0, y: 60 }),
        flat(hex('#e2b47a'), { width: 484, height: 8, x: 0, y: 68 }),
        picture('game/mussel/bust', { width: 195, height: 150, x: -130, y: 146 }),
        group('spriteLight', deco('rays', { width: 150, height: 150 }), { x: -130, y: 152, hidden: true }),
        image('spriteIcon', 84, { x: -130, y: 146 }),
        standing('keeper', { who: 'MusselKeeper', says: '手要稳，心要更稳。' }, { width: 110, widest: 100, beside: true, x: 56, y: 133 }),
        group(
          'nodeItemInfo',
          area({ width: 500, height: 280 }, [
            column([text('labelName', 'title'), text('labelDesc', 'note', { width: 440, textAlign: 'center' })], { gap: 2, x: 0, y: 112 }),
            row(
              [
                material(1),
                material(2),
                material(3),
                material(4),
                group(
                  'nodeLuckyPearl',
                  inset([image('spriteLuck', 40), say('幸运珠', 'note', { size: 14 }), text('labelLuck', 'number', { size: 15 })], {
                    width: 82,
                    height: 92,
                    padding: 4,
                    gap: 1,
                  }),
                ),
              ],
              { gap: 8, x: 0, y: 34 },
            ),
            row(
              [
                odds('成功', 'labelRatio1'),
                odds('失败', 'labelRatio2'),
                odds('大成功', 'labelRatio3'),
                touchable(
                  'buttonUseLuck',
                  area({ width: 136, height: 48 }, [
                    deco('checkOff', { x: -46, y: 0 }),
                    group('nodeUseLuck', deco('checkOn'), { x: -46, y: 0 }),
                    say('用幸运珠', 'note', { x: 22, y: 0 }),
                  ]),
                ),
              ],
              { gap: 26, x: 0, y: -44 },
            ),
            row([mainButton('buttonCompose', '加工', { width: 200, height: 60 }), price('labelComposePrice', { big: true })], {
              gap: 18,
              x: 0,
              y: -108,
            }),
          ]),
          { x: 0, y: -92, hidden: true },
        ),
        group('nodeHint', column([missingThing('ring'), say('左边挑一件，我给你算算料。', 'body')], { gap: 12 }), { x: 0, y: -70 }),
      ]),
    ],
    { width: 536, height: 488 },
  ),
]);
