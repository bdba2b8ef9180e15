/*
 * Opens talks at buildings and with people in headless games and checks what the story dialog
 * offers, above all the hints about when something will open. A talk begins through
 * `startInteractive`, and the answers are read from `vStoryDialog` once game time has run a
 * little. Other dialogs are closed beforehand, so what is read belongs to the talk just begun.
 */
import { expect, it } from 'vitest';
import type { vStoryOption } from '@/game/story/views/vStoryOption';
import { newGame } from '@/headless';
import { buttonInk } from '@/kit/skins';
import { hex } from '@/kit/style';

it.each([
  [1, 1],
  [2, 2],
] as const)('life %i, day %i: every door of the town has an offer or tells when there will be one', async (slot, day) => {
  const play = await newGame({ slot, day, hour: 11, gold: 90 });
  // Gives an empty list both when no story dialog opens and when it opens without extra options,
  // so either counts as silence.
  const offered = async (npcTag: string) => {
    await play.closeAll();
    play.world.startInteractive({ interactiveName: npcTag, uuid: 1 });
    await play.step(0.1);
    return play.view('vStoryDialog')?.context.extraOptions?.map(({ content }) => content) ?? [];
  };
  const silent: string[] = [];
  // The talks run one after another in the same game. A building without a path point is skipped
  // before any talk is tried.
  for (const { npcTag } of Object.values(play.table('fix_NPC_feedback_db')))
    if (npcTag.startsWith('Building') && play.game.mgrGame.getPathPointData(npcTag) && !(await offered(npcTag)).length) silent.push(npcTag);
  expect(silent).toEqual([]);
  expect(await offered('BuildingStall')).toContain('摆地摊\n第4天起');
  expect(await offered('BuildingBreakfast')).toContain('吃早点\n明天7点起');
  // The clock counts seconds of the day: 8 * 3600 is eight in the morning.
  play.game.mgrGameTimer.setDayAndTime(day, 8 * 3600);
  // Dyeing isn't announced, because it is two months away.
  expect(await offered('BuildingHairSalon')).toEqual(['理发\n第8天起', '下次再说']);
  // A person who says a single line stays until the player has read it.
  expect(await offered('NPCBrickWorker1')).toEqual([]);
  await play.live({ seconds: 30 });
  expect(play.dialogs()).toContain('vStoryDialog');
});

// 20.5 is half past eight in the evening, when ten o'clock has passed, so the answer names
// tomorrow.
it.each([
  [8, '上午10点起'],
  [20.5, '明天10点起'],
])('at %d o’clock 小满 tells when he has time', async (hour, says) => {
  const play = await newGame({ slot: 2, day: 7, hour, gold: 625 });
  play.game.mgrRentHouse.rentHose(1);
  // On the evening of a debt he speaks of something else.
  Object.assign(play.game.mgrTask, { getDebts: () => [] });
  await play.closeAll();
  play.world.startInteractive({ interactiveName: 'NPCBrother', uuid: 1 });
  await play.step(0.1);
  expect(play.view('vStoryDialog').context.extraOptions![0]!.content).toContain(says);
});

it("a player who closes a panel at the office is still inside, and one who is sent on from it isn't", async () => {
  const play = await newGame({ slot: 1, day: 103, hour: 9, gold: 2000 });
  play.game.mgrCataclysm._debugEnterStage(3);
  play.closeAll();
  await play.standBeside('BuildingConvenienceCenter');
  play.world.startInteractive({ interactiveName: 'BuildingConvenienceCenter', uuid: 1 });
  await play.tap('vStoryDialog/重建永兴');
  await play.tap('vCataclysm2RebuildingDialog/buttonClose');
  // Nothing starts the talk again here: closing the panel has to bring it back.
  await play.appears('vStoryDialog/重建永兴', 2);
  await play.tap('vStoryDialog/重建永兴');
  await play.tap('vCataclysm2RebuildingDialog/button2');
  await play.tap('vCataclysm2RebuildingListDialog/buttonToYard');
  await play.step(0.5);
  expect(play.dialogs()).toEqual([]);
}, 30_000);

it('an offer that opens at a later day or hour is pale, and a tap on it tells when', async () => {
  const play = await newGame({ slot: 1, day: 2, hour: 8, gold: 90 });
  await play.closeAll();
  play.world.startInteractive({ interactiveName: 'BuildingHairSalon', uuid: 1 });
  await play.appears('vStoryDialog/下次再说', 10);
  const answers = play.view('vStoryDialog').nodeScrollview.children as vStoryOption[];
  expect(answers.map(({ labelOption }) => [labelOption.string, labelOption.node.color])).toEqual([
    ['理发', hex(buttonInk.off)],
    ['下次再说', hex(buttonInk.plain)],
  ]);
  // The pale offer still takes a tap, which answers with a tip.
  await play.tap('vStoryDialog/理发');
  await play.live({ seconds: 1 });
  expect(play.tips.at(-1)).toBe('理发：第8天起');
});
