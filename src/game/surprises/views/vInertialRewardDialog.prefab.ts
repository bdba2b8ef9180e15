/*
 * Lays out the prize window. As closable is false, buttonSure is the way out that the layout
 * itself offers.
 */
import { windowDialog } from '@/kit/screens';
import { area, group, image, mainButton, text } from '@/kit/words';

export default windowDialog({ title: '箱子里有', width: 400, closable: false, gap: 12 }, [
  area({ width: 220, height: 170 }, [
    group('nodeLight', image('spriteLight', 210, { path: '2d/ui/kit/rays' }), { x: 0, y: 0 }),
    image('spriteIcon', 96, { x: 0, y: 0 }),
  ]),
  text('labelName', 'name'),
  text('labelAmount', 'bigNumber'),
  mainButton('buttonSure', '收下', { width: 200 }),
]);
