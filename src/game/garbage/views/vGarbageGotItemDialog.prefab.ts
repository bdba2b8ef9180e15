/*
 * Lays out the window for a find: icon and text above two alternative button rows, of which the
 * dialog class shows the one that fits the ad mode.
 */
import { windowDialog } from '@/kit/screens';
import { blueButton, column, group, image, mainButton, row, text } from '@/kit/words';

const size = { width: 150 } as const;
/**
 * Keeps the button's exact name in the type, so the dialog class can use it as a field.
 */
const has = <const B extends string>(button: B) => mainButton(button, '收下', size);

export default windowDialog(
  { title: '弯腰有喜', width: 440, closable: false, gap: 18, keeper: { who: 'role', says: '弯个腰，不亏。', face: 'happy' } },
  [
    column([image('spriteIcon', 84), text('labelDesc', 'title', { width: 380, textAlign: 'center' })], { gap: 10 }),
    group('nodeBtnsViewAds1', row([blueButton('buttonNativeBanner1', '查看广告', size), has('buttonAd1')], { gap: 16 })),
    group(
      'nodeBtnsViewAds2',
      row([blueButton('buttonNativeBanner2', '查看广告', { ...size, label: 'labelNative2' }), has('buttonAd2')], { gap: 16 }),
    ),
  ],
);
