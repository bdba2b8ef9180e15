/*
 * Plays a headless game to check that one press of the escape key closes just the topmost dialog,
 * and that a second press then reaches the one beneath.
 */
import { expect, it } from 'vitest';
import { newGame } from '@/headless';

it.each(['vBagDialog', 'vWorkingRoadBranchTaskDialog', 'vPhoneDialog'])(
  'the escape key closes %s, and leaves the screens below it open',
  async (view) => {
    const play = await newGame({ slot: 1, day: 5, hour: 10 });
    await play.open('vSettingDialog');
    await play.open(view);
    await play.key('escape');
    await play.settle();
    expect(play.dialogs()).toEqual(['vSettingDialog']);
    await play.key('escape');
    await play.settle();
    expect(play.dialogs()).not.toContain('vSettingDialog');
  },
);
