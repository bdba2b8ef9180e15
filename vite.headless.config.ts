import { defineConfig } from 'vite';

/*
 * The game is one world for each page. Here it stands in a function, which is read once and called for every game: several can be played
 * side by side, and none waits for seven megabytes to be read again.
 */
const postBanner = `import { createRequire } from 'node:module';
const require = createRequire(import.meta.url);
const begin = ((exports) => {`;
const postFooter = `return exports; });
let next = begin({});
export const { MemoryStorage } = next;
export const newGame = (options) => {
  const game = next ?? begin({});
  next = null;
  return game.newGame(options);
};`;

/** The whole game as one file for Node: `GAME_OUT` names another folder, so that several people can test side by side. */
export default defineConfig({
  resolve: {
    alias: {
      '@': `${import.meta.dirname}/src`,
      '#art': `${import.meta.dirname}/art`,
      '#content': `${import.meta.dirname}/content`,
      // What a browser needs a package for, Node brings along, and several times as quick.
      fflate: `${import.meta.dirname}/src/engine/platform/nodeZlib.ts`,
    },
  },
  publicDir: false,
  logLevel: 'warn',
  build: {
    ssr: 'src/headless.ts',
    outDir: process.env.GAME_OUT ?? 'dist-headless',
    emptyOutDir: true,
    target: 'node20',
    minify: false,
    sourcemap: true,
    rolldownOptions: { output: { format: 'cjs', postBanner, postFooter, entryFileNames: 'game.mjs', codeSplitting: false } },
  },
  ssr: { noExternal: true },
});
