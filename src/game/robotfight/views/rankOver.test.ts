/*
 * Plays a won or lost rank fight by changing the rank level, then checks what the result dialog
 * shows. All cases share one game that is started once, and each leaves its rank level to the
 * next, so every case first moves to its own start level.
 */
import { beforeAll, expect, it } from 'vitest';
import { newGame, type Play } from '@/headless';
import { litStars } from './rankStars';

let play: Play;
beforeAll(async () => {
  play = await newGame({ slot: 1, day: 60, hour: 9 });
  await play.closeAll();
  play.game.mgrHappyFight.receiveRobot(1);
}, 60_000);

// A level is one star. 5 won gives level 6, the first star of the next tier, and 6 lost gives five
// stars of the tier below. 1 lost stays at one star. From level 26 on a number is shown: 27 won
// gives x3.
it.each([
  { before: 1, bWin: false, name: '塑料', stars: 1 },
  { before: 3, bWin: true, name: '塑料', stars: 4 },
  { before: 4, bWin: false, name: '塑料', stars: 3 },
  { before: 5, bWin: true, name: '铁皮', stars: 1 },
  { before: 6, bWin: false, name: '塑料', stars: 5 },
  { before: 25, bWin: true, name: '钢铁无情', king: 'x1' },
  { before: 26, bWin: false, name: '合金', stars: 5 },
  { before: 27, bWin: true, name: '钢铁无情', king: 'x3' },
])('shows the rank that was reached: from $before, won: $bWin', async ({ before, bWin, name, stars, king }) => {
  const { mgrHappyFight, mgrDirector } = play.game;
  while (mgrHappyFight.getRankLevel() < before) mgrHappyFight.upgradeRankStar();
  while (mgrHappyFight.getRankLevel() > before) mgrHappyFight.degradeRankStar();
  if (bWin) mgrHappyFight.upgradeRankStar();
  else mgrHappyFight.degradeRankStar();
  mgrDirector.openDialog('vHappyFightRankOverDialog', { lastRankLevel: before });
  await play.appears('vHappyFightRankOverDialog/buttonOk', 20);
  const over = play.view('vHappyFightRankOverDialog');
  // A lit picture counts only when it is active, opaque and within 0.01 of full size.
  const lit = litStars(over.nodeStars).filter(({ active, opacity, scale }) => active && opacity === 255 && Math.abs(scale - 1) < 0.01);
  expect({ name: over.labelRankLevelName.string, stars: over.nodeStars.active, bestStar: over.nodeBestStar.active }).toEqual({
    name,
    stars: !king,
    bestStar: Boolean(king),
  });
  if (king) expect(over.labelStarNum.string).toBe(king);
  else expect(lit).toHaveLength(stars!);
  for (const { scale, opacity } of [over.spriteRank.node, over.labelRankLevelName.node, king ? over.nodeBestStar : over.nodeStars])
    expect([Math.round(100 * scale), opacity]).toEqual([100, 255]);
  await play.tap('vHappyFightRankOverDialog/buttonOk');
  await play.live({ seconds: 1 });
});
