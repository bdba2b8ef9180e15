import { joinTables, tablesOf } from './cfg';
import { ASSET, assets } from './engine/assets';
import { keepQuick } from './engine/keepQuick';
import { game } from './zvframework/game';
import {
  hasPrefab,
  hasView,
  type PrefabPiece,
  registerAtHand,
  registerLateDialog,
  registerPrefab,
  registerView,
  type ViewClass,
  viewClass,
} from './zvframework/view/registry';

/** The modules of a folder by their paths. What was entered before may come once more. */
export type Modules = Record<string, Record<string, unknown>>;
/** The game for Node fetches no code: it can have each module at once, and only then is it run. `vite.headless.config.ts` */
interface AtHand {
  atOnce?: () => Modules[string];
}

/** Without what follows the first point. */
const fileName = (path: string): string => {
  const start = path.lastIndexOf('/') + 1;
  return path.slice(start, path.indexOf('.', start));
};

/** Puts a manager where everybody finds it: in `game`, and for the console under its own name. */
function publish(name: string, manager: unknown): void {
  if (Reflect.get(game, name) === manager) return;
  if (name in game) throw new Error(`${name} stands in two files`);
  Reflect.set(game, name, manager);
  Reflect.set(globalThis, name, manager);
}

export function publishManagers(modules: Modules): void {
  for (const module of Object.values(modules))
    for (const [name, manager] of Object.entries(module)) if (/^(mgr|GameProxy$)/.test(name)) publish(name, manager);
  keepQuick(game);
}

function isAtHand(name: string, { atOnce }: AtHand): boolean {
  if (atOnce) registerAtHand(name, () => atOnce()[name] as ViewClass);
  return atOnce !== undefined;
}

export function registerViews(modules: Modules): void {
  for (const [path, module] of Object.entries(modules)) {
    const name = fileName(path);
    if (isAtHand(name, module)) continue;
    const view = module[name] as ViewClass;
    if (viewClass(name) !== view) registerView(name, view);
  }
}

const features = new Set<string>();
const coming = new Map<string, Promise<void>>();
/** Rows that only the dialogs of a feature want. */
function fetchRows(feature: string): Promise<void> {
  const path = `cfg/screens/${feature}`;
  if (!assets.exists(path, ASSET.text)) return Promise.resolve();
  let rows = coming.get(feature);
  if (!rows) {
    rows = assets.fetch(path, ASSET.text).then(({ data }) => joinTables(tablesOf(data as string)));
    coming.set(feature, rows);
    // The next dialog tries again.
    rows.catch(() => coming.delete(feature));
  }
  return rows;
}

/** With these a life begins, before what belongs to later days has come. */
const opening = new Set(['v2GameStartShowDialog', 'vBackgroundStroyDialog', 'vMobileDialog', 'vChatDialog']);
/** The dialog tries again when it is opened the next time. */
const once = () => false;

/** Dialogs that come when they are opened, unless they are here already. */
export function registerLateDialogs(modules: Record<string, (() => Promise<Modules[string]>) & AtHand>): void {
  for (const [path, load] of Object.entries(modules)) {
    const name = fileName(path);
    const feature = /game\/(\w+)\//.exec(path)![1]!;
    features.add(feature);
    const fetch = async () => {
      const [view] = await Promise.all([load(), fetchRows(feature), opening.has(name) || game.mgrGameRole.fetchLater(once)]);
      return view[name] as ViewClass;
    };
    if (!hasView(name)) registerLateDialog(name, fetch);
    isAtHand(name, load);
  }
}
/** All that dialogs read, where nobody waits for them. */
export async function fetchDialogRows(): Promise<void> {
  await Promise.all([game.mgrGameRole.fetchLater(once), ...[...features].map(fetchRows)]);
}

export function registerPrefabs(prefabs: Record<string, () => Promise<PrefabPiece>>): void {
  for (const [path, load] of Object.entries(prefabs)) if (!hasPrefab(fileName(path))) registerPrefab(fileName(path), load);
}
