/*
 * Simulates 39 days of three unasked lines each and checks that no day opens with a line from the
 * day before.
 */
import { expect, it, vi } from 'vitest';
import { NodePlatform } from '@/engine/platform/nodePlatform';
import { usePlatform } from '@/engine/platform/platform';
import { MapData } from '@/world/MapData';
import { game } from '@/zvframework/game';
import { newTalk } from './smallTalk';

usePlatform(new NodePlatform());

it("the first words of a morning weren't said the day before, while there are others", () => {
  let day = 1;
  // Reads `day` at each call, so the loop's increment is what starts a new day in `newTalk`.
  Object.assign(game, { mgrGameTimer: { getCurDayIndex: () => day } });
  const lines = [...'甲乙丙丁戊'].map((content, id) => ({ id, npcName: 'p1', condition: '', content }));
  vi.spyOn(MapData.npcConversionConfigs, 'get').mockReturnValue(lines);
  let yesterday: (string | undefined)[] = [];
  for (; day < 40; day++) {
    const today = [1, 2, 3].map(() => newTalk('p1'));
    // Three of five lines were used yesterday, so two are fresh; the third draw today has to
    // repeat one, hence only the first is checked.
    expect(yesterday).not.toContain(today[0]);
    yesterday = today;
  }
});
