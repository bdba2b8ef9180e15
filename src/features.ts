import { ASSET, assets } from './engine/assets';
import type { ItemUse } from './game/bag/ItemUse';
import { type Modules, publishManagers, registerLateDialogs, registerPrefabs, registerViews } from './register';
import { mgrGameTimer } from './world/clock/mgrGameTimer';
import { EXPRESSION, type Terms } from './world/condition/EXPRESSION';
import { game } from './zvframework/game';
import { mgrDirector } from './zvframework/mgrDirector';
import { mgrTip } from './zvframework/mgrTip';
import { mgrRecord } from './zvframework/record/mgrRecord';
import type { PrefabPiece } from './zvframework/view/registry';

/* Finds all features by the names of their files. */

publishManagers({ own: { mgrDirector, mgrTip, mgrRecord, mgrGameTimer } });
publishManagers(
  import.meta.glob<Modules[string]>(
    [
      './game/*/mgr*.ts',
      './game/*/GameProxy.ts',
      './zvframework/services/mgr*.ts',
      './world/**/mgr*.ts',
      '!./world/clock/mgrGameTimer.ts',
      '!./**/*.test.ts',
    ],
    { eager: true },
  ),
);

// Each of these files registers its own people, things and rules for the map when it is imported.
import.meta.glob(['./game/*/world/*.ts', './world/role/*.ts', '!./**/*.test.ts'], { eager: true });

const terms = import.meta.glob<Terms>(['./game/*/terms.ts', './world/*/terms.ts'], { eager: true, import: 'terms' });
for (const one of Object.values(terms)) EXPRESSION.addTerms(one);

const itemUses = import.meta.glob<ItemUse[]>('./game/*/itemUses.ts', { eager: true, import: 'itemUses' });
game.mgrQuickPocket.itemUses = Object.values(itemUses).flat();

// Views that a new player needs in the town, and the dialog for stories. All other dialogs are loaded with their prefabs, when they are first opened.
registerViews(
  import.meta.glob<Modules[string]>(
    [
      './game/{activities,ads,bag,buffs,debug,guide,hud,phone,shell,story,town}/views/v*.ts',
      '!./game/*/views/v*Dialog*.ts',
      '!./game/*/views/*.prefab.ts',
      '!./game/*/views/*.test.ts',
    ],
    {
      eager: true,
    },
  ),
);
registerViews(
  import.meta.glob<Modules[string]>(
    ['./game/shell/views/v*Dialog*.ts', './game/story/views/vStoryDialog.ts', '!./game/*/views/*.prefab.ts', '!./game/*/views/*.test.ts'],
    {
      eager: true,
    },
  ),
);
registerLateDialogs(
  import.meta.glob<Modules[string]>([
    './game/*/views/v*Dialog*.ts',
    '!./game/shell/views/*.ts',
    '!./game/story/views/vStoryDialog.ts',
    '!./game/*/views/*.prefab.ts',
    '!./game/*/views/*.test.ts',
  ]),
);
registerPrefabs(import.meta.glob<PrefabPiece>('./game/*/views/*.prefab.ts', { import: 'default' }));

// Tables and views that nobody needs on the first morning. `mgrGameRole` fetches them.
assets.register('later', ASSET.text, async () => {
  const [rows] = await Promise.all([assets.fetch('cfg/later', ASSET.text), import('./laterViews')]);
  return rows.data;
});

// Ready at once, because this file holds the features. On the page `firstFeatures.ts` loads this file under the same name while the title is shown.
assets.register('features', ASSET.json, () => true);
