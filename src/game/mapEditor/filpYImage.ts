/** Turns a captured picture upside down. Its lowest row comes first, and a pixel has four bytes. */
export function filpYImage(pixels: Uint8Array, width: number, height: number): Uint8Array {
  const row = width * 4;
  const turned = new Uint8Array(row * height);
  for (let at = 0; at < height; at++) turned.set(pixels.subarray((height - 1 - at) * row, (height - at) * row), at * row);
  return turned;
}
