/*
 * Writes broken values into the flood record, loads it again, and checks that work and washing go
 * on. Levels must come back as ones that have a row in the table, and mud with a broken entry must
 * still give a result that isn't negative.
 */
import { expect, it } from 'vitest';
import places from '#content/tables/cataclysm/clean_street_sludge_pos_db';
import { newGame } from '@/headless';
import { type FloodRecord, sludge_state } from '../record';

it("a damaged save neither stops work nor keeps mud that can't be washed away", async () => {
  const play = await newGame({ slot: 1, day: 97, hour: 9 });
  Object.assign(play.game.mgrPlot, { isSeriesTaskCanStart: () => false });
  play.game.mgrStory.playStory = () => null;
  play.game.mgrCataclysm._debugEnterStage(3);
  play.closeAll();
  const { mgrCataclysm2, mgrGameTimer } = play.game;
  const { clean } = mgrCataclysm2.play_method;
  const load = (broken: Partial<FloodRecord>) => {
    const { RECORD_KEY } = mgrCataclysm2;
    mgrGameTimer.setData(RECORD_KEY, { ...structuredClone(mgrGameTimer.getData<FloodRecord>(RECORD_KEY)), ...broken });
    mgrCataclysm2.onLoad();
  };
  // None of these has a row in the level table. 0 and -4 are lifted to 1, 2.5 is floored to 2, and
  // 9999 falls to the number of rows, so it is checked by range.
  const levels = [0, -4, 2.5, 9999].map((level) => {
    load({ playMethodLevel: { [clean]: { level, exp: 0 } } });
    mgrCataclysm2.addPlayMethodExp(clean, 1);
    return mgrCataclysm2.getPlayMethodLevel(clean);
  });
  expect(levels.slice(0, 3)).toEqual([1, 1, 2]);
  expect({ aboveTwo: levels[3]! > 2, belowSaved: levels[3]! < 9999, isMax: mgrCataclysm2.isPlayMethodLevelMax(clean) }).toEqual({
    aboveTwo: true,
    belowSaved: true,
    isMax: true,
  });

  const { id } = (places.rows as { id: number }[])[0]!;
  for (const broken of [
    { sludgeId: 777, state: sludge_state.showing },
    { sludgeId: 1, state: 7 as never },
  ]) {
    load({ sludgePosInfos: { [id]: { hp: 50, startTime: 0, ...broken } } });
    mgrCataclysm2.tryUpdateSludgeInfo(id);
    expect(mgrCataclysm2.cleanSludge(id, 9999)).toBeGreaterThanOrEqual(0);
  }
});
