import { newGame, type Play } from '@/headless';

/** Starts a life at the New Year gala, with a seat in the first row, and waits for the show. */
export async function atShow(evening = 1): Promise<Play> {
  const play = await newGame({ slot: 1, day: 9 });
  await play.scene(`gala${evening}`);
  await play.until('the show', () => play.game.mgrNewYear2024.isPerforming() && play.game.mgrNewYear2024.mySeatId > 0, 30);
  return play;
}
/** Returns how many of the gala's prizes are in the bag, money included. */
export const worth = ({ game }: Play): number =>
  [2, 129_000_012, 129_000_013, 129_000_008, 10_000_268].reduce((sum, id) => sum + game.mgrBag.getItemAmount(id), 0);
export const feastOf = (play: Play) => play.game.mgrNewYear2024;
export async function toTheEnd(play: Play, meanwhile = (): void => {}): Promise<void> {
  for (let seconds = 0; feastOf(play).isPerforming(); seconds += 0.5) {
    if (seconds > 240) throw new Error('the show does not end');
    meanwhile();
    await play.live({ seconds: 0.5 });
  }
}
