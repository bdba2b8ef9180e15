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
const names = new Map<unknown, string>();
const prefabs = new Set<string>();

/** Views are made by name, so their classes come with the game; their prefabs come when first asked for. */
export function registerView(name: string, view: ViewClass): void {
  if (classes.has(name)) throw new Error(`the view ${name} stands in two files`);
  classes.set(name, view);
  names.set(view, name);
}

export function registerPrefab(name: string, load: () => Promise<PrefabPiece>): void {
  prefabs.add(name);
  const make = async () => {
    const piece = await load();
    return () => piece.build();
  };
  for (const kind of ['dialog', 'scene', 'node', '_devtest']) assets.register(`view/${kind}/${name}`, ASSET.prefab, make);
}

/** All prefabs, for whoever wants to see whether they can be built. */
assets.register('cfg/prefabs', ASSET.json, () => [...prefabs].map((name) => `view/${classes.get(name)?.kind ?? 'node'}/${name}`));

export const viewClass = (name: string): ViewClass | undefined => classes.get(name);
export const viewNames = (): string[] => [...classes.keys()];
export const viewNameOf = (view: unknown): string => names.get(view) ?? '';
export const hasPrefab = (name: string): boolean => prefabs.has(name);
