import { cfg } from '@/cfg';
import { NodePlatform } from '@/engine/platform/nodePlatform';
import { usePlatform } from '@/engine/platform/platform';
import { mgrBossZint } from '@/game/sandtable/mgrBossZint';
import { mgrSandTable } from '@/game/sandtable/mgrSandTable';
import { mgrStageZint } from '@/game/sandtable/mgrStageZint';
import { game } from '@/zvframework/game';
import { COMMON, gather, readTables } from '../tools/tables/readTables';

/**
 * Starts the sand table, a battle game, without the town: enough for battles, and much quicker. `setLevel` sets the level of one of the player's
 * fighters.
 */
export async function sandTableAlone(seed = 1): Promise<{ setLevel(fighterId: number, level: number): void }> {
  usePlatform(new NodePlatform({ seed }));
  cfg.setAllDbs(gather(await readTables(), [...COMMON, 'screens']));
  const kept = new Map<string, unknown>();
  const town = {
    mgrGameTimer: { getData: (key: string) => kept.get(key), setData: (key: string, value: unknown) => kept.set(key, value) },
    mgrRecord: { _requestFlush: () => {} },
    mgrGuide: { isGuiding: () => false },
    mgrSdk: { statisOnStageStart: () => {}, statisOnStageEnd: () => {} },
    mgrBag: { getItemAmountIncludeWarehouse: () => 1 },
    mgrTask: { commitData: () => {} },
  };
  Object.assign(game, town, { mgrStageZint, mgrSandTable, mgrBossZint });
  for (const manager of [mgrStageZint, mgrSandTable, mgrBossZint]) manager.onLoad();
  return {
    setLevel: (fighterId, level) => Object.assign(Reflect.get(mgrSandTable, 'record') as object, { fighterLevelInfos: { [fighterId]: level } }),
  };
}
