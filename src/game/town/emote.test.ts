import { expect, it } from 'vitest';
import { newGame } from '@/headless';
import type { Spine } from '@/zvframework/Spine';

it.each([
  { slot: 1, anim: 'idle', emote: 3, shows: 'sad' },
  { slot: 1, anim: 'idle', emote: 1, shows: 'smile' },
  { slot: 1, anim: 'ty_sleep', emote: 3, shows: 'sleep' },
  { slot: 2, anim: 'idle', emote: 3, shows: 'smile' },
] as const)('role $slot with emote $emote shows $shows in $anim', async ({ slot, anim, emote, shows }) => {
  const play = await newGame({ slot });
  const { mgrPool, mgrEmote, mgrGameRole } = play.game;
  const figure = await new Promise<Spine>((ready) => mgrPool.get('spine', mgrGameRole.getRoleRes('spineBase')!, (_id, node) => ready(node!)));
  await play.step(0.1);
  mgrEmote.setEmoteId(3);
  mgrEmote.changeRoleEmote(figure.skeleton);
  mgrEmote.setEmoteId(emote);
  figure.play(anim);
  mgrEmote.changeRoleEmote(figure.skeleton);
  expect(figure.skeleton.getAttachment('normal/putong')?.picture).toMatch(new RegExp(`/${shows}$`));
});
