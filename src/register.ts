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

/** The modules of a folder by their paths. A module may be registered more than once. */
export type Modules = Record<string, Record<string, unknown>>;
/** Node has the code of all modules already, so each can be run at once, when it is first needed. `vite.headless.config.ts` adds this function. */
interface AtHand {
  atOnce?: () => Modules[string];
}

/** Returns the file name up to its first point. */
const fileName = (path: string): string => {
  const start = path.lastIndexOf('/') + 1;
  return path.slice(start, path.indexOf('.', start));
};

/** Makes a manager available in `game`, and for the console under its own name. */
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
/** Loads the rows that only the dialogs of a feature need. */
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

/** Dialogs with which a life begins. They don't wait for rows that belong to later days. */
const opening = new Set(['v2GameStartShowDialog', 'vBackgroundStroyDialog', 'vMobileDialog', 'vChatDialog']);
/** Tells `fetchLater` not to try again, because the dialog does so when it is opened the next time. */
const once = () => false;

/** Registers dialogs whose code is loaded when they are first opened, unless it is there already. */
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
/** Loads the rows of all dialogs in advance. */
export async function fetchDialogRows(): Promise<void> {
  await Promise.all([game.mgrGameRole.fetchLater(once), ...[...features].map(fetchRows)]);
}

export function registerPrefabs(prefabs: Record<string, () => Promise<PrefabPiece>>): void {
  for (const [path, load] of Object.entries(prefabs)) if (!hasPrefab(fileName(path))) registerPrefab(fileName(path), load);
}
