import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import { type BuildMapLinkRow, MAP_BUILD_LINK as LINK, LINK_PARAM, type LinkParam } from '../rows';
import { getAreaBuildInfos, getAreaDecorateInfos, getBuildDbData, getBuildInfo, getDecorateDbData } from './street';

const columns: Record<LinkParam, keyof BuildMapLinkRow> = {
  [LINK_PARAM.flow]: 'flow',
  [LINK_PARAM.sellSpeed]: 'sellSpeed',
  [LINK_PARAM.price]: 'price',
  [LINK_PARAM.count]: 'count',
  [LINK_PARAM.dis]: 'dis',
};
export const getDataParam = (link: BuildMapLinkRow | undefined, kind: LinkParam): number => Number(link?.[columns[kind]] ?? 0);

/** Returns the free cells between two pieces along one axis; 0 if they touch or overlap. */
export const getTwoBuildMinDis = (start: number, length: number, otherStart: number, otherLength: number): number =>
  Math.max(0, otherStart - start - length, start - otherStart - otherLength);

/** Adds to `links` those that a shop has through one neighbour, a shop or an ornament. */
export function calcTwoBuildLinks(
  links: number[],
  buildId: number,
  col: number,
  cols: number,
  row: number,
  rows: number,
  otherId: number,
  otherCol: number,
  otherCols: number,
  otherRow: number,
  otherRows: number,
): void {
  const shop = getBuildDbData(buildId);
  const isShop = getBuildDbData(otherId) !== undefined;
  const apart = Math.max(getTwoBuildMinDis(col, cols, otherCol, otherCols), getTwoBuildMinDis(row, rows, otherRow, otherRows));
  const holds = (id: number): boolean => {
    switch (id) {
      case LINK.id1000:
        return otherId === buildId;
      case LINK.id1003:
      case LINK.id1004:
      case LINK.id1006:
        return getDecorateDbData(otherId)?.linkID === id;
      case LINK.id1007:
        return isShop;
      case LINK.id9999:
        return shop!.paire.includes(otherId);
      default:
        return false;
    }
  };
  for (const id of shop?.linkID ?? []) {
    const link = cfg.get_build_map_link_db(id);
    if (!link || links.includes(id)) continue;
    if (link.bDefaultOwn || (apart <= getDataParam(link, LINK_PARAM.dis) && holds(id))) links.push(id);
  }
}

/** Removes links that exclude each other. The one with the lower id stays, so that the order of building doesn't matter. */
export function deleteLinksMutex(links: number[]): void {
  const excludes = (id: number, other: number): boolean => cfg.get_build_map_link_db(id)?.mutex?.includes(other) ?? false;
  const kept: number[] = [];
  for (const id of [...links].sort((a, b) => a - b)) if (!kept.some((other) => excludes(id, other) || excludes(other, id))) kept.push(id);
  links.splice(0, links.length, ...links.filter((id) => kept.includes(id)));
}

/** Adds to `links` those that a shop has through all its neighbours. */
export function calcBuildLinks(links: number[], uid: number): void {
  const info = getBuildInfo(uid);
  if (!info) return;
  const { areaId, buildId, colIdx, rowIdx } = info;
  const [cols, rows] = getBuildDbData(buildId)!.areaSize;
  const test = (id: number, col: number, row: number, [otherCols, otherRows]: readonly [number, number]) =>
    calcTwoBuildLinks(links, buildId, colIdx, cols, rowIdx, rows, id, col, otherCols, row, otherRows);
  for (const other of getAreaBuildInfos(areaId))
    if (other.uid !== uid) test(other.buildId, other.colIdx, other.rowIdx, getBuildDbData(other.buildId)!.areaSize);
  for (const other of getAreaDecorateInfos(areaId)) test(other.decorateId, other.colIdx, other.rowIdx, getDecorateDbData(other.decorateId)!.size);
  deleteLinksMutex(links);
}

/** Returns the effect of a link on guests at this hour, in percent. */
function flowOf(id: number, hour: number): number {
  const link = cfg.get_build_map_link_db(id);
  if (id === LINK.id1001) return (hour < 19 ? link?.param1 : link?.param2) ?? 0;
  if (id === LINK.id1006) return hour > 19 ? (link?.param2 ?? 0) : 0;
  return getDataParam(link, LINK_PARAM.flow);
}

/** Returns the links of a shop, and their effect on guests, selling speed and price in percent. */
export function calcBuildAddLink(uid: number): [links: number[], flow: number, sellSpeed: number, price: number] {
  const info = getBuildInfo(uid);
  if (!info) return [[], 0, 0, 0];
  const links: number[] = [];
  const sights = getAreaDecorateInfos(info.areaId).filter(({ decorateId }) => getDecorateDbData(decorateId)?.linkID === LINK.id1005).length;
  const needed = getDataParam(cfg.get_build_map_link_db(LINK.id1005), LINK_PARAM.count);
  if (getBuildDbData(info.buildId)!.linkID.includes(LINK.id1005) && sights > needed) links.push(LINK.id1005);
  calcBuildLinks(links, uid);
  const hour = Math.floor(game.mgrGameTimer.getHour());
  const sum = (worth: (id: number) => number): number => links.reduce((total, id) => total + worth(id), 0);
  const param = (kind: LinkParam) => (id: number) => getDataParam(cfg.get_build_map_link_db(id), kind);
  return [links, sum((id) => flowOf(id, hour)), sum(param(LINK_PARAM.sellSpeed)), sum(param(LINK_PARAM.price))];
}
