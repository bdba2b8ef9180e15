import { ASSET, assets } from '@/engine/assets';
import type { Node } from '@/engine/node';
import type { ViewBase } from './ViewBase';

export type ViewClass = (new (context?: object) => ViewBase) & { readonly kind: ViewKind };
export type ViewKind = 'dialog' | 'scene' | 'node' | '_devtest';
/** What a prefab module exports by default: a piece of the kit. */
export interface PrefabPiece {
  build(): Node;
}

const classes = new Map<string, ViewClass>();
/** Dialogs whose classes are loaded when they are first opened. */
const late = new Set<string>();
/** Views whose code is already there. Their classes are made when they are first needed. */
const atHand = new Map<string, () => ViewClass>();
const names = new Map<unknown, string>();
const prefabs = new Map<string, () => Promise<PrefabPiece>>();

/** Views that were asked for before their code was loaded. */
const missed = new Set<string>();
export const missView = (name: string): void => void missed.add(name);

/** Registers a view by its name. Its prefab is loaded when it is first needed. */
export function registerView(name: string, view: ViewClass): void {
  if (classes.has(name)) throw new Error(`the view ${name} stands in two files`);
  if (missed.has(name)) console.error(`${name} was wanted before it came: what is there on the first morning is named in features.ts`);
  classes.set(name, view);
  names.set(view, name);
}

/**
 * Registers a view whose code is already there, as under Node.js. Its class is made only if it is needed, because most games need few of all views.
 */
export const registerAtHand = (name: string, make: () => ViewClass): void => void atHand.set(name, make);

const codeOf = (name: string): string => `code/${name}`;

/** Registers a dialog whose class is loaded when it is first opened, together with its prefab. */
export function registerLateDialog(name: string, load: () => Promise<ViewClass>): void {
  late.add(name);
  const take = async () => {
    const view = await load();
    if (view.kind !== 'dialog') throw new Error(`${name} is no dialog, and whoever makes it can't wait for it: give it another name`);
    if (!classes.has(name)) registerView(name, view);
    return view;
  };
  assets.register(codeOf(name), ASSET.json, take);
}
/** Loads the class of a dialog, and calls `done` with null or with the error. */
export const fetchDialog = (name: string, done: (error: Error | null) => void, wanted: () => boolean): void =>
  assets.load(codeOf(name), ASSET.json, (error) => done(error), wanted);
const coming = new Set<string>();
/** Whether a dialog can open at once. If not, it is loaded, so that a later call returns true. */
export function isAtHand(name: string): boolean {
  if (viewClass(name)) return true;
  if (!coming.has(name)) {
    coming.add(name);
    fetchDialog(
      name,
      () => coming.delete(name),
      () => true,
    );
  }
  return false;
}
/** Loads all dialogs at once, for tests and samples, which open many and can't wait in between. */
export async function fetchAllDialogs(): Promise<void> {
  await Promise.all([...late].filter((name) => !classes.has(name) && !atHand.has(name)).map((name) => assets.fetch(codeOf(name), ASSET.json)));
}

export const registerPrefab = (name: string, load: () => Promise<PrefabPiece>): void => void prefabs.set(name, load);
assets.registerFolder('view', ASSET.prefab, (name) => {
  const load = prefabs.get(name);
  return (
    load &&
    (async () => {
      const piece = await load();
      return () => piece.build();
    })
  );
});

const kindOf = (name: string): ViewKind => viewClass(name)?.kind ?? (late.has(name) ? 'dialog' : 'node');

/** Lists all prefabs, so that a test can build them. */
assets.register('cfg/prefabs', ASSET.json, () => [...prefabs.keys()].map((name) => `view/${kindOf(name)}/${name}`));

export function viewClass(name: string): ViewClass | undefined {
  const make = atHand.get(name);
  if (make && !classes.has(name)) registerView(name, make());
  return classes.get(name);
}
export const hasView = (name: string): boolean => classes.has(name) || late.has(name) || atHand.has(name);
export const viewNames = (): string[] => [...new Set([...classes.keys(), ...late, ...atHand.keys()])];
export function viewNameOf(view: Function): string {
  // A view that was created from its class may not have been registered by its name yet.
  if (!names.has(view)) viewClass(view.name);
  return names.get(view) ?? '';
}
export const hasPrefab = (name: string): boolean => prefabs.has(name);
