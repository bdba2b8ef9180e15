import { piece } from '@/kit/piece';
import { color } from '@/kit/style';
import { scenePicture } from '@/kit/windowSky';
import { area, bubble, card, column, flat, group, icon, image, mainButton, panel, plainButton, say, text } from '@/kit/words';

const line = <const N extends '1' | '2' | '3'>(n: N, which: string) =>
  group(`nodelabel${n}`, card([icon(which, 34), text(`labelTip${n}`, 'label', { width: 392 })], { row: true, width: 468, height: 56, gap: 12 }));

export default area({ width: 1024, height: 576 }, [
  flat(0x2a2140, { width: 2560, height: 1160, x: 0, y: 0 }),
  piece(() => scenePicture('hospital', 1440)),
  flat(0x2a2140, { width: 2560, height: 1160, x: 0, y: 0, opacity: 110 }),
  image('spriteDoctor', { width: 270, height: 310 }, { x: -330, y: -133, path: 'portrait/FirstAidDoctor/talk' }),
  group(
    'nodeSheet',
    panel(
      [
        say('永兴医院', 'name'),
        text('labelHello', 'body', { first: '醒了？先躺着。\n怎么治，你说了算。', textAlign: 'center' }),
        line('1', 'mood'),
        line('2', 'health'),
        line('3', 'food'),
        column(
          [
            group('nodeAd', mainButton('buttonAd', '有人帮，免费治', { width: 300, height: 58, icon: 'video', label: 'labelAd' })),
            plainButton('buttonSelf', '自己付钱', { width: 300, height: 46, label: 'labelSelf' }),
            mainButton('buttonClose', '出院', { width: 200, height: 58, label: 'labelClose' }),
          ],
          { gap: 10 },
        ),
      ],
      { width: 510, gap: 12, padding: { left: 20, right: 20, top: 34, bottom: 24 } },
    ),
    { x: 70, y: 0 },
  ),
  group('nodeFail', bubble('plateRed', [say('你晕倒了', 'heading', { color: color.white })], { width: 260, height: 56, justify: 'center' }), {
    x: 70,
    y: 166,
  }),
]);
