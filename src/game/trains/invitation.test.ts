/*
 * Plays a game from the invitation to the station's freight dialog, once for each pair of save
 * slot and day. The story must be read before freight is asked for.
 */
import { expect, it } from 'vitest';
import { newGame } from '@/headless';
import { waitForInvitation } from '../../../test/hearInvitation';
import { onNoScreen, Townsman } from '../../../test/Townsman';

const STATION = 'BuildingTrainStation';

it.each([
  [1, 62],
  [2, 61],
] as const)(
  'in life %i a train without an owner is found on day %i, and runs for the player who asks',
  async (slot, day) => {
    const play = await newGame({ slot, day, hour: 9 });
    const { role } = play.world;
    const somebody = new Townsman(onNoScreen(play));
    const { x, y } = play.game.mgrGame.getPathPointData(STATION)!;
    const ask = async (says: string) => {
      role!.setPosition(x + 60, y - 20);
      await somebody.ask(STATION, says);
    };
    await waitForInvitation(play, '谁的火车');
    await play.tap('现在就去');
    await ask('这火车是谁的？');
    await somebody.readStory();
    await play.live({ seconds: 2 });
    // Leaves no dialog open, since the last check compares the whole list.
    await play.closeAll();
    await ask('火车货运');
    // A first visitor gets an explanation.
    await play.appears('vTravelerExplainDialog', 10);
    // Order counts too: the explanation comes after the main dialog, which stays open.
    expect(play.dialogs()).toEqual(['vTravelerMainDialog', 'vTravelerExplainDialog']);
  },
  60_000,
);
