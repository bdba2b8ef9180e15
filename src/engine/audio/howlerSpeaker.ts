/*
 * Plays clips through Howler. Each clip asset has one Howl, built at its first play and shared
 * from then on, while each start gets its own play id, so that one sound can be changed or stopped
 * without the others.
 */
import { Howl, Howler } from 'howler';
import type { Asset } from '../assets';
import { type AudioClip, LOOP_LEAD } from './audioClip';
import type { Heard, Speaker } from './audioSource';

/** Decoded sounds. They are kept as long as their assets. */
const howls = new WeakMap<Asset<AudioClip>, Howl>();

function howlOf(clip: Asset<AudioClip>): Howl {
  let howl = howls.get(clip);
  if (!howl) {
    const { bytes, seconds, loops } = clip.data;
    const url = URL.createObjectURL(new Blob([bytes as Uint8Array<ArrayBuffer>], { type: 'audio/mpeg' }));
    // Start and length in milliseconds: a round of 2 seconds gives 100 and 2000, which leaves out
    // the lead on both sides.
    const round: [number, number, boolean] = [LOOP_LEAD * 1000, seconds * 1000, true];
    howl = new Howl({ src: [url], format: ['mp3'], ...(loops && { sprite: { round } }) });
    const forget = () => URL.revokeObjectURL(url);
    howl.once('load', forget);
    howl.once('loaderror', (_id, error) => {
      forget();
      console.warn(`${clip.path} can't be heard:`, error);
    });
    howls.set(clip, howl);
  }
  return howl;
}

export const howlerSpeaker: Speaker = (clip, loop, volume): Heard => {
  const howl = howlOf(clip);
  const id = clip.data.loops ? howl.play('round') : howl.play();
  // Without the id, Howler would change every sound of this Howl.
  howl.volume(volume, id);
  howl.loop(loop, id);
  return {
    setVolume: (changed) => void howl.volume(changed, id),
    setRate: (rate) => void howl.rate(rate, id),
    stop: () => void howl.stop(id),
  };
};

/** Mutes the page while it is in the background. */
document.addEventListener('visibilitychange', () => Howler.mute(document.hidden));
