import { join } from 'node:path';
import { build } from 'vite';
import { root } from '../prepare.mjs';

/** Builds a small page of its own beside the game, for measuring or testing the engine alone. */
export async function buildScript(folder: string): Promise<string> {
  const outDir = join(root, 'node_modules/.cache/scripts', folder);
  await build({
    root: join(root, folder),
    configFile: false,
    logLevel: 'warn',
    resolve: { alias: { '@': join(root, 'src') } },
    build: { outDir, emptyOutDir: true, target: 'es2022', chunkSizeWarningLimit: 2000 },
  });
  return outDir;
}
