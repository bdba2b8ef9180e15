/*
 * Lays out a window with a framed picture, and a name and a centred description below it.
 */
import { windowDialog } from '@/kit/screens';
import { bubble, image, text } from '@/kit/words';

export default windowDialog({ title: '奖励', width: 400, gap: 12 }, [
  bubble('insetLight', [image('spriteIcon', 96)], { width: 132, height: 132, padding: 18 }),
  text('labelName', 'name'),
  text('labelDesc', 'body', { width: 330, textAlign: 'center' }),
]);
