import { cfg } from '@/cfg';
import type { Placeable } from '@/world/building/Placeable';
import { game } from '@/zvframework/game';
import { MAP_BUILD_LINK as LINK, LINK_PARAM, MAP_BUILD_TYPE } from '../rows';

/** A shop or ornament at a cell of the grid, where it stands or might stand. */
export interface Spot {
  thing: Placeable;
  col: number;
  row: number;
}
export const spotOf = (thing: Placeable): Spot => ({ thing, col: thing.areaColIdx, row: thing.areaRowIdx });

const isShop = ({ thing }: Spot): boolean => thing.getType() === MAP_BUILD_TYPE.build;

/** Returns the ids of the links that this piece has with the others on the same ground. A link changes the sales of a shop. */
export function linksAmong({ thing, col, row }: Spot, others: readonly Spot[]): number[] {
  const { mgrMapBuild } = game;
  if (thing.getType() === MAP_BUILD_TYPE.decorate) {
    const own = mgrMapBuild.getDecorateDbData(thing.buildId)?.linkID;
    return own ? [own] : [];
  }
  const links: number[] = [];
  const sights = others.filter((other) => !isShop(other) && mgrMapBuild.getDecorateDbData(other.thing.buildId)?.linkID === LINK.id1005).length;
  const needed = mgrMapBuild.getDataParam(cfg.get_build_map_link_db(LINK.id1005), LINK_PARAM.count);
  if (mgrMapBuild.getBuildDbData(thing.buildId)!.linkID.includes(LINK.id1005) && sights > needed) links.push(LINK.id1005);
  for (const other of others)
    mgrMapBuild.calcTwoBuildLinks(
      links,
      thing.buildId,
      col,
      thing.colLen,
      row,
      thing.rowLen,
      other.thing.buildId,
      other.col,
      other.thing.colLen,
      other.row,
      other.thing.rowLen,
    );
  mgrMapBuild.deleteLinksMutex(links);
  return links;
}

/** Returns the effect of a link in percent: guests, selling speed and price added up, at its best hour. */
export function worthOf(linkId: number): number {
  const { flow = 0, sellSpeed = 0, price = 0, param1 = 0, param2 = 0 } = cfg.get_build_map_link_db(linkId) ?? {};
  return flow + sellSpeed + price + Math.max(param1, param2);
}
export const worthOfAll = (links: readonly number[]): number => links.reduce((sum, id) => sum + worthOf(id), 0);
export const percent = (worth: number): string => `${worth > 0 ? '+' : ''}${worth}%`;

/** A shop whose links change if the piece is placed where it is now. */
export interface Effect {
  shop: Placeable;
  gains: readonly number[];
  losses: readonly number[];
  worth: number;
}
export function effectsOf(held: Spot, others: readonly Spot[]): Effect[] {
  return others.filter(isShop).flatMap((spot) => {
    const rest = others.filter((other) => other !== spot);
    const [before, after] = [linksAmong(spot, rest), linksAmong(spot, [...rest, held])];
    const gains = after.filter((id) => !before.includes(id));
    const losses = before.filter((id) => !after.includes(id));
    return gains.length + losses.length === 0 ? [] : [{ shop: spot.thing, gains, losses, worth: worthOfAll(gains) - worthOfAll(losses) }];
  });
}
