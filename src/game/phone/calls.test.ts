/*
 * Plays phone calls, the talks that follow them and the number pad through touches and keys, and
 * checks what the player sees and which callbacks ran. The tests share one game, so those that set
 * the gold end by setting it to 0, and the mocked sound is restored.
 */
import { beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { sonDebts } from '#content/tables/story/son.story';
import { newGame, type Play } from '@/headless';
import { press } from '../../../test/press';

let play: Play;
beforeAll(async () => {
  play = await newGame({ slot: 1 });
});
beforeEach(() => play.closeAll());

/** Drags the receiver up by `y` design units, and lets go. */
const pull = async (y: number): Promise<void> => {
  // A negative `y` pulls down. The half second afterwards gives the dialog time to react to the
  // release before a test looks.
  await play.drag('vMobileDialog/nodeCall', { x: 0, y });
  await play.step(0.5);
};

it('a short swipe up takes a call, once; after a swipe down the call goes on ringing', async () => {
  let talks = 0;
  play.game.GameProxy.openMobileDialog(() => talks++);
  await play.settle();
  await pull(-40);
  expect([talks, play.dialogs()]).toEqual([0, ['vMobileDialog']]);
  await pull(40);
  expect([talks, play.dialogs()]).toEqual([1, []]);
});

it("a call can be taken by a tap, also if its sound doesn't load", async () => {
  let talks = 0;
  // With an empty `preload` the sound never gets loaded, so the call must become ready without it.
  const preload = vi.spyOn(play.game.mgrSound, 'preload').mockImplementation(() => {});
  play.game.GameProxy.openMobileDialog(() => talks++);
  await play.settle();
  await play.step(3);
  await play.tap('vMobileDialog/nodeCall');
  await play.step(0.5);
  expect(talks).toBe(1);
  preload.mockRestore();
});

it('a player who goes on tapping after a call about a debt pays it if they can, and never puts it off by mistake', async () => {
  const { chatId } = sonDebts[0]!;
  // Exactly the sum of the debt, so the player can just afford it.
  play.gold = play.table('chat_db')[chatId]!.repaymentNum!;
  play.game.GameProxy.openMobileDialog(() => play.game.mgrDirector.openDialog('vChatDialog', { chatId }));
  await play.settle();
  await play.step(3);
  // The point is taken while the call still shows, since the taps go on at the same place after
  // the chat has replaced it.
  const { x, y, width, height } = play.view('vMobileDialog').nodeCall.worldBounds;
  const thumb = { x: x + width / 2, y: y + height / 2 };
  for (let taps = 0; taps < 20 && !play.shows('vChatDialog/nodeTransfer'); taps++) await play.tap(thumb);
  expect(play.shows('vChatDialog/labelAmount')).toBe(true);
  play.gold = 0;
});

it('space promises the mother no money, however often it is pressed, and a digit does', async () => {
  const { chatId } = sonDebts[0]!;
  const { repaymentNum } = play.table('chat_db')[chatId]!;
  play.gold = repaymentNum!;
  await play.open('vChatDialog', { chatId });
  while (!play.shows('vChatDialog/buttonPay')) await press(play, ' ');
  for (let presses = 0; presses < 30; presses++) await press(play, ' ');
  expect(play.shows('vChatDialog/buttonPay')).toBe(true);
  await play.step(1);
  await press(play, '2');
  // The digit leads on to the amount, but the gold is still whole: this one press pays nothing
  // yet.
  expect([play.shows('vChatDialog/labelAmount'), play.gold]).toEqual([true, repaymentNum]);
  play.gold = 0;
});

it.each([
  // The finger goes down before the next message comes, and lets go after it.
  { finger: 'pulls at the messages', touches: () => play.drag('vChatDialog/scrollView', { x: 0, y: -60 }, 1.2) },
  { finger: 'taps them as it comes', touches: () => play.tap('vChatDialog/scrollView') },
])('a new message comes into sight as soon as a finger that $finger lets go', async ({ touches }) => {
  const [FIRST, LAST] = [990_001, 990_012];
  // Twelve messages, 990001 to 990012, each leading to the next; only the last one ends the talk.
  for (let id = FIRST; id <= LAST; id++)
    play.changeRow('chat_db', id, {
      talkName: '宋姐',
      conversation: `第${id - FIRST + 1}句`,
      ...(id < LAST ? { optionJumpIds: [id + 1] } : { bOver: true }),
    });
  play.game.mgrDirector.openDialog('vChatDialog', { chatId: FIRST });
  await play.settle();
  const { scrollView } = play.view('vChatDialog');
  await play.until('the ninth message', () => scrollView.content.children.length === 9);
  await play.step(0.05);
  await touches();
  await play.step(0.5);
  // Fewer than 12 messages means that the talk is still running, and a `maxOffset.y` above 60 that
  // there is more to scroll than the drag covers. The list must rest at its very end.
  expect([scrollView.content.children.length < 12, scrollView.maxOffset.y > 60, scrollView.offset.y]).toEqual([true, true, scrollView.maxOffset.y]);
});

// Without decimals, 123 is cut to the limit of 100, and 05. becomes 5. With decimals and a limit
// of 12.349, typing gets no further than 12.3, while `buttonMax` fills in 12.34, cut off and not
// rounded, and the 9 after it changes nothing.
it.each([
  { most: 100, typed: '123', shows: '100', gives: 100 },
  { most: 100, typed: '05.', shows: '5', gives: 5 },
  { most: 0, typed: '7', shows: '0', gives: 0 },
  { most: 12.349, bDecimal: true, typed: '12.34', shows: '12.3', gives: 12.3 },
  { most: 12.349, bDecimal: true, typed: 'M9', shows: '12.34', gives: 12.34 },
  { most: 9, bDecimal: true, typed: '5.', shows: '5.', gives: 5 },
])('the number pad shows $shows for $typed if $most is the most', async ({ most, bDecimal = false, typed, shows, gives }) => {
  const given: number[] = [];
  play.game.GameProxy.openNumBoard(most, (amount) => given.push(amount), bDecimal);
  await play.settle();
  for (const key of typed) await play.tap(key === 'M' ? 'buttonMax' : key === '.' ? 'buttonDot' : `buttonNum${key}`);
  expect(play.texts()).toContain(shows);
  await play.tap('buttonSure');
  expect(given).toEqual([gives]);
});
