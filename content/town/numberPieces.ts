/**
 * A board that is written as ten rows from black's side down, "." for an empty square, with its squares apart: '' is an empty one, and each
 * piece is known by its letter and a number, such as "c1".
 */
export function numberPieces(board: string): string[][] {
  const counts: Record<string, number> = {};
  return board.split('/').map((row) =>
    [...row].map((letter) => {
      if (letter === '.') return '';
      const serial = counts[letter] ?? 0;
      counts[letter] = serial + 1;
      return letter + serial;
    }),
  );
}
