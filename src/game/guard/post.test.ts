/*
 * Plays shifts at the gate through its dialogs and checks what reaches the purse, whether people
 * can be questioned again, and when the clock runs. Each test starts with 100 元 and an open post
 * whose task dialog has been confirmed. `meets` then puts one prepared visitor beside the guard
 * and `seesCard` leads the talk as far as the card, where `button1` arrests and `button2` lets the
 * person go. Private members of the panel and of the visitor are reached with `Reflect`.
 */
import { beforeEach, expect, it } from 'vitest';
import type { Play } from '@/headless';
import { mornings } from '../../../test/sameMorning';
import type { SecurityPostNpc } from './post/SecurityPostNpc';

let play: Play;
const gate = () => play.view('vSecurityPostDialog');

const begin = mornings({ slot: 1, day: 26, hour: 10, gold: 100 });
beforeEach(async () => {
  play = await begin();
  play.game.mgrAd.AD_VIDEO_VALID_COUNT = 0;
  play.game.mgrSecurityGuard.unlockSecurityGuardJob();
  play.game.mgrSecurityGuard.openPost();
  await play.appears('vSecurityPostTaskReceiveDialog/buttonSure');
  await play.settle();
  await play.tap('vSecurityPostTaskReceiveDialog/buttonSure');
  await play.step(0.5);
});

/** Puts a visitor beside the guard. `bBadGuy`: an impostor. */
async function meets(bBadGuy: boolean): Promise<SecurityPostNpc> {
  const panel = gate();
  // Removes other visitors, because the guard would question them first.
  for (const people of ['activedNpcOut', 'activedNpcInside'])
    for (const other of [...(Reflect.get(panel, people) as Map<string, SecurityPostNpc>).values()]) other.destroy();
  const person = Reflect.get(panel, 'createNpc').call(panel, true) as SecurityPostNpc;
  // The constructor may have drawn a special type and an impostor by chance, so both are
  // overwritten to make the result certain. Speed 0 keeps the visitor within reach.
  Object.assign(person, { specialType: 0, bBadGuy, moveSpeed: 0 });
  person.position = { x: panel.getRole().x + 60, y: panel.getRole().y };
  await play.step(0.4);
  return person;
}
async function seesCard(): Promise<void> {
  await play.tap('nodeMarks/盘问');
  await play.appears('vStoryDialog/查看证件', 20);
  await play.tap('vStoryDialog/查看证件');
  await play.appears('vSecurityPostIdCardDialog/button1');
  await play.settle();
}

it.each([
  { who: 'a liar', bBadGuy: true, change: 12, valid: false },
  { who: 'a neighbour', bBadGuy: false, change: -10, valid: true },
])('arresting $who changes the purse by $change, once', async ({ bBadGuy, change, valid }) => {
  const before = play.gold;
  const person = await meets(bBadGuy);
  await seesCard();
  await play.tap('vSecurityPostIdCardDialog/button1');
  // The reward for an impostor is paid only after a fade of 0.3 seconds, which also destroys the
  // person. Someone arrested wrongly pays no reward, is fined at once and stays valid.
  await play.step(3);
  expect([play.gold - before, person.isValid]).toEqual([change, valid]);
});

it('a person whose card was checked cannot be asked again, and does not come back at once', async () => {
  const person = await meets(false);
  await seesCard();
  await play.tap('vSecurityPostIdCardDialog/button2');
  await play.step(1);
  expect(person.canBeAsked).toBe(false);
  const { npcId } = person;
  person.destroy();
  // Both directions are asked, because a person who has just left could otherwise come back from
  // the other side.
  const comers = (bOut: boolean): string[] => Reflect.get(gate(), 'comers').call(gate(), bOut);
  expect([...comers(true), ...comers(false)]).not.toContain(npcId);
});

it('the clock stands still while a card is read', async () => {
  await meets(false);
  await seesCard();
  const { mgrGameTimer } = play.game;
  const hour = mgrGameTimer.getHour();
  await play.step(5);
  expect(mgrGameTimer.getHour()).toBe(hour);
  await play.tap('vSecurityPostIdCardDialog/button2');
  await play.step(5);
  // The closed card lets time run again, which shows that the standstill above came from the card
  // and not from the shift.
  expect(mgrGameTimer.getHour()).toBeGreaterThan(hour);
});

it('a shift at the gate ends after two hours and pays once what its sheet says', async () => {
  gate().earn(20, '', gate().getRole());
  // Waits at most 40 times 5 seconds for the end of the shift. An impostor who gets through
  // meanwhile opens a notice, which has to be confirmed on the way.
  for (let i = 0; i < 40 && !play.shows('vPromptDialog'); i++) {
    await play.live({ seconds: 5 });
    if (play.shows('vSecurityPostNoticeDialog/buttonSure')) await play.tap('vSecurityPostNoticeDialog/buttonSure');
  }
  expect(play.texts()).toContain('本次工作时间已满，下次再来吧');
  expect(play.game.mgrGameTimer.getHour()).toBeCloseTo(12, 0);
  await play.tap('vPromptDialog/确定');
  await play.appears('vSecurityPostOverDialog/buttonOk');
  await play.settle();
  const earned = play.gold;
  // The purse began with 100, so the rest is what the shift brought: 130 in the purse must read as
  // 30 on the sheet.
  expect(play.texts(), 'what the sheet says is in the purse').toContain(`收益：${earned - 100}`);
  await play.tap('vSecurityPostOverDialog/buttonOk');
  await play.step(1);
  expect({ gold: play.gold, gateOpen: play.shows('vSecurityPostDialog'), shifts: play.game.mgrSecurityGuard.getPostCount() }).toEqual({
    gold: earned,
    gateOpen: false,
    shifts: 1,
  });
});

it('an impostor who slips away costs a fine at the end of the shift', async () => {
  const person = await meets(true);
  // Ends the visitor's way directly, as if the impostor had walked out of sight without being
  // arrested.
  Reflect.get(person, 'finish').call(person);
  await play.appears('vSecurityPostNoticeDialog/buttonSure');
  await play.settle();
  await play.tap('vSecurityPostNoticeDialog/buttonSure');
  await play.tap('vSecurityPostDialog/buttonClose');
  await play.appears('vPromptDialog');
  await play.settle();
  await play.tap('vPromptDialog/确定');
  await play.appears('vSecurityPostOverDialog/buttonOk');
  await play.settle();
  // The missed impostor is the only entry of this shift: 100 less the fine of 4 leaves 96.
  expect([play.gold, play.texts().includes('收益：-4')]).toEqual([96, true]);
});

it('a guard who leaves at once earns nothing', async () => {
  await play.tap('vSecurityPostDialog/buttonClose');
  await play.appears('vPromptDialog');
  await play.settle();
  await play.tap('vPromptDialog/确定');
  await play.appears('vSecurityPostOverDialog/buttonOk');
  await play.settle();
  expect(play.texts()).toContain('收益：0');
  await play.tap('vSecurityPostOverDialog/buttonOk');
  await play.step(1);
  expect(play.shows('vSecurityPostDialog')).toBe(false);
});
