import { readFileSync } from 'node:fs';
import { defineConfig, type Plugin } from 'vite';

/** The game expects a global world of its own, as on a page. Here it stands in a function, which `game.mjs` calls for every game. */
const postBanner = `((require, exports) => { 'use strict';`;
const postFooter = 'return exports; })';

/**
 * Writes Chinese characters as escapes. With a single one in the code, all eleven megabytes would take twice the room, and twice the time to read.
 */
const inAscii = (code: string): string => code.replace(/[^\0-\x7f]/g, (sign) => `\\u${sign.charCodeAt(0).toString(16).padStart(4, '0')}`);

/**
 * The bundler lists at the start what each of two thousand modules exports, but a game uses few of them. Here a name is looked up when it is needed,
 * so that a game begins a twentieth sooner.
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
 * A page fetches the code of its views when they are opened. Here all code is at hand, and runs when a view is first needed: most games show few of a
 * thousand views, and begin a tenth sooner.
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

/** The whole game for Node. `GAME_OUT` names another output folder, which is emptied first, so that several people can test side by side. */
export default defineConfig({
  resolve: {
    alias: {
      '@': `${import.meta.dirname}/src`,
      '#art': `${import.meta.dirname}/art`,
      '#content': `${import.meta.dirname}/content`,
      // Node has this built in, several times as quick as the package for browsers.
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
