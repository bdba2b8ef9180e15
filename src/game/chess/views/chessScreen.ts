import { color } from '@/kit/style';
import { area, card, column, dangerButton, gap, group, image, picture, plainButton, price, row, say, text } from '@/kit/words';

const WIDTH = 220;
const banner = <const N extends string>(field: N, words: string, ink: number) =>
  group(field, card([say(words, 'heading', { color: ink, size: 40 })], { padding: { left: 46, right: 46, top: 20, bottom: 24 } }), {
    x: 0,
    y: 0,
    hidden: true,
  });

/** A board in the park, who sits behind it, and the player with what he can do. */
export const chessScreen = area({ width: 1024, height: 576 }, [
  picture('scene/park', { x: 0, y: 0 }),
  group(
    'nodeOpponent',
    card([image('spritePlayer1', 110), text('labelNamePlayer1', 'name'), say('黑方', 'note'), text('labelThinks', 'label')], {
      gap: 6,
      width: WIDTH,
      padding: 14,
    }),
    { x: -380, y: 130, anchor: 'LL' },
  ),
  group('nodeChess', picture('game/chess/board'), { x: 0, y: 0 }),
  group(
    'nodeSelf',
    card(
      [
        image('spritePlayer2', 90),
        text('labelNamePlayer2', 'title'),
        say('红方，先走', 'note'),
        group('nodeReward', row([say('赢一盘', 'label'), price('labelRewardAmount')], { gap: 8 })),
      ],
      { gap: 5, width: WIDTH, padding: 12 },
    ),
    { x: 380, y: 150, anchor: 'LR' },
  ),
  group(
    'nodeUi',
    column(
      [
        plainButton('buttonRegret', '悔一步', { width: 190, icon: 'video' }),
        plainButton('buttonRestart', '替他走一步', { width: 190, icon: 'video' }),
        gap(4),
        dangerButton('buttonGiveUp', '认输', { width: 190 }),
      ],
      { gap: 12 },
    ),
    { x: 380, y: -160, anchor: 'LR' },
  ),
  banner('nodeWin', '赢了！', color.leafDark),
  banner('nodeLose', '输了', color.tomatoDark),
]);
