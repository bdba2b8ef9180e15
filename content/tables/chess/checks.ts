import { checks } from '#content/checks';
import { KING, RED, readBoard } from '@/game/chess/ChessCommon';

export default checks({
  chess_bishop_ending_db: {
    rule: ({ board }) => {
      const squares = [...readBoard(board)];
      const isHome = (king: number, top: number) => [0, 1, 2].some((row) => squares.slice((top + row) * 9 + 3, (top + row) * 9 + 6).includes(king));
      if (squares.length !== 90) return 'is no board of ten rows with nine squares';
      return !(isHome(-KING, 0) && isHome(KING * RED, 7)) && 'has a king away from home';
    },
  },
  memory_chess_bishop_ending_db: {
    rule: ({ mapName }, content) =>
      !content.rows('chess_bishop_ending_db').some(({ name }) => name === mapName) && `plays ${mapName}, which nobody has laid out`,
  },
});
