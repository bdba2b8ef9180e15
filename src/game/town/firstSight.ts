import { ASSET } from '@/engine/assets';
import type { Preload } from '@/zvframework/mgrDirector';

/** A picture of the townspeople. All of them are on one sheet, which stays loaded as long as the town is open. */
export const CROWD = 'people/NPCFather/head';

/** Pictures and prefabs that are seen wherever a day begins: people, the player, lamps and trees, and the buttons over them. */
export const firstSight: readonly Preload[] = [
  ...[CROWD, 'people/shadow', 'map/Lamp'].map((path) => ({ path, assetType: ASSET.spriteFrame })),
  ...['scene/vGameScene', 'scene/vGameScene2', 'node/vHud'].map((name) => ({ path: `view/${name}`, assetType: ASSET.prefab })),
];
