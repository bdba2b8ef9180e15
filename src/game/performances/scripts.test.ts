import { expect, it, vi } from 'vitest';
import { sisterScenes } from '#content/goods/scenes/sister';
import { sonScenes } from '#content/goods/scenes/son';
import { weddings } from '#content/goods/scenes/weddings';
import { newGame } from '@/headless';

/** Seconds a scene may take. An actor who waited for somebody far away would take longer. */
const LONGEST = 50;

it.each([
  { slot: 1, scenes: [...sonScenes, ...weddings] },
  { slot: 2, scenes: sisterScenes },
] as const)(
  'life $slot: everybody can do what the scenes ask of him, and none is too long',
  async ({ slot, scenes }) => {
    const play = await newGame({ slot, day: 14, hour: 16, fps: 20 });
    const troubles = vi.spyOn(console, 'error');
    const { mgrPerform } = play.game;
    const lengths: Record<number, number> = {};
    for (const { id } of scenes) {
      mgrPerform.playScript(id);
      let seconds = 0;
      for (; mgrPerform.isPerforming() && seconds < 2 * LONGEST; seconds += 0.5) await play.live({ seconds: 0.5 });
      if (seconds > LONGEST) lengths[id] = seconds;
    }
    expect([lengths, troubles.mock.calls]).toEqual([{}, []]);
  },
  120_000,
);
