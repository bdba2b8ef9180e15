import { expect, inject, it } from 'vitest';
import { COARSE, GamePage, startBrowser } from '../../tools/page/gamePage';

/** Objects that live in the page after all waste is gone: nodes, textures, listeners … The browser counts them itself: to hand out its whole memory takes it half a minute. */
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

it('leaves nothing behind of screens that were opened and closed', async () => {
  const browser = await startBrowser();
  const game = await GamePage.open(browser, inject('address'), COARSE);
  const openAndClose = async (times: number) => {
    for (let i = 0; i < times; i++) {
      for (const view of ['vPromptDialog', 'vGotItemDialog', 'vSettingDialog']) {
        await game.hand.watch(false);
        await game.hand.open(view);
        // It is drawn once when it is open, and once when it has gone.
        await game.hand.watch(true);
        await game.hand.closeAll();
        await game.hand.step(0.1);
      }
    }
  };
  try {
    await game.toTitle();
    await openAndClose(10);
    const before = await countObjects(game);
    await openAndClose(40);
    // A single node left behind by each opening would make 360, with its lists. What comes and goes with the browser itself is less than half of that.
    expect((await countObjects(game)) - before).toBeLessThan(300);
  } finally {
    await browser.close();
  }
});
