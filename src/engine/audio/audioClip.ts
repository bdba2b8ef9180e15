/** A sound as a file, and what has to be known of it without playing it. */
export interface AudioClip {
  bytes: Uint8Array;
  /** Of one round, for those that go round. */
  seconds: number;
  /** The clip goes on from its end into its beginning: `LOOP_LEAD` seconds of it stand before and after the round. */
  loops: boolean;
}

export const LOOP_LEAD = 0.1;
