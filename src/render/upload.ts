import { type ImageSource, Texture, type WebGLRenderer } from 'pixi.js';

/** Bytes that go to the graphics card at once. A whole sheet would take longer than a frame. */
const PORTION = 2 ** 21;

/** Milliseconds of a frame for all uploads together. */
const SHARE = 4;
const FRAME = 16;
let begun = 0;
let spent = 0;

/** Does anybody look at the screen? While nobody does, no frame has to be kept short, and pictures go to the graphics card only when they are drawn. */
export const onlookers = { bThere: true };

const pause = (milliseconds: number): Promise<void> => new Promise((done) => setTimeout(done, milliseconds));
/** Answers when there is room in a frame. The page can draw meanwhile, also while the game's own time stands. */
async function room(): Promise<void> {
  await pause(0);
  while (spent >= SHARE) {
    const rest = begun + FRAME - performance.now();
    if (rest > 0) await pause(rest);
    else spent = 0;
  }
  if (spent === 0) begun = performance.now();
}

/** Does a part of what pictures need before they are shown, when a frame has room for it. */
export async function inTurn(work: () => void): Promise<void> {
  if (onlookers.bThere) await room();
  const start = performance.now();
  work();
  spent += performance.now() - start;
}

/** Brings a sheet to the graphics card in strips, before anybody shows a picture of it. */
export async function upload({ gl, texture }: WebGLRenderer, sheet: ImageSource): Promise<void> {
  // Older browsers can't take a part of a picture: theirs go when they are first drawn.
  if (!(gl instanceof WebGL2RenderingContext) || !onlookers.bThere) return;
  const { pixelWidth: width, pixelHeight: height } = sheet;
  const rows = Math.ceil(PORTION / (4 * width));
  const method = sheet.uploadMethodId;
  // Without a method it only gets its place there. When the card loses it, it goes there again in one piece.
  sheet.uploadMethodId = 'none';
  texture.initSource(sheet);
  sheet.uploadMethodId = method;
  for (let top = 0; top < height; top += rows) {
    await inTurn(() => {
      if (sheet.destroyed) return;
      // While we waited another place may have become the one that is written to. Binding what is bound already would not turn back to ours.
      texture.bind(Texture.EMPTY);
      texture.bind(sheet);
      gl.pixelStorei(gl.UNPACK_SKIP_ROWS, top);
      gl.texSubImage2D(gl.TEXTURE_2D, 0, 0, top, width, Math.min(rows, height - top), gl.RGBA, gl.UNSIGNED_BYTE, sheet.resource as ImageBitmap);
      gl.pixelStorei(gl.UNPACK_SKIP_ROWS, 0);
    });
    if (sheet.destroyed) return;
  }
}
