import { expect, it } from 'vitest';
import { newGame } from '@/headless';
import { waitForInvitation } from '../../../test/hearInvitation';
import { onNoScreen, Townsman } from '../../../test/Townsman';

const COMPANY = 'BuildingMoveHouseCompany';

it.each([
  [1, 25],
  [2, 26],
] as const)(
  'in life %i the invitation to the movers comes on day %i, and then the phone offers moves',
  async (slot, day) => {
    const play = await newGame({ slot, day, hour: 9 });
    const { role } = play.world;
    const somebody = new Townsman(onNoScreen(play));
    await waitForInvitation(play, '沙发有四个角');
    await play.tap('现在就去');
    const { x, y } = play.game.mgrGame.getPathPointData(COMPANY)!;
    role!.setPosition(x + 60, y - 20);
    await somebody.ask(COMPANY, '沙发，您还好吗？');
    await somebody.readStory();
    expect(play.game.mgrHouseMoving.isHouseMovingUnlocked()).toBe(true);
    await play.live({ seconds: 2 });
    await play.closeAll();

    await play.tap('buttonPhone');
    await play.settle();
    // The day's fortune covers the phone. A drag removes it.
    await play.drag({ x: 412, y: 112 }, { x: 190, y: 0 });
    await play.step(1);
    await play.tap('vPhoneDialog/搬得动');
    await play.live({ seconds: 1 });
    await play.tap('vPhoneDialog/一起搬');
    await play.appears('vHouseMovingDialog', 20);
    await play.live({ seconds: 1 });
    expect(play.dialogs()).toEqual(['vHouseMovingDialog']);
  },
  60_000,
);
