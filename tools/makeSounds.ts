/*
 * Runs each sound recipe through the workshop and hands the MP3 to the asset output with its
 * length and whether it loops. The recipes start together, and one failure rejects the whole call.
 */
import { effects } from '#content/sounds/effects';
import { music } from '#content/sounds/music';
import type { SoundRecipe } from '#content/sounds/recipe';
import type { AssetOutput } from './assetOutput';
import type playSound from './sound/playSound';
import { make } from './workshop/workshop';

/** Milliseconds that a piece of music takes, roughly. */
const MUSIC = 1200;

export async function makeSounds(out: AssetOutput): Promise<void> {
  const play = async ([name, recipe]: [string, SoundRecipe]): Promise<void> => {
    const { mp3, seconds } = await make<typeof playSound>(new URL('./sound/playSound.ts', import.meta.url), recipe.loop ? MUSIC : 40, recipe);
    out.sound(`sound/${name}`, mp3, { seconds, loops: recipe.loop ?? false });
  };
  // A name found in both lists keeps only its music recipe, because the later spread wins.
  await Promise.all(Object.entries({ ...effects, ...music }).map(play));
}
