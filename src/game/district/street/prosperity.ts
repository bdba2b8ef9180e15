import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { type BuildInfo, TIP_TAG } from '../record';
import { allBuilds, allDecorates, getBuildDbData, getDecorateDbData, street } from './street';

/** Returns the prosperity of a shop. During an upgrade its old level counts, and during removal nothing. */
function worthOf({ buildId, lv, bBuildIng, bRemoveIng }: BuildInfo): number {
  if (bRemoveIng) return 0;
  return getBuildDbData(buildId, bBuildIng ? lv - 1 : lv)?.prosperous ?? 0;
}

export const getProsperity = (): number => street.prosperity;
export const isUnlockBuild = (buildId: number): boolean =>
  street.prosperity >= (getBuildDbData(buildId)?.unlockProsperous ?? Number.POSITIVE_INFINITY);

/** Calculates the prosperity of the district, and marks shops that it has just unlocked. */
export function refreshProsperity(): void {
  const shops = allBuilds().reduce((sum, info) => sum + worthOf(info), 0);
  const ornaments = allDecorates().reduce((sum, { decorateId }) => sum + (getDecorateDbData(decorateId)?.prosperous ?? 0), 0);
  street.prosperity = street.prosperityOffset + shops + ornaments;

  const { buildTipTags } = street.record;
  let bChanged = false;
  cfg.forDb_build_map_build_db((_, { buildId, lv }) => {
    if (lv !== 1) return;
    const tag = buildTipTags[buildId] ?? TIP_TAG.none;
    const bUnlocked = isUnlockBuild(buildId);
    if (tag === TIP_TAG.tipped || bUnlocked === (tag === TIP_TAG.needTip)) return;
    buildTipTags[buildId] = bUnlocked ? TIP_TAG.needTip : TIP_TAG.none;
    bChanged = true;
  });
  if (!bChanged) return;
  MsgHandler.sendMsg('MSG_MAP_BUILD_TIP_REFRESH');
  game.mgrMapBuild.saveRecord();
}

export const isBuildNeedTipTag = (buildId: number): boolean => street.record.buildTipTags[buildId] === TIP_TAG.needTip;
/** Called when the player has seen the mark of a newly unlocked shop. Returns whether there was one. */
export function tryCleanBuildTipTag(buildId: number): boolean {
  if (!isBuildNeedTipTag(buildId)) return false;
  street.record.buildTipTags[buildId] = TIP_TAG.tipped;
  game.mgrMapBuild.saveRecord();
  return true;
}
