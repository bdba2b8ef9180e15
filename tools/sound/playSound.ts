import { createMp3Encoder } from 'wasm-media-encoders';
import type { SoundRecipe } from '#content/sounds/recipe';
import { LOOP_LEAD } from '@/engine/audio/audioClip';
import { RATE } from './instruments';
import { renderSound } from './render';

/** One encoder for all sounds, because creating it takes longer than most of them. */
const encoder = await createMp3Encoder();

/** Plays a recipe and packs it as MP3, which every browser takes. */
export default async function playSound(recipe: SoundRecipe): Promise<{ mp3: Uint8Array; seconds: number }> {
  const samples = renderSound(recipe);
  return { mp3: encode(samples, recipe), seconds: samples.length / RATE };
}

function encode(samples: Float32Array, { loop }: SoundRecipe): Uint8Array {
  encoder.configure({ sampleRate: RATE, channels: 1, vbrQuality: loop ? 7 : 5 });
  // Encoders add a moment of silence at both ends. So a loop is played from a little later on, and is continued beyond its ends by itself.
  const lead = Math.round(LOOP_LEAD * RATE);
  const whole = new Float32Array(samples.length + (loop ? 2 * lead : 0));
  whole.set(samples, loop ? lead : 0);
  if (loop) {
    whole.set(samples.subarray(samples.length - lead));
    whole.set(samples.subarray(0, lead), lead + samples.length);
  }
  const parts = [encoder.encode([whole]).slice(), encoder.finalize().slice()];
  return Buffer.concat(parts);
}
