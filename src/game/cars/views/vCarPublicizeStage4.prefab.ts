/*
 * A showroom with two labelled bars and two buttons, and on top of it two pictures and a bubble
 * for the number sold.
 */
import { bar } from '@/kit/controls';
import { color } from '@/kit/style';
import { area, bubble, image, mainButton, okButton, richText, row, say } from '@/kit/words';
import { showroom } from '../publicity/showroomParts';

/**
 * `const N` keeps the field name as a literal type, so the view class gets typed members such as
 * `barSpeed`.
 */
const reading = <const N extends string>(says: string, field: N) =>
  row([say(says, 'note'), bar(field, { width: 148, height: 13, fill: color.plate })], { gap: 8 });

export default area({ width: 984, height: 492 }, [
  showroom([
    reading('跑多快', 'barSpeed'),
    reading('起步劲', 'barPull'),
    mainButton('buttonBuy', '买一辆', { width: 228, height: 56 }),
    okButton('buttonPickUp', '提车', { width: 228, height: 48 }),
  ]),
  image('spritePic1', { width: 120, height: 90 }, { x: 26, y: 196 }),
  image('spritePic2', { width: 120, height: 90 }, { x: 150, y: 192 }),
  bubble('toast', [richText('richTextSold', 'title', { width: 190 })], { width: 210, height: 42, padding: 4, x: -76, y: -216 }),
]);
