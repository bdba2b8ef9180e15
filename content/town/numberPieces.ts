/**
 * Splits a board into its squares. The board is written as ten rows from black's side down, with "." for an empty square. An empty square becomes '',
 * a piece its letter with a number, such as "c1".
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
