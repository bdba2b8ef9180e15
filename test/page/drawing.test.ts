import { expect, it } from 'vitest';
import { buildScript } from '../../tools/page/buildScript';
import { SCREEN, startBrowser } from '../../tools/page/gamePage';
import { serveFolders } from '../../tools/page/servePage';

it('the screen shows the colours that each case expects', async () => {
  const served = await serveFolders([await buildScript('test/page/drawing')]);
  const browser = await startBrowser();
  try {
    const page = await browser.newPage({ viewport: SCREEN });
    await page.goto(served.address);
    expect(await page.evaluate(() => (Reflect.get(window, 'drawAll') as () => Promise<string[]>)())).toEqual([]);
  } finally {
    await browser.close();
    served.close();
  }
});
