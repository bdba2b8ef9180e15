import { ASSET, assets } from './engine/assets';
import { type Modules, publishManagers, registerPrefabs, registerViews } from './register';
import { mgrGameTimer } from './world/clock/mgrGameTimer';
import { mgrDirector } from './zvframework/mgrDirector';
import { mgrTip } from './zvframework/mgrTip';
import { mgrRecord } from './zvframework/record/mgrRecord';
import type { PrefabPiece } from './zvframework/view/registry';

/*
 * Registers what the loading screen and the title need. `features.ts` finds everything else and is loaded while the player still chooses a life, so a
 * new feature has nothing to do here.
 */

publishManagers({ own: { mgrDirector, mgrTip, mgrRecord, mgrGameTimer } });
publishManagers(
  import.meta.glob<Modules[string]>(
    [
      './game/{ads,host,shell}/mgr*.ts',
      './game/account/mgrGreyArea.ts',
      './game/body/mgrPlayer.ts',
      './game/debug/mgrDebug.ts',
      './game/shop/mgrShop.ts',
      './world/role/mgrGameRole.ts',
      './zvframework/services/mgr*.ts',
      '!./**/*.test.ts',
    ],
    { eager: true },
  ),
);
registerViews(
  import.meta.glob<Modules[string]>(['./game/shell/views/v*.ts', '!./game/shell/views/*.prefab.ts', '!./game/shell/views/*.test.ts'], {
    eager: true,
  }),
);
const prefabs = import.meta.glob<PrefabPiece>('./game/shell/views/*.prefab.ts', { eager: true, import: 'default' });
registerPrefabs(Object.fromEntries(Object.entries(prefabs).map(([path, prefab]) => [path, async () => prefab])));

assets.register('features', ASSET.json, () => import('./features'));
