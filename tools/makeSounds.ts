import { createHash } from 'node:crypto';
import { existsSync, mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { fileURLToPath } from 'node:url';
import { createMp3Encoder } from 'wasm-media-encoders';
import { effects } from '#content/sounds/effects';
import { music } from '#content/sounds/music';
import type { SoundRecipe } from '#content/sounds/recipe';
import { LOOP_LEAD } from '@/engine/audio/audioClip';
import type { AssetOutput } from './assetOutput';
import { RATE } from './sound/instruments';
import { renderSound } from './sound/render';

const cacheFolder = fileURLToPath(new URL('../node_modules/.cache/sound/', import.meta.url));
/** What was played on other instruments is played anew. */
const instruments = ['instruments.ts', 'render.ts'].map((file) => readFileSync(new URL(`sound/${file}`, import.meta.url), 'utf8'));

/** Plays all recipes and packs them as MP3, which every browser takes. What was played before comes from the cache. */
export async function makeSounds(out: AssetOutput): Promise<void> {
  mkdirSync(cacheFolder, { recursive: true });
  for (const [name, recipe] of Object.entries({ ...effects, ...music })) {
    const key = createHash('sha1')
      .update(JSON.stringify([recipe, instruments]))
      .digest('hex');
    const file = join(cacheFolder, `${key}.mp3`);
    const note = join(cacheFolder, `${key}.json`);
    if (!existsSync(note)) {
      const samples = renderSound(recipe);
      writeFileSync(file, await encode(samples, recipe));
      writeFileSync(note, JSON.stringify({ seconds: samples.length / RATE }));
    }
    out.sound(`sound/${name}`, readFileSync(file), {
      ...(JSON.parse(readFileSync(note, 'utf8')) as { seconds: number }),
      loops: recipe.loop ?? false,
    });
  }
}

async function encode(samples: Float32Array, { loop }: SoundRecipe): Promise<Uint8Array> {
  const encoder = await createMp3Encoder();
  encoder.configure({ sampleRate: RATE, channels: 1, vbrQuality: loop ? 6 : 5 });
  // Encoders add a breath of silence at both ends. A loop is played from a little later on, and what lies beyond its ends is itself.
  const lead = Math.round(LOOP_LEAD * RATE);
  const whole = loop ? Float32Array.from([...samples.subarray(samples.length - lead), ...samples, ...samples.subarray(0, lead)]) : samples;
  const parts = [encoder.encode([whole]).slice(), encoder.finalize().slice()];
  return Buffer.concat(parts);
}
