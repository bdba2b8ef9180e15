import type { Browser } from 'playwright-core';
import { keptSaves, openKept } from '../../test/keptSave';
import { inBrowser, Townsman } from '../../test/Townsman';
import { busyTime } from '../page/busyTime';
import { GamePage } from '../page/gamePage';

/** Milliseconds: thirty frames a second. */
const LIMIT = 33;
/** Seconds after which the street has shown everything that it has, and after which a newcomer's later tables have arrived. */
const [FIRST, MORNING] = [5, 45] as const;

/**
 * Returns the milliseconds that the slowest frame takes the game within `seconds`. The drawing doesn't count, but what the game does between two
 * frames does.
 */
async function slowestFrame({ page }: GamePage, seconds: number): Promise<number> {
  const used = await busyTime(page);
  let slowest = 0;
  let before = await used();
  for (let frame = 1; frame <= 60 * seconds; frame++) {
    await page.evaluate(async () => {
      (Reflect.get(window, 'tollmark') as { frame(): void }).frame();
      await new Promise((next) => setTimeout(next));
    });
    const after = await used();
    slowest = Math.max(slowest, after - before);
    before = after;
    if (frame % 10 > 0) continue;
    await page.evaluate(async () => {
      (Reflect.get(window, 'tollmark') as { draw(): void }).draw();
      // The browser also needs time for the picture.
      for (let i = 0; i < 2; i++) await new Promise(requestAnimationFrame);
    });
    before = await used();
  }
  return slowest;
}

const tell = (when: string, time: number) =>
  console.log(`${when}, the slowest frame: ${time.toFixed(0)} ms without the drawing (${LIMIT} ms are the limit)`);

/** Prints the slowest frame after the street is seen: on a newcomer's first morning, and when a saved life goes on. */
export async function firstFrames(browser: Browser, address: string): Promise<void> {
  const newcomer = await GamePage.open(browser, address);
  await newcomer.toTitle();
  await new Townsman(inBrowser(newcomer)).arrive(1);
  tell('On the first morning', await slowestFrame(newcomer, MORNING));
  await newcomer.close();

  const { life, texts, belongings } = openKept(keptSaves().at(-1)!);
  // The game loads the save with the most writes, so this number has to be higher than that of the page's own save.
  const localStorage = [...texts, ['WRITES', '1000000'] as const].map(([name, value]) => ({ name, value }));
  const settler = await GamePage.open(browser, address, {
    storageState: { cookies: [], origins: [{ origin: new URL(address).origin, localStorage }] },
  });
  await settler.toTitle();
  await settler.tap(`vGameRoleSelectDialog/buttonContinue${life}`);
  await settler.hand.appears('vHud', 60);
  while (await settler.hand.shows('vWarpSceneNode')) await settler.hand.step(1 / 60);
  tell(`When somebody comes back on day ${belongings.day}`, await slowestFrame(settler, FIRST));
  await settler.close();
}
