import { expect, it } from 'vitest';
import { newGame } from '@/headless';
import { waitForInvitation } from '../../../test/hearInvitation';
import { onCard } from '../../../test/onCard';
import { onNoScreen, Townsman } from '../../../test/Townsman';

const ARCADE = 'BuildingArcade';

it.each([
  [1, 55],
  [2, 77],
] as const)(
  'in life %i 小羽 asks for an opponent on day %i, and the sand table is open from then on',
  async (slot, day) => {
    const play = await newGame({ slot, day, hour: 9 });
    const somebody = new Townsman(onNoScreen(play));
    const { x, y } = play.game.mgrGame.getPathPointData(ARCADE)!;
    const ask = async (says: string) => {
      play.world.role!.setPosition(x + 60, y - 20);
      await somebody.ask(ARCADE, says);
    };
    await waitForInvitation(play, '豆花放什么');
    await play.tap('现在就去');
    // The task card shows this step before all others.
    await play.live({ seconds: 1 });
    expect(onCard(play)[0]?.id).toBe(232_001_010);
    await ask('听说你要吵架？');
    await somebody.readStory();
    // After this answer the player stands at the table.
    await play.appears('vGameZintHubDialog', 10);
    await play.live({ seconds: 2 });
    await play.closeAll();
    await ask('沙盘战斗');
    await play.appears('vGameZintHubDialog', 10);
    play.game.mgrSandTable.payWin(1);
    await play.closeAll();
    await play.live({ seconds: 2 });
    // Both steps are done, and their rewards are taken one after the other.
    for (const step of [232_001_010, 232_001_020]) play.game.mgrPlot.obtainTaskReward(step);
    expect(play.game.mgrPlot.getTaskState(232_001_030)).toBe(2);
  },
  60_000,
);
