/*
 * Plays headless games to pin down what a key press does when screens change between presses. Each
 * test starts its own game, brings up a talk or dialog, sends keys, and then compares open
 * dialogs, gold, marks or positions. Time matters as much as the keys: the steps between presses
 * decide whether a press still counts as continuing a talk, so changing a wait can change which
 * branch of `tap` in `keys.ts` runs.
 */
import { expect, it } from 'vitest';
import { newGame } from '@/headless';
import { press } from '../../test/press';

it('space continues a talk, digits answer it, and a held enter key buys only one bun', async () => {
  const play = await newGame({ slot: 1, day: 2, hour: 10, gold: 50 });
  await play.standBeside('NPCBaozi');
  for (let i = 0; i < 10; i++) await press(play, ' ');
  expect(play.dialogs(), 'space chooses no answer').toEqual(['vStoryDialog']);
  await press(play, '1');
  await play.step(3);
  expect([play.dialogs(), play.gold]).toEqual([['vGeneralShopDialog'], 50]);
  // Holding adds no purchases, because `keyHeld` only calls `go`, which ignores keys that aren't
  // directions. The one touch lasts until the key goes up, so 50 gold becomes 48.
  await play.key('enter', 4);
  await play.step(1);
  expect(play.gold).toBe(48);
});

it('after a talk the first press only marks the large button, and the second press begins another talk', async () => {
  const play = await newGame({ slot: 1, day: 2, hour: 10 });
  await play.standBeside('NPCBaozi');
  while (!play.shows('vStoryOption/button')) await press(play, ' ');
  await play.step(1);
  // `choose` takes the entry at digit − 1, so the number of options picks the last answer. It
  // accepts only the digits 1 to 9.
  await press(play, String(play.view('vStoryDialog').nodeScrollview.children.length));
  await play.step(1.5);
  const after: string[][] = [];
  for (let i = 0; i < 2; i++) {
    await press(play, ' ');
    // 1.5 s is below `READS_ON` (3 s), so the first press still counts as reading on, but above
    // `BEAT` (1.2 s), so the second isn't caught as late.
    await play.step(1.5);
    after.push(play.dialogs());
  }
  expect(after).toEqual([[], ['vStoryDialog']]);
});

it('tab and enter go to the first task, also after one space too many at the end of a talk', async () => {
  const play = await newGame({ slot: 1, day: 2, hour: 10 });
  await play.standBeside('NPCBaozi');
  while (!play.shows('vStoryOption/button')) await press(play, ' ');
  await play.step(1);
  await press(play, String(play.view('vStoryDialog').nodeScrollview.children.length));
  await play.step(1.5);
  // A copy, so that the start stays fixed even if the position object changes while the role
  // walks.
  const from = { ...play.world.role!.position };
  // Space marks the large button, which `step` leaves out of its targets. Tab therefore finds no
  // current mark and takes the first target, and enter taps it.
  for (const key of [' ', 'tab', 'enter']) {
    await press(play, key);
    await play.step(1.5);
  }
  expect(play.dialogs()).toEqual([]);
  expect(play.world.role!.position).not.toEqual(from);
});

// All three beats are shorter than `BEAT` (1.2 s), the time passed to `catchLateKey` when a press
// only marks a button.
it.each([0.35, 0.7, 1.1])("pressing space every %d s to continue a talk doesn't answer a question that appears meanwhile", async (beat) => {
  const play = await newGame({ slot: 1, day: 2, hour: 10 });
  let paid = 0;
  await play.open('vStoryDialog');
  const drum = async (seconds: number) => {
    // A fraction rounds up: 2 s at a beat of 0.7 gives 3 presses.
    for (let i = 0; i < seconds / beat; i++) {
      await press(play, ' ');
      await play.step(beat - 0.35);
    }
  };
  await drum(2);
  await play.open('vPromptDialog', { btnTexts: ['不了', '付钱'], callbacks: [() => {}, () => paid++] });
  await drum(2.2);
  expect(paid).toBe(0);
  // Outlasts `BEAT`, so the next press is a deliberate one and taps the marked button.
  await play.step(2);
  await press(play, ' ');
  expect(paid).toBe(1);
});

it('pressing space to continue a talk books no room in a hotel dialog that opens meanwhile', async () => {
  const play = await newGame({ slot: 1, day: 2, hour: 10, gold: 50 });
  await play.open('vStoryDialog');
  await press(play, ' ');
  await play.open('vHotelDialog');
  await play.step(1);
  for (let i = 0; i < 3; i++) await press(play, ' ');
  expect([play.dialogs().at(-1), play.game.mgrNight.getHome()]).toEqual(['vHotelDialog', undefined]);
});

it('a key that is held to walk marks nothing in a talk that begins meanwhile', async () => {
  const play = await newGame({ slot: 1, day: 2, hour: 10 });
  // Not awaited, because the dialog must open while the key is still down. `downOn` then differs
  // from the top screen, and the held key is ignored.
  const walk = play.key('d', 3);
  await play.open('vStoryDialog');
  await walk;
  expect([play.dialogs(), play.shows('keyMark')]).toEqual([['vStoryDialog'], false]);
  await play.key('d');
  expect(play.shows('keyMark')).toBe(true);
});

it('holding enter on the volume button goes on turning the volume down', async () => {
  const play = await newGame({ slot: 1 });
  await play.open('vSettingDialog');
  await play.step(1);
  await press(play, 'enter');
  await play.key('enter', 0.8);
  expect(play.view('vSettingDialog').labelMusicValue.string).toBe('70%');
});

it('the direction keys scroll through a list, and leave it at its end', async () => {
  const play = await newGame({ slot: 1 });
  await play.open('vPhoneDialog', { appViewName: 'vPhoneWeChat' });
  await play.step(1);
  // More presses than needed do no harm: if `nextTo` finds nothing further, `move` keeps the
  // present mark.
  for (let presses = 0; presses < 20; presses++) await play.key('s');
  await press(play, 'enter');
  await play.step(1);
  expect(play.dialogs(), 'the last button puts the phone away').toEqual([]);
  await play.open('vClothDialog');
  await play.step(1);
  const { scrollView } = play.view('vClothDialog').nodeList;
  for (const key of 'aaassssssss') await play.key(key);
  expect(scrollView.offset.y).toBe(scrollView.maxOffset.y);
});

it('enter unlocks the phone, although a finger has to slide for it', async () => {
  const play = await newGame({ slot: 1, day: 2, hour: 9 });
  await play.open('vPhoneDialog', {});
  await play.step(1);
  const { nodePageHome } = play.view('vPhoneDialog');
  const locked = [nodePageHome.active];
  await play.tap('vPhoneDialog/nodePageHomeTouch');
  await play.step(1);
  // Still active after a plain tap, which shows that the later change comes from enter.
  locked.push(nodePageHome.active);
  for (let presses = 0; presses < 2; presses++) await press(play, 'enter');
  await play.step(1);
  expect([...locked, nodePageHome.active]).toEqual([true, true, false]);
});
