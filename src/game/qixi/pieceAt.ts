/** Size of a piece of the picture. */
export const [PIECE_WIDTH, PIECE_HEIGHT] = [192, 144];

/** The middle of a piece, from the middle of the picture. Pieces count from the upper left corner. */
export const pieceAt = (id: number): { x: number; y: number } => ({
  x: (((id - 1) % 3) - 1) * PIECE_WIDTH,
  y: (1 - Math.floor((id - 1) / 3)) * PIECE_HEIGHT,
});
