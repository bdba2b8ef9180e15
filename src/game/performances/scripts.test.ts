/*
 * Plays the listed scenes of both lives in a headless game, one after another. Problems are
 * gathered and compared at the end, so one failure shows all scenes that are too long or too
 * quiet.
 */
import { expect, it, vi } from 'vitest';
import { sisterScenes } from '#content/goods/scenes/sister';
import { sonScenes } from '#content/goods/scenes/son';
import { weddings } from '#content/goods/scenes/weddings';
import { newGame } from '@/headless';

/** Seconds a scene may take. An actor who waited for somebody far away would take longer. */
const MAX_SCENE_SECONDS = 50;
/** Seconds without a line after which a player thinks that the scene hangs. */
const MAX_SILENT_SECONDS = 6;

it.each([
  { slot: 1, scenes: [...sonScenes, ...weddings] },
  { slot: 2, scenes: sisterScenes },
] as const)(
  'life $slot: the actors can do all that the scenes ask, and no scene or pause is too long',
  async ({ slot, scenes }) => {
    const play = await newGame({ slot, day: 14, hour: 16, fps: 20 });
    // A command that fails doesn't stop a scene; mgrPerform only logs it, so this spy is what
    // reveals it.
    const troubles = vi.spyOn(console, 'error');
    const { mgrPerform } = play.game;
    const lengths: Record<number, { seconds: number; silence: number }> = {};
    for (const { id, beats } of scenes) {
      // Only the scene's own bubbles count as speech, not other texts on the screen.
      const said = new Set(beats.flat().flatMap(({ cmdName, cmdContent }) => (cmdName === '播放气泡' ? [cmdContent[0]] : [])));
      mgrPerform.playScript(id);
      let [seconds, pause, silence] = [0, 0, 0];
      // Gives up after 100 seconds, so a scene that hangs can't hold the loop forever.
      for (; mgrPerform.isPerforming() && seconds < 2 * MAX_SCENE_SECONDS; seconds += 0.5) {
        await play.live({ seconds: 0.5 });
        // Grows in steps of half a second: a pause of 6 still passes, 6.5 does not.
        pause = play.texts().some((text) => said.has(text)) ? 0 : pause + 0.5;
        silence = Math.max(silence, pause);
      }
      if (seconds > MAX_SCENE_SECONDS || silence > MAX_SILENT_SECONDS) lengths[id] = { seconds, silence };
    }
    expect([lengths, troubles.mock.calls]).toEqual([{}, []]);
  },
  120_000,
);
