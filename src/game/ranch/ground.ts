import { PATH_POINT_DB_ID as POINT } from '@/cfgIds';
import type { Rect } from '@/engine/geometry';
import { game } from '@/zvframework/game';
import { random } from '@/zvframework/tools/random';
import { RANCH_ANIM_TYPE } from './codes';
import { isRanchAfterCata } from './herd';
import { ranch } from './record';
import { getAnimFoldLv } from './trade';

/** Distance from the walls of a shed, so that the player can walk around an animal and stroke it. */
const ASIDE = 40;

export function setFreeGrazeArea(rect: Rect): void {
  ranch.freeGrazeArea = rect;
}
export function setNewFreeGrazeArea(rect: Rect): void {
  ranch.newFreeGrazeArea = rect;
}
/** Sets the floor of a shed for each of its levels. */
export function setCowshedAreas(rects: Rect[], animType: number): void {
  ranch.cowshedAreas[animType] = rects;
}
export const getCowshedArea = (animType: number): Rect | undefined => ranch.cowshedAreas[animType]?.[getAnimFoldLv(animType) - 1];
/** `getMeadow`: where all animals graze. `getHomeArea`: where those of one type sleep. */
export const getMeadow = (): Rect | null => (isRanchAfterCata() ? ranch.newFreeGrazeArea : ranch.freeGrazeArea);
export const getHomeArea = (animType: number): Rect | null => (isRanchAfterCata() ? getMeadow() : (getCowshedArea(animType) ?? null));

export const somewhereIn = ({ x, y, width, height }: Rect): [number, number] => [random(x, x + width), random(y, y + height)];
function pathPoint(id: string): [number, number] {
  const { x, y } = game.mgrGame.getPathPointData(id) ?? game.mgrGame.getRolePos();
  return [x, y];
}
export function getOneRandomPosInFreeGrazeArea(): [number, number] {
  const meadow = getMeadow();
  return meadow ? somewhereIn(meadow) : pathPoint(POINT.kBuildingRanchGrasslandStand);
}
export function getOneRandomPosInCowshedArea(animType: number): [number, number] {
  if (isRanchAfterCata()) return getOneRandomPosInFreeGrazeArea();
  const area = getCowshedArea(animType);
  if (area) return somewhereIn({ x: area.x + ASIDE, y: area.y + ASIDE, width: area.width - 2 * ASIDE, height: area.height - 2 * ASIDE });
  if (animType === RANCH_ANIM_TYPE.cattle) return pathPoint(POINT.kBuildingRanchCowshedStand);
  return pathPoint(animType === RANCH_ANIM_TYPE.sheep ? POINT.kBuildingRanchSheepfoldStand : POINT.kBuildingRanchCowshedDoor);
}
