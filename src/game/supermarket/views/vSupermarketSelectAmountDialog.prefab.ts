import { amountPicker } from '@/kit/fields';
import { area, bubble, closeButton, image, mainButton, picture, price, row, say, text } from '@/kit/words';

/** The till's receipt: it rolls out over the counter. */
export default area({ width: 1024, height: 576 }, [
  area({ width: 292, height: 292, x: 352, y: -126 }, [
    picture('game/supermarket/receipt', { x: 0, y: 0 }),
    bubble('inset', [image('spriteShopIcon', 62)], { width: 78, height: 78, padding: 8, x: -94, y: 96 }),
    text('labelItemName', 'name', { width: 180, overflow: 'shrink', x: 44, y: 118 }),
    text('labelDesc', 'note', { width: 180, x: 44, y: 82 }),
    amountPicker('picker', { width: 272, onKnob: true, x: 0, y: 20 }),
    text('labelMin', 'note', { x: -62, y: -10 }),
    text('labelMax', 'note', { x: 62, y: -10 }),
    row([say('总价:', 'title'), price('labelPrice', { big: true })], { width: 256, spread: true, x: 0, y: -52 }),
    mainButton('buttonOk', '买下', { width: 264, height: 56, x: 0, y: -101 }),
    closeButton('buttonClose', { x: 130, y: 138 }),
  ]),
]);
