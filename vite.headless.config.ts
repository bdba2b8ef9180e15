import { defineConfig } from 'vite';

/** The whole game as one file for Node: `GAME_OUT` names another folder, so that several people can test side by side. */
export default defineConfig({
  resolve: { alias: { '@': `${import.meta.dirname}/src`, '#art': `${import.meta.dirname}/art`, '#content': `${import.meta.dirname}/content` } },
  publicDir: false,
  logLevel: 'warn',
  build: {
    ssr: 'src/headless.ts',
    outDir: process.env.GAME_OUT ?? 'dist-headless',
    emptyOutDir: true,
    target: 'node20',
    minify: false,
    sourcemap: true,
    rolldownOptions: { output: { entryFileNames: 'game.mjs', codeSplitting: false } },
  },
  ssr: { noExternal: true },
});
