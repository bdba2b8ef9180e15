/**
 * What a feature's screens are looked at with, in `samples.ts` of its folder: contexts for its views, and prepared situations.
 * The pictures (`npm run shot -- vFarmOrderDialog --scene harvest`), the tests and `npm run bench` share them.
 */
export interface Samples {
  views?: Record<string, () => object>;
  /** With what a part that no screen shows at first is filled when it is looked at alone. */
  cells?: Record<string, () => readonly unknown[]>;
  /** What fills a view for its picture. Whoever only opens it finds it as his life has made it. */
  fills?: Record<string, () => void>;
  scenes?: Record<string, () => void | Promise<void>>;
}

const features = import.meta.glob<Samples>('../game/*/samples.ts', { import: 'default' });

const all = (): Promise<Samples[]> => Promise.all(Object.values(features).map((load) => load()));

export async function sampleContext(view: string): Promise<object> {
  for (const { views } of await all()) if (views && Object.hasOwn(views, view)) return views[view]!();
  return {};
}

export async function sampleCell(view: string): Promise<readonly unknown[] | undefined> {
  return (await all()).find(({ cells }) => cells && Object.hasOwn(cells, view))?.cells?.[view]?.();
}
export async function fillView(view: string): Promise<void> {
  (await all()).find(({ fills }) => fills && Object.hasOwn(fills, view))?.fills?.[view]?.();
}

export const sceneNames = async (): Promise<string[]> => (await all()).flatMap(({ scenes = {} }) => Object.keys(scenes));

export async function prepareScene(name: string): Promise<void> {
  const prepare = (await all()).find(({ scenes }) => scenes && Object.hasOwn(scenes, name))?.scenes?.[name];
  if (!prepare) throw new Error(`no feature has a scene "${name}" in its samples.ts`);
  await prepare();
}
