/*
 * Tests the move rules of Chinese chess, and then the computer player against those rules. A board
 * is a flat array of 90 squares numbered row * 9 + column from black's edge, and the sign of a
 * piece tells its camp. The raw targets from addTargets are gathered for a camp, tried out on the
 * shared array and taken back, and dropped if they leave the own king open to capture. The later
 * tests use these legal moves to judge what ChessAI chooses, so an error in the rules would show
 * in several tests at once.
 */
import { expect, it } from 'vitest';
import endings from '#content/tables/chess/chess_bishop_ending_db';
import { atOnce } from '@/kit/thinking';
import { ChessAI, type Move } from './ChessAI';
import { addTargets, BLACK, type Board, type Camp, KING, placeOf, RED, readBoard } from './ChessCommon';
import type { ChessBishopEndingRow } from './rows';

const endgames = endings.rows as ChessBishopEndingRow[];
const empty = '.'.repeat(9);
/** A board with these rows, by their number from black's edge; the others are empty. */
const board = (rows: Record<number, string>) => readBoard(Array.from({ length: 10 }, (_, row) => rows[row] ?? empty).join(''));
/** Squares to which a piece may go, as "column,row". */
const goes = (rows: Record<number, string>, column: number, row: number): string => {
  const targets: number[] = [];
  addTargets(board(rows), row * 9 + column, targets);
  // Sorting by square number orders the targets by row and then by column, as the expected strings
  // list them. The comparison is needed because a plain sort compares as text and would put 10
  // before 9.
  const places = targets.sort((a, b) => a - b).map(placeOf);
  return places.map((place) => `${place.column},${place.row}`).join(' ');
};

// Each case gives the rows, the column and row of the piece, and its targets. The cannon at 1,4
// goes up to 1,3, jumps over the piece at 1,2 and takes the one at 1,0; downwards the piece at 1,5
// blocks it and nothing stands behind. Lowercase letters are red, uppercase ones black.
it.each([
  ['a chariot, up to its own and onto the enemy', { 4: 'Z.c.s....' }, 2, 4, '2,0 2,1 2,2 2,3 0,4 1,4 3,4 2,5 2,6 2,7 2,8 2,9'],
  [
    'a cannon, that takes only over another piece',
    { 0: '.Z.......', 2: '.Z.......', 4: '.p.......', 5: 'sSs......' },
    1,
    4,
    '1,0 1,3 0,4 2,4 3,4 4,4 5,4 6,4 7,4 8,4',
  ],
  ['a horse, whose way ahead is closed', { 4: '..Z......', 5: '..m......' }, 2, 5, '0,4 4,4 0,6 4,6 1,7 3,7'],
  ['an elephant, that does not swim and looks between', { 5: '..x......', 6: '...z.....' }, 2, 5, '0,7'],
  ['an advisor in his corner', { 9: '...s.....' }, 3, 9, '4,8'],
  ['a king who sees the other one', { 1: '....J....', 9: '....j....' }, 4, 9, '4,1 4,8 3,9 5,9'],
  ['a king behind somebody', { 1: '....J....', 5: '....z....', 9: '....j....' }, 4, 9, '4,8 3,9 5,9'],
  ['a pawn at home', { 5: '..z......' }, 2, 5, '2,4'],
  ['a pawn beyond the river', { 4: '..z......' }, 2, 4, '2,3 1,4 3,4'],
  ['a black pawn on the last row', { 9: '..Z......' }, 2, 9, '1,9 3,9'],
] as const)('finds all moves of %s', (_who, rows, column, row, ways) => {
  expect(goes(rows, column, row)).toBe(ways);
});

it('the computer takes a king at once, saves its own, and leaves the board as it was', () => {
  const squares = board({ 0: '...J.....', 3: '...c.....', 6: '........C', 9: '.....j..z' });
  const before = squares.slice();
  // Square 30 is row 3, column 3, where the red chariot stands; square 3 is the black king in the
  // same column.
  expect(atOnce(new ChessAI(squares).findMove(4, RED))).toEqual({ from: 30, to: 3 });
  // No piece can step between, so the king has to leave the line.
  expect(atOnce(new ChessAI(squares).findMove(4, BLACK))).toEqual({ from: 3, to: 4 });
  expect(squares).toEqual(before);
});

/**
 * Collects raw moves, including those that leave the own king open to capture. The product is
 * positive if the piece belongs to the camp, and zero for an empty square.
 */
function movesOf(squares: Board, camp: Camp): Move[] {
  return [...squares].flatMap((piece, from) => {
    const targets: number[] = [];
    if (piece * camp > 0) addTargets(squares, from, targets);
    return targets.map((to) => ({ from, to }));
  });
}
/**
 * Makes the move on the given board itself, asks `look`, and takes the move back. Calls can be
 * nested, as in the count of moves, because an inner call restores the board before the outer one
 * goes on.
 */
function after<T>(squares: Board, { from, to }: Move, look: () => T): T {
  const [piece, taken] = [squares[from]!, squares[to]!];
  squares[to] = piece;
  squares[from] = 0;
  const seen = look();
  squares[from] = piece;
  squares[to] = taken;
  return seen;
}
const other = (camp: Camp): Camp => (camp === RED ? BLACK : RED);
/**
 * Also finds two kings facing each other in an open column, since addTargets lets a king take the
 * other one there.
 */
