import { game } from '@/zvframework/game';
import { fetchAllDialogs } from '@/zvframework/view/registry';
import type { ViewName, Views } from '@/zvframework/view/view';

/**
 * Sample data for the screens of a feature, in `samples.ts` of its folder: contexts for its views, and prepared situations. The pictures (`npm run
 * shot -- vFarmOrderDialog --scene town`), the tests and `npm run bench` share them.
 */
export interface Samples {
  /** The prepared situation over which its screens open; the town if undefined. */
  place?: string;
  views?: Record<string, () => object>;
  /** Data for cells of lists, which can be looked at alone although no screen opens them. */
  cells?: Record<string, () => readonly unknown[]>;
  /** Fills a view for its picture. Tests that only open the view see it without these data. */
  fills?: Record<string, () => void>;
  scenes?: Record<string, () => void | Promise<void>>;
}

const features = import.meta.glob<Samples>('../game/*/samples.ts', { import: 'default' });

const all = (): Promise<Samples[]> => Promise.all(Object.values(features).map((load) => load()));

/** Returns the entry of this name from the feature that has it; undefined if none has. */
async function find<T>(under: (samples: Samples) => Record<string, T> | undefined, name: string): Promise<T | undefined> {
  for (const samples of await all()) {
    const named = under(samples);
    if (named && Object.hasOwn(named, name)) return named[name];
  }
  return undefined;
}

export const sampleContext = async (view: string): Promise<object> => (await find(({ views }) => views, view))?.() ?? {};
export const sampleCell = async (view: string): Promise<readonly unknown[] | undefined> => (await find(({ cells }) => cells, view))?.();
export const fillView = async (view: string): Promise<void> => (await find(({ fills }) => fills, view))?.();

/** Returns the situation over which the screens of a feature open. `feature`: name of its folder. */
export const placeOfFeature = async (feature: string): Promise<string> => (await features[`../game/${feature}/samples.ts`]?.())?.place ?? 'town';

export const sceneNames = async (): Promise<string[]> => (await all()).flatMap(({ scenes = {} }) => Object.keys(scenes));

export async function prepareScene(name: string): Promise<void> {
  const prepare = await find(({ scenes }) => scenes, name);
  if (!prepare) throw new Error(`no feature has a scene "${name}" in its samples.ts`);
  // A situation may call the dialogs that it opens, so all of them are loaded first.
  await fetchAllDialogs();
  await prepare();
}

/**
 * Opens a dialog and returns it, so that a prepared situation can call it. `prepareScene` begins one situation with another.
 * @piece screens
 */
export const openView = <N extends ViewName>(name: N, context: object = {}): Views[N] =>
  game.mgrDirector.openNamed(name, context) as unknown as Views[N];
