/*
 * Builds the countdown window: a portrait that can be tapped beside two texts, with the main
 * button and a help sign below. The countdown reads 00:00:00 until the view first writes to it.
 * The help bubble starts hidden and hangs above its sign.
 */
import { windowDialog } from '@/kit/screens';
import { color } from '@/kit/style';
import { area, bubble, column, group, icon, inset, mainButton, picture, row, say, text, touchable } from '@/kit/words';

/**
 * The upper row takes 150 + 18 + 380 = 548 of the 600. The help button is centred at 238, so its
 * right edge is at 267, inside the lower area's half width of 280.
 */
export default windowDialog(
  {
    title: '春节晚会',
    red: true,
    width: 600,
    gap: 16,
    keeper: { who: 'NPCxiaoye', says: '稿子背完了，就差你了。', face: 'happy', at: 'streetAtNight' },
  },
  [
    row(
      [
        touchable('buttonLion', area({ width: 150, height: 150 }, [picture('portrait/GalaHead/face', { width: 150, height: 150, x: 0, y: 0 })])),
        inset(
          [text('labelTip', 'title', { width: 340, textAlign: 'center' }), text('labelCountdown', 'bigNumber', { size: 50, first: '00:00:00' })],
          {
            width: 380,
            gap: 10,
          },
        ),
      ],
      { gap: 18 },
    ),
    area({ width: 560, height: 58 }, [
      mainButton('buttonOk', '去占个座', { width: 220, height: 58, x: 0, y: 0 }),
      touchable(
        'buttonTip',
        area({ width: 58, height: 58 }, [
          group('nodeTip1', icon('red-question-mark', 40), { x: 0, y: 0 }),
          group(
            'nodeTip',
            bubble('toast', [column([say('坐下来才看得全。第一排会被问话，答了有赏。', 'label', { color: color.white, width: 230 })])], {
              padding: 14,
            }),
            { x: -40, y: 66, hidden: true },
          ),
        ]),
        { x: 238, y: 0 },
      ),
    ]),
  ],
);
