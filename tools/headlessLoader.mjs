// Becomes `game.mjs` beside `game.cjs`, the game itself: a function that is read once and called for every game, so that several can be
// played side by side and none waits for ten megabytes to be read again.
import { existsSync, readFileSync, renameSync, statSync, writeFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { fileURLToPath } from 'node:url';
import { setFlagsFromString } from 'node:v8';
import { Script } from 'node:vm';

// Thousands of functions are called only a few times a second. V8 would compile each of them together with most of what it calls, and be busy
// with that for a week of the town.
setFlagsFromString('--max-inlined-bytecode-size-cumulative=300');

/** `src/engine/platform/onceForAll.ts` tells what lies here. It stays when the names of a game are cleared away. */
Object.defineProperty(globalThis, 'madeForAllGames', { value: new Map() });

const file = fileURLToPath(new URL('game.cjs', import.meta.url));
// Node only compares lengths: what an older game of the same length has compiled would be played in its place.
const compiled = `${file}-${statSync(file).mtimeMs}.compiled`;

const script = new Script(readFileSync(file, 'latin1'), {
  filename: file,
  cachedData: existsSync(compiled) ? readFileSync(compiled) : undefined,
});
/** Each game has functions of its own: what V8 has learned of the classes of one is wrong for those of the next. */
function begin() {
  // A dialog that is still open is known to everybody by its name. With it the whole town behind it would stay in memory, and the next
  // game would take it for its own.
  for (const name of Object.keys(globalThis)) if (/^v[A-Z\d]/.test(name)) Reflect.deleteProperty(globalThis, name);
  return script.runInThisContext()(require, {});
}
const require = createRequire(import.meta.url);

/** What the first town has compiled spares all later processes half a second. Another version of Node finds it of no use and writes its own. */
let bKept = script.cachedDataRejected === false;
function keepCompiled() {
  bKept = true;
  const draft = `${compiled}-${process.pid}`;
  writeFileSync(draft, script.createCachedData());
  renameSync(draft, compiled);
}

let next = begin();
export const { MemoryStorage } = next;
const take = () => {
  const game = next ?? begin();
  next = null;
  return game;
};
export const gameInPieces = () => take().gameInPieces();
export const newGame = async (options) => {
  const play = await take().newGame(options);
  if (options?.slot && !bKept) keepCompiled();
  return play;
};
