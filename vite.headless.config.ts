import { readFileSync } from 'node:fs';
import { defineConfig, type Plugin } from 'vite';

/** The game expects global variables of its own, as on a page. So its code is wrapped in a function, which `game.mjs` calls for every game. */
const postBanner = `((require, exports) => { 'use strict';`;
const postFooter = 'return exports; })';

/**
 * Writes Chinese characters as escapes. Node stores a script with a single such character in two bytes per character: all eleven megabytes would take
 * twice the memory, and twice the time to read.
 */
const inAscii = (code: string): string => code.replace(/[^\0-\x7f]/g, (sign) => `\\u${sign.charCodeAt(0).toString(16).padStart(4, '0')}`);

/**
 * The bundler's own code lists at the start what each of two thousand modules exports, but a game uses few of them. This replacement looks a name up
 * when it is needed, so that a game starts 5 % sooner.
 */
const layOut = /var __exportAll = [\s\S]*?\n};\n/;
const lookUp = `var __exports = { get: (all, name) => (name === Symbol.toStringTag ? 'Module' : Object.hasOwn(all, name) ? all[name]() : undefined) };
var __exportAll = (all) => new Proxy(all, __exports);
`;
function lookUpExports(code: string): string {
  if (!layOut.test(code)) throw new Error('the bundler lays out exports in another way than before');
  return code.replace(layOut, lookUp);
}

/**
 * A page fetches the code of a view when the view is opened. For Node all code is in one file, but the code of a view runs only when the view is
 * first needed. Most games show few of a thousand views, so they start 10 % sooner.
 */
const eagerViews = /(registerViews\([^;]*?eager: )true/g;
const views: Plugin = {
  name: 'headless-views',
  enforce: 'pre',
  transform(code, id) {
    if (!/[fF]eatures\.ts$|laterViews\.ts$/.test(id)) return undefined;
    if (code.search(eagerViews) < 0) throw new Error(`${id} registers its views in another way than before`);
    return { code: code.replace(eagerViews, '$1false'), map: null };
  },
};
const fetched = /\(\) => Promise\.resolve\(\)\.then\((\(\) => \(init_\w+\(\), \w+_exports\))\)(?!\.then)/g;
const atHand = `var __atHand = (take) => Object.assign(() => Promise.resolve().then(take), { atOnce: take });
`;
function haveAtHand(code: string): string {
  if (code.search(fetched) < 0) throw new Error('the bundler fetches code in another way than before');
  return code.replace(layOut, (all) => all + atHand).replace(fetched, '__atHand($1)');
}

const loader: Plugin = {
  name: 'headless-loader',
  generateBundle(_, bundle) {
    for (const file of Object.values(bundle)) if (file.type === 'chunk') file.code = inAscii(lookUpExports(haveAtHand(file.code)));
    this.emitFile({ type: 'asset', fileName: 'game.mjs', source: readFileSync(`${import.meta.dirname}/tools/headlessLoader.mjs`, 'utf8') });
  },
};

/**
 * Builds the whole game for Node. `GAME_OUT` names another output folder, so that several people can test at the same time. The folder is emptied
 * first.
 */
export default defineConfig({
  resolve: {
    alias: {
      '@': `${import.meta.dirname}/src`,
      '#art': `${import.meta.dirname}/art`,
      '#content': `${import.meta.dirname}/content`,
      // Node has compression built in. It is several times as fast as the package for browsers.
      fflate: `${import.meta.dirname}/src/engine/platform/nodeZlib.ts`,
    },
  },
  plugins: [views, loader],
  publicDir: false,
  logLevel: 'warn',
  build: {
    ssr: 'src/headless.ts',
    outDir: process.env.GAME_OUT || 'dist-headless',
    emptyOutDir: true,
    target: 'node20',
    minify: false,
    sourcemap: true,
    rolldownOptions: { output: { format: 'cjs', postBanner, postFooter, entryFileNames: 'game.cjs', codeSplitting: false } },
  },
  ssr: { noExternal: true },
});
