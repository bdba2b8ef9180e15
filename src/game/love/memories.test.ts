/*
 * Plays the memories and dreams of two heroines, opened from the diary, directly or by the end of
 * a day. Figures are put in their places instead of walking there, and stories are tapped through
 * to their end. Most checks concern the endings: a departure counts only after the last dialog,
 * `fOnFinished` is called once, and the next day comes even if a dream is cut short.
 */
import { afterEach, expect, it, vi } from 'vitest';
import { newGame, type Play } from '@/headless';

// Spies on the console and on static managers would otherwise stay in place for the tests that
// follow.
afterEach(() => void vi.restoreAllMocks());

/**
 * An open view is found on `globalThis` under its name. `Reflect.get` returns `any`, so tests can
 * read and set fields of the view without declaring them.
 */
const viewOf = (name: string) => Reflect.get(globalThis, name);
/**
 * `name` is the part that differs in the names of the views, and `her` is the field that holds the
 * heroine's figure.
 */
const lines = [
  { bGuyuyan: true, npcId: 18, her: 'nodeGuyuyan', name: 'Guyuyan', event: 'MSG_FINISH_GUYUYAN_DIARY_MEMORY' },
  { bGuyuyan: false, npcId: 4, her: 'nodeQiyue', name: 'Qiyue', event: 'MSG_FINISH_QIYUE_DIARY_MEMORY' },
] as const;

/**
 * The default of 20.9 hours is 20:54. Both heroines get stage 5, and no series task can start, so
 * that other stories stay out of the way.
 */
async function later(hour = 20.9): Promise<Play> {
  const play = await newGame({ slot: 1, day: 100, hour });
  play.game.mgrPlot.isSeriesTaskCanStart = () => false;
  for (const { npcId } of lines) play.game.mgrLove._debugSetLoveStage(npcId, 5);
  return play;
}
async function readOn(play: Play): Promise<void> {
  await play.appears('vStoryDialog', 20);
  while (play.dialogs().includes('vStoryDialog')) await play.tap({ x: 512, y: 100 });
}
async function talkWith(play: Play, view: string, her: string, place: string, button: string): Promise<void> {
  const stage = viewOf(view);
  // It is the heroine who is moved here, not the player. Only x comes from the place, y is fixed.
  stage[her].position = { x: stage[place].x, y: -130 };
  await play.live({ seconds: 0.5 });
  await play.tap(`${view}/${button}`);
  await readOn(play);
}

it.each(lines)(
  'the memory at the end of a diary ends with the departure of $name',
  async ({ bGuyuyan, npcId, her, name, event }) => {
    const play = await later();
    const events = vi.spyOn(play.game.mgrTask, 'commitData');
    // For `Qiyue` this gives `vLoveMemoryQiyue4Dialog`.
    const street = `vLoveMemory${name}4Dialog`;
    await play.open('vLoveDiaryDialog', { bGuyuyan });
    viewOf('vLoveDiaryDialog').gotoPage(6);
    await play.tap('vLoveDiaryDialog/buttonMemory');
    await play.appears(`${street}/noderockeClickRange`, 30);
    await talkWith(play, street, her, 'nodeNpc3', 'buttonPao3');
    // The first talk must leave the street open, because the walk goes on to the last person.
    expect(play.dialogs()).toEqual([street]);
    await talkWith(play, street, her, 'nodeNpc8', 'buttonPaoFinal');
    // The last talk isn't yet the departure: that counts only when the closing scenes are over.
    expect(play.game.mgrLove.isDisappeared(npcId)).toBe(false);
    await play.until('the end', () => play.dialogs().length === 0, 120);
    expect(play.game.mgrLove.isDisappeared(npcId)).toBe(true);
    expect(events).toHaveBeenCalledWith(event, 1);
  },
  60_000,
);

