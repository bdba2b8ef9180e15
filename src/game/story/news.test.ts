/*
 * Checks which messages neighbours may send at a given point in a life, and when a newer one may
 * follow one that wasn't answered. `news` asks the plot manager directly, with an empty history,
 * while the later tests let a neighbour write and read the last chat in the history. Events are
 * brought about by finishing a series of tasks or by setting the stage of the cataclysm and
 * opening a new day.
 */
import { expect, it, vi } from 'vitest';
import { laterTalks } from '#content/goods/laterTalks';
import { newGame, type Play } from '@/headless';

const MOVES_HOME = 19_028_500;
/** Returns how the messages begin that neighbours could send now. */
function news({ game }: Play): string[] {
  const { mgrPlot } = game;
  // Reached by reflection, so a new name for the method breaks this only at run time. It is called
  // on the manager because it is taken off its object here.
  const openings = Reflect.get(mgrPlot, 'openings') as (info: unknown, chatIds: number[], npcId: number) => number[];
  return laterTalks.flatMap(({ rows: [first] }) => {
    const { id, npcId, content } = first!;
    return openings.call(mgrPlot, { historyChat: [] }, [id], npcId).length > 0 ? content!.slice(0, 6) : [];
  });
}

it("neighbours write only about events that have happened in the player's own life", async () => {
  // Rows whose conditions can't be evaluated would only be logged, so the test also demands that
  // no error names the chat table.
  const complaints = vi.spyOn(console, 'error');
  const [his, hers] = [await newGame({ slot: 1, day: 97, hour: 9 }), await newGame({ slot: 2, day: 97, hour: 9 })];
  const asEver = ['小满来问我，'];
  expect([news(his), news(hers)]).toEqual([[], asEver]);
  hers.game.mgrPlot.finishSeriesTask(206_206_010);
  expect(news(hers)).toEqual(['你弟弟那个信', ...asEver]);
  const { mgrCataclysm, mgrGameTimer } = his.game;
  mgrCataclysm._debugEnterStage(3);
  mgrGameTimer.tryOpenNewDay();
  expect(news(his)).toEqual(['儿子！山上这', '人才市场的板']);
  expect(complaints.mock.calls.filter(([where]) => String(where).includes('plot_chat_db'))).toEqual([]);
});

it("after the flood a neighbour sends news, even if the player hasn't answered an older message", async () => {
  const play = await newGame({ slot: 1, day: 97, hour: 9 });
  const { mgrCataclysm, mgrGameTimer, mgrPlot } = play.game;
  const rows = laterTalks.map(({ rows: [first] }) => first!);
  const { id, npcId } = rows.find(({ content }) => content!.startsWith('马村长打电话'))!;
  mgrPlot.addNewChat(npcId, id);
  const last = () => play.table('plot_chat_db')[mgrPlot.getLastHistoryChatId(npcId)!.chatId]!.content!.slice(0, 3);
  mgrPlot.wantTalkWithPlayer(2);
  // Without an event the unanswered message stays the last one, which shows that the flood makes
  // the difference below.
  expect(last()).toBe('马村长');
  mgrCataclysm._debugEnterStage(3);
  mgrGameTimer.tryOpenNewDay();
  mgrPlot.wantTalkWithPlayer(2);
  expect(last()).not.toBe('马村长');
});

it('the mother, home again, no longer waits for an answer to her message from the hill', async () => {
  const play = await newGame({ slot: 1, day: 97, hour: 9 });
  const { mgrCataclysm, mgrGameTimer, mgrPlot } = play.game;
  mgrCataclysm._debugEnterStage(3);
  const begins = (words: string) => laterTalks.map(({ rows: [first] }) => first!).find(({ content }) => content!.includes(words))!;
  const { id, npcId } = begins('山上这会儿才有信号');
  const heard = () => {
    mgrPlot.wantTalkWithPlayer(2);
    return play.table('plot_chat_db')[mgrPlot.getLastHistoryChatId(npcId)!.chatId]!.content!;
  };
  for (let i = 0; i < 3; i++) mgrGameTimer.tryOpenNewDay();
  mgrPlot.addNewChat(npcId, id);
  // Three more days alone don't bring anything newer; only the move home does.
  for (let i = 0; i < 3; i++) mgrGameTimer.tryOpenNewDay();
  const onTheHill = heard();
  mgrPlot.finishSeriesTask(mgrPlot.map2Start.get(MOVES_HOME)!);
  vi.spyOn(play.game.mgrHouseManor, 'isOpenManor').mockReturnValue(true);
  // The second `heard` runs after the move, so it must return another text than the one kept
  // before.
  expect([onTheHill, heard() === onTheHill]).toEqual([begins('山上这会儿才有信号').content, false]);
});
