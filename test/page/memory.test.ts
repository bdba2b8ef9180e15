import { expect, inject, it } from 'vitest';
import { GamePage, startBrowser } from '../../tools/page/gamePage';

interface HeapSnapshot {
  snapshot: { meta: { node_fields: string[]; node_types: [string[]] } };
  nodes: number[];
}

/** Objects that are alive in the page after garbage collection: nodes, textures, listeners … */
async function countObjects({ page }: GamePage): Promise<number> {
  const devtools = await page.context().newCDPSession(page);
  const chunks: string[] = [];
  devtools.on('HeapProfiler.addHeapSnapshotChunk', ({ chunk }) => chunks.push(chunk));
  await devtools.send('HeapProfiler.collectGarbage');
  await devtools.send('HeapProfiler.takeHeapSnapshot', { reportProgress: false });
  await devtools.detach();
  const { snapshot, nodes } = JSON.parse(chunks.join('')) as HeapSnapshot;
  const { node_fields: fields, node_types: types } = snapshot.meta;
  const object = types[0].indexOf('object');
  let count = 0;
  for (let at = fields.indexOf('type'); at < nodes.length; at += fields.length) if (nodes[at] === object) count++;
  return count;
}

it('leaves nothing behind of screens that were opened and closed', async () => {
  const browser = await startBrowser();
  const game = await GamePage.open(browser, inject('address'));
  const openAndClose = async (times: number) => {
    for (let i = 0; i < times; i++) {
      for (const view of ['vPromptDialog', 'vGotItemDialog', 'vSettingDialog']) {
        await game.hand.open(view);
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
    // A single node left behind by each opening would make 120.
    expect((await countObjects(game)) - before).toBeLessThan(100);
  } finally {
    await browser.close();
  }
});
