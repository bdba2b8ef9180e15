/*
 * Lays out the window for a fresh catch: a picture on turning rays, name and weight, a row of size
 * badges, then description and price. The dialog class fills the texts and switches the badges by
 * their node names.
 */
import { windowDialog } from '@/kit/screens';
import { color } from '@/kit/style';
import { area, bubble, group, image, mainButton, row, say, text } from '@/kit/words';

/**
 * Builds one badge. It starts hidden, so no verdict on the size shows before the class has
 * compared the weight.
 */
const mark = <const N extends string>(name: N, words: string, skin: 'chip' | 'ribbon') =>
  group(
    name,
    bubble(skin, [say(words, 'note', { color: skin === 'ribbon' ? color.white : color.ink })], { height: 26, padding: { left: 10, right: 10 } }),
    { hidden: true },
  );

export default area({ width: 1024, height: 576 }, [
  windowDialog({ title: '钓到了', width: 380, gap: 10, padding: { left: 24, right: 24, top: 44, bottom: 26 } }, [
    area({ width: 200, height: 150 }, [image('spriteLight', 190, { x: 0, y: 0, path: '2d/ui/kit/rays' }), image('spriteIcon', 124, { x: 0, y: 0 })]),
    row([text('labelName', 'name'), text('labelWeight', 'bigNumber')], { gap: 10 }),
    row([mark('nodeLow', '小家伙', 'chip'), mark('nodeMiddle', '正好', 'chip'), mark('nodeHeavy', '大家伙！', 'ribbon')], { height: 28 }),
    text('labelDesc', 'label', { width: 316, textAlign: 'center' }),
    text('labelWorth', 'note'),
    mainButton('buttonSure', '收下', { width: 180 }),
  ]),
]);
