import { spawn } from 'node:child_process';
import { readdirSync } from 'node:fs';
import { join, sep } from 'node:path';
import { defineConfig, type Plugin } from 'vite';

/**
 * Puts the prefabs and dialogs of each feature into one bundle, which loads when the first of its screens opens. Pixi stays in one piece, because its
 * parts would wait for each other otherwise.
 */
const featureScreens = (id: string): string | null => {
  const feature = /game[\\/](\w+)[\\/]views[\\/](\w+\.prefab|v\w*Dialog\w*)\.ts$/.exec(id)?.[1];
  return feature ? `screens-${feature}` : null;
};

/**
 * Gives code that the screens of several features share a bundle of its own. Otherwise this code would lie in the bundle of the first feature that
 * uses it, and would load all screens of that feature.
 */
const stageOf = (id: string): string => `stage-${/world[\\/](\w+)[\\/]/.exec(id)![1]}`;

/** `--open false` opens no page. Without this plugin Vite would open a page named "false". */
const openNothing: Plugin = {
  name: 'open-nothing',
  config: ({ server }) => (String(server?.open) === 'false' ? { server: { open: false } } : null),
};

/**
 * `npm run dev` serves the present tables, pictures and sounds. When a source file of one is saved, the assets are built again and the open page
 * reloads.
 */
const followAssets: Plugin = {
  name: 'follow-assets',
  apply: 'serve',
  async configureServer(server) {
    const build = () =>
      new Promise<boolean>((done) => {
        const run = spawn(process.execPath, ['--import', 'tsx', 'tools/assets.ts'], {
          cwd: import.meta.dirname,
          stdio: ['ignore', 'ignore', 'inherit'],
        });
        run.on('exit', (code) => done(code === 0));
      });
    await build();
    let saved = 0;
    let bBuilding = false;
    const follow = async () => {
      saved++;
      if (bBuilding) return;
      bBuilding = true;
      for (let seen = 0; seen !== saved; ) {
        seen = saved;
        if (await build()) server.ws.send({ type: 'full-reload' });
      }
      bBuilding = false;
    };
    const folders = ['content', 'art'].map((name) => join(import.meta.dirname, name));
    server.watcher.add(folders);
    server.watcher.on('all', (_event, file) => {
      if (folders.some((folder) => file.startsWith(folder + sep)) && !file.endsWith('.test.ts')) void follow();
    });
  },
};

/**
 * A sheet of pictures that is too large is split into "ui-1" and "ui-2". This plugin writes the names of the existing sheets into the page, which
 * loads them early.
 */
const nameSheets: Plugin = {
  name: 'name-sheets',
  transformIndexHtml: (page) =>
    page.replace(/'sheets\/([\w-]+)\*\.webp'/g, (_, name: string) =>
      readdirSync(join(import.meta.dirname, 'build/public/sheets'))
        .filter((file) => new RegExp(`^${name}(-\\d+)?\\.webp$`).test(file))
        .map((file) => `'sheets/${file}'`)
        .join(', '),
    ),
};

/** Makes the page ask again for code files that didn't arrive, with `src/render/fetchCode.ts`. */
const fetchCodeFirst: Plugin = {
  name: 'fetch-code-first',
  apply: 'build',
  transform: {
    filter: { id: /vite\/preload-helper/ },
    handler: (code) => `import { fetchCode } from '/src/render/fetchCode.ts';
      ${code.replace('export const __vitePreload =', 'const importCode =')};
      export const __vitePreload = async (load, files = [], from) => {
        await fetchCode(files.map((file) => new URL(assetsURL(file, from), document.baseURI).href));
        return importCode(load, files, from);
      };`,
  },
};

export default defineConfig({
  plugins: [openNothing, followAssets, nameSheets, fetchCodeFirst],
  resolve: { alias: { '@': `${import.meta.dirname}/src`, '#art': `${import.meta.dirname}/art`, '#content': `${import.meta.dirname}/content` } },
  publicDir: 'build/public',
  server: { watch: { ignored: ['**/shots/**', '**/dist*/**'] } },
  build: {
    target: 'es2022',
    chunkSizeWarningLimit: 2000,
    rolldownOptions: {
      output: {
        codeSplitting: {
          groups: [
            { name: 'pixi', test: /node_modules[\\/]pixi\.js[\\/]/, priority: 2 },
            // Code for the start of the game. Without this group it would lie in a bundle of prefabs that use it too.
            { name: 'game', tags: ['$initial'], priority: 1 },
            // Code that every life needs, in one bundle. It loads while the title screen is shown.
            { name: 'features', test: /src[\\/]features\.ts$/, priority: 1 },
            // The physics engine, with the only file of the kit that needs it.
            { name: 'physics', test: /engine[\\/]physics[\\/]|kit[\\/]drum\.ts$/, priority: 0.7 },
            { name: 'kit', test: /src[\\/](kit|world|zvframework([\\/]tools)?)[\\/]\w+\.ts$/, priority: 0.6 },
            // Views that load soon after the start, with the parts of `world` that they need. Otherwise the first morning would load whole
            // workplaces.
            { name: 'later', test: /src[\\/]laterViews\.ts$/, priority: 0.5 },
            { name: stageOf, debugName: 'stages', test: /src[\\/]world[\\/]\w+[\\/]/, priority: 0.3 },
            { name: featureScreens, debugName: 'screens', test: /[\\/]views[\\/](\w+\.prefab|v\w*Dialog\w*)\.ts$/ },
          ],
        },
      },
    },
  },
});
