import { windowDialog } from '@/kit/screens';
import { column, group, image, mainButton, plainButton, row, text } from '@/kit/words';

export default windowDialog({ title: '今天客人大方', width: 440, closable: false, padding: { left: 24, right: 24, top: 46, bottom: 24 } }, [
  row([image('spriteIcon', 84), column([text('labelName', 'name'), text('labelWhat', 'body', { width: 240 })], { gap: 6 })], { gap: 18 }),
  group('nodeBtns', row([plainButton('button1', '不用了'), mainButton('button2', '系上', { icon: 'video', width: 170, height: 56 })], { gap: 14 })),
]);
