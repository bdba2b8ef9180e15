import { readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { gunzipSync, gzipSync } from 'node:zlib';
import type { Play } from '@/headless';

/** The exports of the bundled game that these tests need. */
export type Headless = Pick<typeof import('@/headless'), 'newGame' | 'MemoryStorage'>;

/**
 * Saves of real lives, two for each version of the game; all later versions must open them. `npm run life -- keep 0.2` writes those of the present
 * version.
 */
const folder = `${import.meta.dirname}/saves`;
export const keptSaves = (): string[] => readdirSync(folder).map((file) => file.replace('.json.gz', ''));

/** What a player would miss if it were lost, in numbers that all versions have. */
export interface Belongings {
  day: number;
  /** Amounts by id, money included. */
  items: Record<string, number>;
  /** Experience by trade. */
  learned: Record<string, number>;
  tasks: number[];
}
export interface KeptSave {
  life: 1 | 2;
  /** Time of the device's clock when the game was closed. */
  now: number;
  texts: [key: string, text: string][];
  belongings: Belongings;
}

export function belongings({ game }: Play): Belongings {
  const { mgrGameTimer, mgrBag, mgrPlate, mgrMoveBrick, mgrPlot } = game;
  return {
    day: mgrGameTimer.getCurDayIndex(),
    items: Object.fromEntries(mgrBag.getAllItems().map(({ itemId }) => [itemId, mgrBag.getItemAmount(itemId)])),
    learned: { plates: mgrPlate.getCurExp(), bricks: mgrMoveBrick.getCurExp() },
    tasks: mgrPlot.getAllNeedShowTaskIds().map(({ curTaskId }) => curTaskId),
  };
}

export const keep = (name: string, save: KeptSave): void => writeFileSync(`${folder}/${name}.json.gz`, gzipSync(JSON.stringify(save), { level: 9 }));
export const openKept = (name: string): KeptSave => JSON.parse(gunzipSync(readFileSync(`${folder}/${name}.json.gz`)).toString()) as KeptSave;

/** Continues a saved life from the title screen. */
export async function wakeUp({ life, now, texts }: Omit<KeptSave, 'belongings'>, { newGame, MemoryStorage }: Headless, seed?: number): Promise<Play> {
  const storage = new MemoryStorage();
  for (const [key, text] of texts) storage.set(key, text);
  const play = await newGame({ storage, now, seed });
  await play.tap(`vGameRoleSelectDialog/buttonContinue${life}`);
  await play.appears('vHud', 60);
  return play;
}
