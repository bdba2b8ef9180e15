import { type ImageSource, Texture, type WebGLRenderer } from 'pixi.js';

/** Bytes that go to the graphics card at once. A whole sheet would take longer than a frame. */
const PORTION = 2 ** 21;

/** `SHARE`: milliseconds of each frame for all uploads together. `FRAME`: milliseconds of a frame. */
const SHARE = 4;
const FRAME = 16;
let begun = 0;
let spent = 0;

/** Whether anybody looks at the screen. If not, frames needn't be short, and pictures go to the graphics card only when they are drawn. */
export const onlookers = { bThere: true };

const pause = (milliseconds: number): Promise<void> => new Promise((done) => setTimeout(done, milliseconds));
/** Resolves when a frame has time left. The page can draw meanwhile, even if the game's own time stands still. */
async function room(): Promise<void> {
  await pause(0);
  while (spent >= SHARE) {
    const rest = begun + FRAME - performance.now();
    if (rest > 0) await pause(rest);
    else spent = 0;
  }
  if (spent === 0) begun = performance.now();
}

/** Does a part of the work on pictures as soon as a frame has time left. */
export async function inTurn(work: () => void): Promise<void> {
  if (onlookers.bThere) await room();
  const start = performance.now();
  work();
  spent += performance.now() - start;
}

/** Sends a sheet to the graphics card in strips, before one of its pictures is shown. */
export async function upload({ gl, texture }: WebGLRenderer, sheet: ImageSource): Promise<void> {
  // Older browsers can't take a part of a picture: theirs go when they are first drawn.
  if (!(gl instanceof WebGL2RenderingContext) || !onlookers.bThere) return;
  const { pixelWidth: width, pixelHeight: height } = sheet;
  const rows = Math.ceil(PORTION / (4 * width));
  const method = sheet.uploadMethodId;
  // `none` only reserves the place on the card. When the card loses the sheet, `method` sends it again in one piece.
  sheet.uploadMethodId = 'none';
  texture.initSource(sheet);
  sheet.uploadMethodId = method;
  for (let top = 0; top < height; top += rows) {
    await inTurn(() => {
      if (sheet.destroyed) return;
      // Another texture may have been bound while we waited. Pixi doesn't bind again what it believes to be bound, so an empty one comes between.
      texture.bind(Texture.EMPTY);
      texture.bind(sheet);
      gl.pixelStorei(gl.UNPACK_SKIP_ROWS, top);
      gl.texSubImage2D(gl.TEXTURE_2D, 0, 0, top, width, Math.min(rows, height - top), gl.RGBA, gl.UNSIGNED_BYTE, sheet.resource as ImageBitmap);
      gl.pixelStorei(gl.UNPACK_SKIP_ROWS, 0);
    });
    if (sheet.destroyed) return;
  }
}