it.each(lines)(
  'in a dream the player follows $name through a door, hears her from the other side, and wakes up',
  async ({ her, name }) => {
    const play = await later();
    const onFinished = vi.fn();
    const [first, second] = [`vLoveMemory${name}1Dialog`, `vLoveMemory${name}2Dialog`];
    // Only the first view gets the callback, but it is expected after the second one ends, so it
    // has to be handed on.
    await play.open(first, { fOnFinished: onFinished });
    const stage = viewOf(first);
    // The player stands 150 to the left of her. After eight seconds she must have faded to opacity
    // 0.
    stage.nodeRole.position = { x: stage[her].x - 150, y: -120 };
    await play.live({ seconds: 8 });
    expect([stage[her].opacity, stage.moveSpeed]).toEqual([0, 130]);
    stage.nodeRole.position = stage.nodeDoor.position;
    await play.live({ seconds: 0.5 });
    await play.tap(`${first}/buttonPao`);
    await play.appears(`${second}/noderockeClickRange`, 30);
    // The door is hidden before the talk, and she goes to it only afterwards.
    expect(viewOf(second).nodeDoor.active).toBe(false);
    await talkWith(play, second, her, 'nodeRole', 'buttonPaoRole');
    viewOf(second)[her].position = viewOf(second).nodeDoor.position;
    await play.live({ seconds: 0.5 });
    await play.tap(`${second}/buttonPao`);
    expect(onFinished).not.toHaveBeenCalled();
    await play.until('the end', () => play.dialogs().length === 0, 120);
    expect(onFinished).toHaveBeenCalledTimes(1);
  },
  60_000,
);

it('a dream whose texts are missing still ends', async () => {
  const play = await later();
  vi.spyOn(console, 'error').mockImplementation(() => {});
  // With empty tables no turn and no black-screen text can be found. The talk must still open and
  // close its story dialog, or `talkWith` would never get through.
  for (const table of ['story_db', 'black_screen_content_db']) play.game.mgrGameRole.allCfg![table] = {};
  const onFinished = vi.fn();
  await play.open('vLoveMemoryQiyue2Dialog', { fOnFinished: onFinished });
  const stage = viewOf('vLoveMemoryQiyue2Dialog');
  await talkWith(play, 'vLoveMemoryQiyue2Dialog', 'nodeQiyue', 'nodeRole', 'buttonPaoRole');
  stage.nodeQiyue.position = stage.nodeDoor.position;
  await play.live({ seconds: 0.5 });
  await play.tap('vLoveMemoryQiyue2Dialog/buttonPao');
  await play.until('the end', () => play.dialogs().length === 0, 60);
  expect(onFinished).toHaveBeenCalledTimes(1);
}, 30_000);

it('a night after the flood brings one memory, and ends even if that dream is closed early', async () => {
  // So late in the day no story begins.
  const play = await later(20.995);
  const { mgrCataclysm2, mgrCataclysm3, mgrDirector } = play.game;
  // With all three conditions true, the dreams of both heroines are possible, so the test can tell
  // that only one is shown.
  vi.spyOn(mgrCataclysm2, 'isAterCataclysm').mockReturnValue(true);
  vi.spyOn(mgrCataclysm3, 'isCanEnterGuyuyanMemory').mockReturnValue(true);
  vi.spyOn(mgrCataclysm3, 'isCanEnterQiyueMemory').mockReturnValue(true);
  // Bound before the spy takes the method's place; otherwise the mock would call itself.
  const open = mgrDirector.openDialog.bind(mgrDirector);
  const opened: string[] = [];
  vi.spyOn(mgrDirector, 'openDialog').mockImplementation((view, context, third) => {
    opened.push(view);
    // The night in the tent ends at once, without its dialog.
    if (view === 'vLightEventAfterCataclysmDialog') (context as { fOnFinished(): void }).fOnFinished();
    return view === 'vLightEventAfterCataclysmDialog' ? (null as never) : open(view, context, third);
  });
  // Read at 20.995 hours, which is 20:59:42, before the night begins, to compare the day during
  // and after the dream.
  const today = play.game.mgrGameTimer.getCurDayIndex();
  await play.appears('vPromptDialog', 60);
  await play.tap('vPromptDialog/确定');
  await play.appears('vLoveMemoryGuyuyan1Dialog', 30);
  // The dream holds back the new day: fifteen seconds later the date must be the same.
  await play.live({ seconds: 15 });
  expect(play.game.mgrGameTimer.getCurDayIndex()).toBe(today);
  // Closing the dream early has to count as its end, so that the night goes on to the next day
  // without the dream of 七月.
  viewOf('vLoveMemoryGuyuyan1Dialog').closeDialog(true);
  await play.until('the next day', () => play.game.mgrGameTimer.getCurDayIndex() === today + 1, 30);
  expect(opened).not.toContain('vLoveMemoryQiyue1Dialog');
}, 60_000);
