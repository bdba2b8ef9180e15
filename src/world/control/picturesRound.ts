/*
 * Collects the ground and the placed things near a point into one list for preloading.
 */
import { ASSET } from '@/engine/assets';
import { engine } from '@/engine/engine';
import { overlaps, type Point, type Rect } from '@/engine/geometry';
import { mapPicturePath } from '@/world/actors/MapPicture';
import { MapData } from '@/world/MapData';
import type { Preload } from '@/zvframework/mgrDirector';
import { groundPictures } from './MapGround';

/** Returns the pictures around a place where the player will appear: ground, houses and trees. */
export function picturesRound({ x, y }: Point): Preload[] {
  // Reaches a whole screen from the place to each side: with a width of 1000 and x = 3000, it
  // spans 2000 to 4000.
  const view: Rect = { x: x - engine.width, y: y - engine.height, width: 2 * engine.width, height: 2 * engine.height };
  const { mapId, buildingDatas, decorateDatas, decorateInteractive } = MapData;
  const standing = [buildingDatas, decorateDatas, decorateInteractive]
    .flatMap((tables) => Object.entries(tables[mapId] ?? {}))
    .flatMap(([name, places]) =>
      Object.values(places)
        .filter(({ xMin, yMin, width, height }) => overlaps(view, { x: xMin, y: yMin, width, height }))
        .flatMap(({ id }) => mapPicturePath({ name, id }) ?? []),
    );
  // Things of one kind can share a picture, so the set keeps each path once.
  return [...new Set([...groundPictures(view), ...standing])].map((path) => ({ path, assetType: ASSET.spriteFrame }));
}
