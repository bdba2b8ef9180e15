import { windowDialog } from '@/kit/screens';
import { group, image, mainButton, plainButton, row, text } from '@/kit/words';

export default windowDialog({ title: '标题', width: 440, closable: false, gap: 20, padding: { left: 24, right: 24, top: 46, bottom: 28 } }, [
  text('labelContent', 'body', { width: 392, textAlign: 'center' }),
  group(
    'nodeBtns',
    row(
      [
        plainButton('button1', '取消', { width: 178, height: 54, label: 'label1' }),
        mainButton('button2', '确定', { width: 178, height: 54, label: 'label2' }),
      ],
      { gap: 16 },
    ),
  ),
  image('spriteAd', 26, { path: 'icon/video', x: 198, y: -58, hidden: true }),
]);
