/*
 * A window with rays behind an icon, then a name and a description; as it isn't `closable`,
 * `buttonSure` is there to end it.
 */
import { windowDialog } from '@/kit/screens';
import { area, image, mainButton, text } from '@/kit/words';

export default windowDialog({ title: '新的按钮', width: 400, gap: 8, closable: false }, [
  area({ width: 200, height: 150 }, [image('spriteLight', 190, { path: '2d/ui/kit/rays', x: 0, y: 0 }), image('spriteIcon', 92, { x: 0, y: 0 })]),
  text('labelName', 'name'),
  text('labelDesc', 'body', { width: 340, textAlign: 'center' }),
  mainButton('buttonSure', '收好', { width: 180, height: 56 }),
]);
