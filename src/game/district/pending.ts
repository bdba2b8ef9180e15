import { cfg } from '@/cfg';
import type { BuildMapBuildRow, BuildMapDecorateRow, BuildMapLinkRow, LinkParam } from './rows';

export interface Placed {
  uid: number;
  areaId: number;
  /** The lower left cell. */
  colIdx: number;
  rowIdx: number;
}
export interface BuildInfo extends Placed {
  buildId: number;
  lv: number;
  bBuildIng: boolean;
  bRemoveIng: boolean;
  /** Game seconds. */
  finishBuildTime: number;
}
export interface DecorateInfo extends Placed {
  decorateId: number;
}

/** Until the district has its rules: nothing stands there. What the build mode asks. */
export const mgrMapBuild = {
  isOpenNewMap: (): boolean => false,
  getProsperity: (): number => 0,
  getBuildDbData: (buildId: number, lv = 1): BuildMapBuildRow | undefined => cfg.get_build_map_build_db(buildId * 100 + lv),
  getDecorateDbData: (id: number): BuildMapDecorateRow | undefined => cfg.get_build_map_decorate_db(id),
  getBuildInfo: (_uid: number): BuildInfo | undefined => undefined,
  getAreaBuildInfos: (_areaId: number): BuildInfo[] => [],
  getAreaDecorateInfos: (_areaId: number): DecorateInfo[] => [],
  isUnlockBuild: (_buildId: number): boolean => true,
  isBuildNeedTipTag: (_buildId: number): boolean => false,
  tryCleanBuildTipTag: (_buildId: number): boolean => false,
  changeBuildOrDecorateColRow: (_thing: { uid: number; areaId: number; areaColIdx: number; areaRowIdx: number; getType(): number }): void => {},
  tryDoCreateBuild: (_areaId: number, _col: number, _row: number, _buildId: number): boolean => false,
  tryDoCreateDecorate: (_areaId: number, _col: number, _row: number, _decorateId: number): boolean => false,
  tryDoRemoveDecorate: (_uid: number): boolean => false,
  getDataParam: (_link: BuildMapLinkRow | undefined, _kind: LinkParam): number => 0,
  /** Adds to `links` what the first has from the other: id, column, columns, row, rows of each. */
  calcTwoBuildLinks: (
    _links: number[],
    _buildId: number,
    _col: number,
    _cols: number,
    _row: number,
    _rows: number,
    _otherId: number,
    _otherCol: number,
    _otherCols: number,
    _otherRow: number,
    _otherRows: number,
  ): void => {},
  deleteLinksMutex: (_links: number[]): void => {},
};
declare module '@/zvframework/game' {
  interface Game {
    mgrMapBuild: typeof mgrMapBuild;
  }
}
