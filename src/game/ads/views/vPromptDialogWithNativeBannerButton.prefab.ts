/*
 * Lays out a prompt with a text, a hidden place for another game and two buttons. The answer
 * button and its video mark share the group `nodeSure`, so that hiding the group removes both,
 * while the mark can also be hidden alone.
 */
import { windowDialog } from '@/kit/screens';
import { area, blueButton, group, image, mainButton, row, spot, text } from '@/kit/words';

export default windowDialog({ title: '提示', width: 480, gap: 20, padding: { left: 24, right: 24, top: 46, bottom: 28 } }, [
  text('labelContent', 'body', { width: 420, textAlign: 'center' }),
  group('nodeJumpOtherGame', spot('nodeJumpPlace', { width: 90, height: 90 }), { hidden: true }),
  row(
    [
      blueButton('buttonNativeBanner', '查看广告', { width: 170, height: 54 }),
      group(
        'nodeSure',
        area({ width: 190, height: 54 }, [
          mainButton('buttonSure', '确定', { width: 190, height: 54, label: 'labelSure', x: 0, y: 0 }),
          image('spriteAd', 26, { path: 'icon/video', x: -74, y: 3 }),
        ]),
      ),
    ],
    { gap: 16 },
  ),
]);