const takesKing = (squares: Board, camp: Camp): boolean => movesOf(squares, camp).some(({ to }) => squares[to] === -camp * KING);
/** Moves after which the own king can't be taken. */
const legalMoves = (squares: Board, camp: Camp): Move[] =>
  movesOf(squares, camp).filter((move) => after(squares, move, () => !takesKing(squares, other(camp))));

it('finds the known number of moves from the opening', () => {
  const opening = readBoard('CMXSJSXMC/........./.P.....P./Z.Z.Z.Z.Z/........./........./z.z.z.z.z/.p.....p./........./cmxsjsxmc');
  // Counts the lines of play of the given length: depth 0 counts the position itself as one, and
  // depth 1 gives the number of legal moves. With 44 replies to each of the 44 first moves, depth
  // 2 would give 1936; the true 1920 shows that some moves leave fewer replies.
  const count = (depth: number, camp: Camp): number =>
    depth === 0 ? 1 : legalMoves(opening, camp).reduce((sum, move) => sum + after(opening, move, () => count(depth - 1, other(camp))), 0);
  expect([1, 2, 3].map((depth) => count(depth, RED))).toEqual([44, 1920, 79_666]);
});

it('the computer takes every mate in one move, and walks into none that it can avoid', () => {
  // A camp without a legal move has lost, whether or not its king is attacked at that moment, so
  // no separate test for check is needed.
  const isMate = (squares: Board, camp: Camp, move: Move) => after(squares, move, () => legalMoves(squares, other(camp)).length === 0);
  const canMate = (squares: Board, camp: Camp) => legalMoves(squares, camp).some((move) => isMate(squares, camp, move));
  let [mates, threats] = [0, 0];
  let chance = 7;
  const draw = (below: number): number => {
    // A fixed start makes the deals the same in each run. The product stays below 2^53, so the
    // remainder is exact. The first value is 7 * 48271 = 337897, and draw(90) makes 37 of it: row
    // 4, column 1.
    chance = (chance * 48_271) % 2_147_483_647;
    return chance % below;
  };
  for (let deal = 0; deal < 500; deal++) {
    const squares = readBoard(endgames[deal % endgames.length]!.board);
    // Chariots, horses and cannons may stand on any square.
    for (const [from, piece] of squares.slice().entries()) {
      // The loop runs over a copy, so a piece that has been moved to a later square isn't met
      // there again. A square is drawn even for pieces that stay, and an occupied target leaves
      // the piece where it is.
      const to = draw(90);
      if (Math.abs(piece) < 4 || Math.abs(piece) > 6 || squares[to] !== 0) continue;
      squares[to] = piece;
      squares[from] = 0;
    }
    // A position in which a king can already be taken is no fair test for either side, so the deal
    // is dropped.
    if (takesKing(squares, RED) || takesKing(squares, BLACK)) continue;
    // Both are asked of the same position: whether red can mate now, and whether black could if it
    // were to move.
    const [bMate, bThreat] = [canMate(squares, RED), canMate(squares, BLACK)];
    if (!bMate && !bThreat) continue;
    const move = atOnce(new ChessAI(squares).findMove(4, RED))!;
    if (bMate) {
      mates++;
      expect(isMate(squares, RED, move)).toBe(true);
      continue;
    }
    threats++;
    const isSafe = (one: Move) => after(squares, one, () => !canMate(squares, BLACK));
    // An unsafe move is accepted if no legal move of red would have prevented the mate.
    if (!isSafe(move)) expect(legalMoves(squares, RED).filter(isSafe)).toEqual([]);
  }
  // Guards against a test that passes because hardly any deal reached one of the two branches:
  // each needs at least six.
  expect(Math.min(mates, threats)).toBeGreaterThan(5);
});

it('red can win every endgame: the hard ones looking four moves ahead, all others three', () => {
  const isWon = (text: string, depth: number): boolean => {
    const squares = readBoard(text);
    const mind = new ChessAI(squares);
    for (let turn = 0, camp: Camp = RED; turn < 80; turn++, camp = other(camp)) {
      const move = atOnce(mind.findMove(camp === RED ? depth : 4, camp));
      // The game ends when a camp finds no move or takes the king. Red has won if it took the
      // king, or if black is the one without a move.
      if (!move || squares[move.to] === -camp * KING) return (camp === RED) === (move !== null);
      squares[move.to] = squares[move.from]!;
      squares[move.from] = 0;
    }
    // Eighty turns, forty for each camp, without a decision count as not won.
    return false;
  };
  // An easy endgame is wrong if red fails with depth 3. A hard one is wrong if red already wins
  // with depth 3, or still fails with depth 4. Black searches with depth 4 in either case.
  const wrong = endgames.filter(({ board, bHard = false }) => isWon(board, 3) === bHard || (bHard && !isWon(board, 4)));
  expect(wrong.map(({ name }) => name)).toEqual([]);
});
