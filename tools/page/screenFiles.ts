import { readdirSync } from 'node:fs';
import { basename, join } from 'node:path';
import { root } from '../prepare.mjs';

/** The views of each feature, by the name of its folder. */
export const viewsOfFeatures = new Map<string, string[]>();
const files = new Set(readdirSync(join(root, 'src/game'), { recursive: true, encoding: 'utf8' }).sort());
for (const file of files) {
  // Prefabs without a view are only parts that others use.
  if (!file.endsWith('.prefab.ts') || !files.has(file.replace('.prefab.ts', '.ts'))) continue;
  const feature = file.split('/')[0]!;
  viewsOfFeatures.set(feature, [...(viewsOfFeatures.get(feature) ?? []), basename(file, '.prefab.ts')]);
}

export const featureOf = (view: string): string => [...viewsOfFeatures].find(([, views]) => views.includes(view))?.[0] ?? '';
/** Whether a view is a screen of its own. All others are parts of one. */
export const isScreen = (view: string): boolean => /Dialog|Scene|^vPhone|^Test|^mapEditor$/.test(view);
/** Whether a screen takes the place of the scene behind the others. */
export const isGround = (view: string): boolean => /Scene2?$|^Test|^mapEditor$/.test(view);
