export type Instrument = 'marimba' | 'pluck' | 'bell' | 'bass' | 'pad' | 'wood' | 'brush' | 'voice' | 'air';

/**
 * A row of steps: notes as `C4`, `F#3`. `.` is silence, `-` holds on, `+` joins notes to a chord, and `!` or `?` after a note makes it louder or
 * softer. `|` has no effect; it only makes bars easier to see.
 * For `wood`, `brush` and `air` the note is how bright they sound.
 */
export interface Voice {
  with: Instrument;
  notes: string;
  /** Loudness compared with the other voices; 1 is the same. */
  gain?: number;
  /** Seconds of a step, if it isn't that of the recipe. */
  step?: number;
  /** Semitones by which each note slides while it sounds. */
  slide?: number;
}

export interface SoundRecipe {
  /** Seconds of a step. */
  step: number;
  voices: Voice[];
  /** Amount of reverb, 0–1. */
  room?: number;
  /** Loudness compared with other sounds. */
  loudness?: number;
  /** Whether the sound repeats without a gap. */
  loop?: boolean;
}
