/*
 * Builds the window for a received packet: the giver at the left, the envelope with its greeting
 * at the right, and two prize cards above the button.
 */
import { figure } from '@/kit/figure';
import { windowDialog } from '@/kit/screens';
import { hex } from '@/kit/style';
import { area, bubble, image, mainButton, picture, row, text } from '@/kit/words';

/**
 * The const type parameters keep both names as literals, so the view gets typed fields such as
 * spriteGold and labelGold.
 */
const prize = <const S extends string, const L extends string>(sprite: S, label: L) =>
  bubble('card', [image(sprite, 58), text(label, 'bigNumber')], { row: true, gap: 8, width: 168, height: 82, justify: 'center' });

export default windowDialog({ title: '街坊塞给你的', width: 520, red: true, gap: 12 }, [
  area({ width: 460, height: 250 }, [
    figure('figureGiver', 0.86, { x: -150, y: -124, right: true }),
    picture('game/newyear/envelopeFront', { x: 82, y: 0 }),
    text('labelWord', 'title', { color: hex('#ffe9a8'), width: 190, textAlign: 'center', x: 82, y: -78 }),
  ]),
  row([prize('spriteGold', 'labelGold'), prize('spriteItem', 'labelItem')], { gap: 14 }),
  mainButton('buttonTake', '不要不要……收下', { width: 240, height: 58 }),
]);
