/** Captured pictures begin with their lowest row: a copy that begins with the highest. Four bytes a pixel. */
export function filpYImage(pixels: Uint8Array, width: number, height: number): Uint8Array {
  const row = width * 4;
  const turned = new Uint8Array(row * height);
  for (let at = 0; at < height; at++) turned.set(pixels.subarray((height - 1 - at) * row, (height - at) * row), at * row);
  return turned;
}
