import { inPlace } from '@/kit/people';
import { windowDialog } from '@/kit/screens';
import { image, mainButton, text } from '@/kit/words';

export default windowDialog({ title: '考试成绩', width: 500, closable: false, gap: 14, padding: { left: 28, right: 28, top: 52, bottom: 28 } }, [
  inPlace('site', image('spriteResult', { width: 150, height: 173 }), { width: 280, height: 196 }),
  text('labelScore', 'bigNumber', { size: 32 }),
  text('labelTip', 'body', { width: 440, textAlign: 'center' }),
  mainButton('buttonClose', '关 闭', { width: 160 }),
]);
