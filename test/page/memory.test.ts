import { expect, inject, it } from 'vitest';
import type { PageHand } from '@/pageHand';
import { COARSE, GamePage, startBrowser } from '../../tools/page/gamePage';

/**
 * Returns the number of objects in the page after garbage collection: nodes, textures, listeners … The browser counts them itself, because it would
 * take half a minute to send its whole memory.
 */
async function countObjects({ page }: GamePage): Promise<number> {
  const devtools = await page.context().newCDPSession(page);
  await devtools.send('HeapProfiler.collectGarbage');
  const kind = await devtools.send('Runtime.evaluate', { expression: 'Object.prototype' });
  const { objects } = await devtools.send('Runtime.queryObjects', { prototypeObjectId: kind.result.objectId! });
  const count = await devtools.send('Runtime.callFunctionOn', {
    objectId: objects.objectId!,
    functionDeclaration: 'function () { return this.length; }',
  });
  await devtools.detach();
  return count.result.value as number;
}

it('screens that were opened and closed leave no objects behind', async () => {
  const browser = await startBrowser();
  const game = await GamePage.open(browser, inject('address'), COARSE);
  // Runs within the page, because each call from the test takes as long as opening a dialog.
  const openAndClose = (times: number) =>
    game.page.evaluate(async (all) => {
      const hand = Reflect.get(window, 'tollmark') as PageHand;
      for (let i = 0; i < all; i++) {
        for (const view of ['vPromptDialog', 'vGotItemDialog', 'vSettingDialog']) {
          hand.watch(false);
          await hand.open(view);
          // Each view is drawn once while it is open, and once after it has closed.
          hand.watch(true);
          hand.closeAll();
          await hand.step(0.1);
        }
      }
    }, times);
  try {
    await game.toTitle();
    await openAndClose(10);
    const before = await countObjects(game);
    await openAndClose(40);
    // One lost node for each opening would make at least 360 objects. The browser's own objects change the number by less than half of that.
    expect((await countObjects(game)) - before).toBeLessThan(300);
  } finally {
    await browser.close();
  }
});
