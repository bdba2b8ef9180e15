import { expect, it } from 'vitest';
import { newGame } from '@/headless';

it('all buttons for a food lie on its card, also when the sister can share it', async () => {
  const play = await newGame({ slot: 2, day: 2, hour: 11 });
  const { mgrBag, mgrBrother } = play.game;
  await play.live({ seconds: 1 });
  const over: string[] = [];
  for (const { id } of Object.values(play.table('food_db'))) {
    mgrBag.addItemAmount(id, 1, '');
    mgrBrother.setBrotherState('follow');
    await play.open('vBagDialog', { itemId: id });
    const { buttonOption1, labelName } = play.view('vBagDialog');
    const sheet = buttonOption1.node.parent!.parent!;
    const hangs = sheet.worldBounds.y - buttonOption1.node.worldBounds.y;
    if (hangs > 0) over.push(`${labelName.string}: ${Math.round(hangs)}`);
    play.closeAll();
    mgrBag.addItemAmount(id, -1, '');
  }
  expect(over).toEqual([]);
}, 60_000);
