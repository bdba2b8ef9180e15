import { cfg } from '@/cfg';
import { ASSET, type AssetKind } from '@/engine/assets';

interface Wanted {
  path: string;
  assetType: AssetKind;
}
/** One picture of each sheet loads the whole sheet. Dialogs open only after their pictures have loaded. */
export const pictures = (...paths: readonly string[]): Wanted[] => [...new Set(paths)].map((path) => ({ path, assetType: ASSET.spriteFrame }));
/** All robots that may appear in the hall, with their pictures. */
export const robots = (): Wanted[] => [
  ...Object.values(cfg.get_robot_db_map()).map(({ spine }) => ({ path: cfg.get_spine_db(spine)!.jsonFileName, assetType: ASSET.skeleton })),
  ...pictures('robots/face-smile'),
];
/** Townspeople who are seen as soon as the dialog opens. */
export const people = (...names: readonly string[]): Wanted[] => [
  ...names.map((name) => ({ path: cfg.get_spine_db(name)!.jsonFileName, assetType: ASSET.skeleton })),
  ...pictures(...names.map((name) => `people/${name}/torso`)),
];
