import { existsSync, mkdirSync, readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { root } from './prepare.mjs';

const VIEW = /^(\w+)[\\/]views[\\/]((?:v|Test)\w+)\.ts$/;

/**
 * Tells the compiler the class of each view. So `openDialog` knows the context that each needs, and `play.view('vHud')` has the right parts. Views
 * are found by their files' names.
 */
export function listViewTypes(): void {
  const files = readdirSync(join(root, 'src/game'), { recursive: true, encoding: 'utf8' });
  const views = files.flatMap((file) => {
    const [, feature, name] = VIEW.exec(file) ?? [];
    return name ? [`    ${name}: import('../src/game/${feature}/views/${name}').${name};`] : [];
  });
  const file = join(root, 'build/views.d.ts');
  const text = `export {};\ndeclare module '@/zvframework/view/view' {\n  interface Views {\n${views.sort().join('\n')}\n  }\n}\n`;
  // The compiler may be reading the file, so it is only written if it has changed.
  if (existsSync(file) && readFileSync(file, 'utf8') === text) return;
  mkdirSync(join(root, 'build'), { recursive: true });
  writeFileSync(file, text);
}
