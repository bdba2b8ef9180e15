import type { Asset } from '../assets';
import { Component } from '../component';
import { platform } from '../platform/platform';
import type { AudioClip } from './audioClip';

export interface Heard {
  setVolume(volume: number): void;
  /** 1: as recorded. 2: twice as fast and an octave higher. */
  setRate(rate: number): void;
  stop(): void;
}
/** Starts a sound, and returns the means to change and stop it. */
export type Speaker = (clip: Asset<AudioClip>, loop: boolean, volume: number) => Heard;

let speaker: Speaker | null = null;
const playing = new Set<AudioSource>();

/** Sets the speaker that plays all sounds. Without a speaker sounds are silent, but last as long. Loops that are running become audible at once. */
export function useSpeaker(chosen: Speaker | null): void {
  speaker = chosen;
  for (const source of playing) if (source.loop) source.hear();
}

/** Plays one sound. A second `play` starts it anew. */
export class AudioSource extends Component {
  clip: Asset<AudioClip> | null = null;
  loop = false;
  /** Called when the sound has ended by itself, not when it is stopped. */
  onFinished: (() => void) | null = null;
  private _volume = 1;
  private _rate = 1;
  private heard: Heard | null = null;
  private endWait: (() => void) | null = null;

  static stopAll(): void {
    for (const source of playing) source.stop();
  }

  get isPlaying(): boolean {
    return playing.has(this);
  }
  /** 0–1 */
  get volume(): number {
    return this._volume;
  }
  set volume(volume: number) {
    this._volume = volume;
    this.heard?.setVolume(volume);
  }

  /** Speed of the sound, which also changes its pitch: for things that turn faster and slower, such as an engine. */
  get rate(): number {
    return this._rate;
  }
  set rate(rate: number) {
    this._rate = rate;
    this.heard?.setRate(rate);
  }

  play(): void {
    this.stop();
    if (!this.clip) return;
    playing.add(this);
    this.hear();
    if (this.loop) return;
    this.endWait = platform.after(this.clip.data.seconds * 1000, () => {
      this.stop();
      this.onFinished?.();
    });
  }
  stop(): void {
    playing.delete(this);
    this.endWait?.();
    this.endWait = null;
    this.heard?.stop();
    this.heard = null;
  }
  /** Starts the sound on the current speaker. */
  hear(): void {
    this.heard?.stop();
    this.heard = (this.clip && speaker?.(this.clip, this.loop, this._volume)) ?? null;
    if (this._rate !== 1) this.heard?.setRate(this._rate);
  }

  override release(): void {
    this.stop();
    this.onFinished = null;
  }
}
