import type { ItemUse } from './game/bag/ItemUse';
import { mgrGameTimer } from './world/clock/mgrGameTimer';
import { EXPRESSION, type Terms } from './world/condition/EXPRESSION';
import { game } from './zvframework/game';
import { mgrDirector } from './zvframework/mgrDirector';
import { mgrTip } from './zvframework/mgrTip';
import { mgrRecord } from './zvframework/record/mgrRecord';
import { type PrefabPiece, registerPrefab, registerView, type ViewClass } from './zvframework/view/registry';

type Module = Record<string, unknown>;

const fileName = (path: string): string => /([^/]+?)(\.prefab)?\.ts$/.exec(path)![1]!;

/** Puts a manager where everybody finds it: in `game`, and for the console under its own name. */
function publish(name: string, manager: unknown): void {
  if (name in game) throw new Error(`${name} stands in two files`);
  Reflect.set(game, name, manager);
  Reflect.set(globalThis, name, manager);
}

for (const [name, manager] of Object.entries({ mgrDirector, mgrTip, mgrRecord, mgrGameTimer })) publish(name, manager);

const managers = import.meta.glob<Module>(
  [
    './game/*/mgr*.ts',
    './game/*/GameProxy.ts',
    './game/*/pending.ts',
    './zvframework/services/mgr*.ts',
    './world/**/mgr*.ts',
    '!./world/clock/mgrGameTimer.ts',
    '!./**/*.test.ts',
  ],
  {
    eager: true,
  },
);
for (const module of Object.values(managers)) {
  for (const [name, manager] of Object.entries(module)) if (/^(mgr|GameProxy$)/.test(name)) publish(name, manager);
}

// Who and what a feature has on the map announces itself.
import.meta.glob(['./game/*/world/*.ts', './world/role/*.ts', '!./**/*.test.ts'], { eager: true });

const terms = import.meta.glob<Terms>(['./game/*/terms.ts', './world/*/terms.ts'], { eager: true, import: 'terms' });
for (const one of Object.values(terms)) EXPRESSION.addTerms(one);

const itemUses = import.meta.glob<ItemUse[]>('./game/*/itemUses.ts', { eager: true, import: 'itemUses' });
game.mgrQuickPocket.itemUses = Object.values(itemUses).flat();

const views = import.meta.glob<Module>(['./game/*/views/{v,Test,mapEditor}*.ts', '!./game/*/views/*.prefab.ts', '!./game/*/views/*.test.ts'], {
  eager: true,
});
for (const [path, module] of Object.entries(views)) {
  const name = fileName(path);
  registerView(name, module[name] as ViewClass);
}

const prefabs = import.meta.glob<PrefabPiece>('./game/*/views/*.prefab.ts', { import: 'default' });
for (const [path, load] of Object.entries(prefabs)) registerPrefab(fileName(path), load);
