/** A sound file, with all that must be known before it plays. */
export interface AudioClip {
  bytes: Uint8Array;
  /** Seconds of the sound, or of one round of a loop. */
  seconds: number;
  /** Whether the sound is a loop. Then `LOOP_LEAD` seconds of it stand before and after the round, so that no gap is heard. */
  loops: boolean;
}

export const LOOP_LEAD = 0.1;
