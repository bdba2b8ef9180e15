/*
 * Lays out a full-screen dialog with the car before a picture of rays, a row of five piece cards,
 * and a panel with the car's texts and two buttons. `piece` puts its number into the widget names,
 * so the view class can fill the cards in a loop.
 */
import { fullScreenDialog } from '@/kit/screens';
import { color } from '@/kit/style';
import { area, bubble, group, image, mainButton, panel, picture, plainButton, row, say, space, text } from '@/kit/words';
import { master } from '../parts/master';

/** One of the five pieces: how many the player has, and how many are needed. */
const piece = <const N extends 1 | 2 | 3 | 4 | 5>(n: N) =>
  group(
    `nodePart${n}`,
    area({ width: 108, height: 118 }, [
      bubble('card', [], { width: 104, height: 114, x: 0, y: 0 }),
      image(`spritePart${n}`, 54, { x: 0, y: 18 }),
      text(`labelPartName${n}`, 'note', { size: 14, width: 98, textAlign: 'center', overflow: 'shrink', x: 0, y: -22 }),
      row([text(`labelHave${n}`, 'number', { size: 16 }), text(`labelNeed${n}`, 'number', { size: 16 })], { gap: 0, x: 0, y: -42 }),
    ]),
    { x: -370 + 114 * (n - 1), y: -176 },
  );

/**
 * The cards are 108 wide and stand 114 apart from x = -370, which leaves gaps of 6 and puts the
 * fifth at -370 + 114 * 4 = 86.
 */
export default fullScreenDialog({ title: '传说中的车', ground: 'game/garage/workshop' }, [
  area({ width: 984, height: 492 }, [
    group('nodeRays', picture('2d/ui/kit/rays', { width: 420, height: 420 }), { x: -142, y: 36 }),
    group('nodeGhost', image('spriteCar', { width: 430, height: 252 }), { x: -142, y: 50 }),
    image('spritePublicize', { width: 132, height: 99 }, { x: -400, y: 168 }),
    piece(1),
    piece(2),
    piece(3),
    piece(4),
    piece(5),
    master,
    panel(
      [
        image('spriteName', { width: 200, height: 56 }),
        say('汽车信息', 'note'),
        text('labelDesc', 'body', { width: 232 }),
        say('汽车特色', 'note'),
        text('labelKeywords', 'label', { width: 232, color: color.leafDark }),
        space(),
        plainButton('buttonGo', '去拆车', { width: 228, height: 48 }),
        mainButton('buttonMerge', '合成零件', { width: 228, height: 56 }),
      ],
      { width: 264, height: 480, gap: 8, items: 'start', x: 362, y: 0, padding: { left: 16, right: 16, top: 16, bottom: 20 } },
    ),
  ]),
]);
