import { windowDialog } from '@/kit/screens';
import { blueButton, group, image, mainButton, plainButton, row, text } from '@/kit/words';

/**
 * Two buttons of 178 and the gap of 16 take 372 of the 392 that the side paddings leave.
 */
export default windowDialog({ title: '标题', width: 440, gap: 20, padding: { left: 24, right: 24, top: 46, bottom: 28 } }, [
  text('labelContent', 'body', { width: 392, textAlign: 'center' }),
  group(
    'nodeBtns',
    row(
      [
        plainButton('button1', '取消', { width: 178, height: 54, label: 'labelBtn1' }),
        mainButton('button2', '确定', { width: 178, height: 54, label: 'labelBtn2' }),
        image('spriteAd', 30, { path: 'icon/video', x: 172, y: 22, hidden: true }),
      ],
      { gap: 16 },
    ),
  ),
  blueButton('buttonNativeBanner', '查看广告', { width: 178 }),
]);
