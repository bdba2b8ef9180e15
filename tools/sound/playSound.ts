import { createMp3Encoder } from 'wasm-media-encoders';
import type { SoundRecipe } from '#content/sounds/recipe';
import { LOOP_LEAD } from '@/engine/audio/audioClip';
import { RATE } from './instruments';
import { renderSound } from './render';

/** Plays a recipe and packs it as MP3, which every browser takes. */
export default async function playSound(recipe: SoundRecipe): Promise<{ mp3: Uint8Array; seconds: number }> {
  const samples = renderSound(recipe);
  return { mp3: await encode(samples, recipe), seconds: samples.length / RATE };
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
