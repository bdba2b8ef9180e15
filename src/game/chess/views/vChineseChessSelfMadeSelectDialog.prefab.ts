/*
 * Lays out a window with two doors side by side, one to the player's own boards and one to those
 * of others. Under each door stand a short list of rewards and the button that enters.
 */
import { list } from '@/kit/list';
import { windowDialog } from '@/kit/screens';
import { column, mainButton, okButton, picture, row, say } from '@/kit/words';

/**
 * Two cells of 92 and a gap of 8 take 192 of the width of 196.
 */
const rewards = <const N extends string>(field: N) => list(field, { width: 196, height: 114, cell: [92, 112], rows: 1, gap: 8, padding: 2 });

export default windowDialog({ title: '自制残局', width: 784, keeper: { who: 'ChessOwner', says: '你出的？那我得坐稳了。' }, gap: 10 }, [
  row(
    [
      column(
        [
          picture('game/chessClub/doorOwn'),
          row([rewards('nodeRewards1'), mainButton('buttonEnter1', '我来出题', { width: 140, height: 60 })], { gap: 4 }),
        ],
        { gap: 10 },
      ),
      column(
        [
          picture('game/chessClub/doorOthers'),
          row([rewards('nodeRewards2'), okButton('buttonEnter2', '解街坊的', { width: 140, height: 60 })], { gap: 4 }),
        ],
        { gap: 10 },
      ),
    ],
    { gap: 24 },
  ),
  say('tips:自制象棋残局和挑战象棋残局均可获得丰厚奖励', 'note'),
]);
