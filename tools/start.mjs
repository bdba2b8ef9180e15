// `npm start` on a fresh machine: installs what is missing, builds the assets, serves the game. Node alone runs this file.
import { prepare, run } from './prepare.mjs';

await prepare();
await run('Building the assets', 'tsx', ['tools/assets.ts']);
await run('Serving the game', 'vite', process.argv.slice(2));
