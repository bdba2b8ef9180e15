// Becomes `game.mjs` beside `game.cjs`, which is the game itself. `game.cjs` is read once and called for every new game. So several games can be
// played side by side, and none has to read its ten megabytes again.
import { existsSync, readFileSync, renameSync, statSync, writeFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { fileURLToPath } from 'node:url';
import { setFlagsFromString } from 'node:v8';
import { Script } from 'node:vm';

// Thousands of functions are called only a few times a second. By default V8 would compile each of them together with most of what it calls, and be
// busy with that for a week of game time.
setFlagsFromString('--max-inlined-bytecode-size-cumulative=300');

/** Values that all games share, as `src/engine/platform/onceForAll.ts` explains. They stay when the names of a game are cleared away. */
Object.defineProperty(globalThis, 'madeForAllGames', { value: new Map() });

const file = fileURLToPath(new URL('game.cjs', import.meta.url));
// The date is part of the name, because Node only compares lengths: it would use what an older game of the same length has compiled.
const compiled = `${file}-${statSync(file).mtimeMs}.compiled`;

const script = new Script(readFileSync(file, 'latin1'), {
  filename: file,
  cachedData: existsSync(compiled) ? readFileSync(compiled) : undefined,
});
/** Starts a game with functions of its own, because what V8 has learned of the classes of one game is wrong for those of the next. */
function begin() {
  // Open dialogs have global names. A dialog that is left there would keep the whole town behind it in memory, and the next game would take it for
  // its own.
  for (const name of Object.keys(globalThis)) if (/^v[A-Z\d]/.test(name)) Reflect.deleteProperty(globalThis, name);
  return script.runInThisContext()(require, {});
}
const require = createRequire(import.meta.url);

/** Whether the compiled code is stored. It saves all later processes half a second. Another version of Node can't use it, and writes its own. */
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
