import { game } from '@/zvframework/game';
import { fetchAllDialogs } from '@/zvframework/view/registry';
import type { ViewName, Views } from '@/zvframework/view/view';

/**
 * What a feature's screens are looked at with, in `samples.ts` of its folder: contexts for its views, and prepared situations.
 * The pictures (`npm run shot -- vFarmOrderDialog --scene town`), the tests and `npm run bench` share them.
 */
export interface Samples {
  /** The prepared situation over which its screens open: the town, if it doesn't say. */
  place?: string;
  views?: Record<string, () => object>;
  /** With what a part that no screen shows at first is filled when it is looked at alone. */
  cells?: Record<string, () => readonly unknown[]>;
  /** Fills a view for its picture. A test that only opens the view finds it as this life has made it. */
  fills?: Record<string, () => void>;
  scenes?: Record<string, () => void | Promise<void>>;
}

const features = import.meta.glob<Samples>('../game/*/samples.ts', { import: 'default' });

const all = (): Promise<Samples[]> => Promise.all(Object.values(features).map((load) => load()));

/** What the feature that knows the name has under it. */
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

/** Where the screens of a feature belong, by the name of its folder. */
export const placeOfFeature = async (feature: string): Promise<string> => (await features[`../game/${feature}/samples.ts`]?.())?.place ?? 'town';

export const sceneNames = async (): Promise<string[]> => (await all()).flatMap(({ scenes = {} }) => Object.keys(scenes));

export async function prepareScene(name: string): Promise<void> {
  const prepare = await find(({ scenes }) => scenes, name);
  if (!prepare) throw new Error(`no feature has a scene "${name}" in its samples.ts`);
  // Situations speak to the screens that they open.
  await fetchAllDialogs();
  await prepare();
}

/**
 * Opens a dialog in a prepared situation, which then speaks to it. `prepareScene` begins a situation with another one.
 * @piece screens
 */
export const openView = <N extends ViewName>(name: N, context: object = {}): Views[N] =>
  game.mgrDirector.openNamed(name, context) as unknown as Views[N];
