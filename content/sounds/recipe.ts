export type Instrument = 'marimba' | 'pluck' | 'bell' | 'bass' | 'pad' | 'wood' | 'brush' | 'voice' | 'air';

/**
 * A row of steps: notes as `C4`, `F#3`; `.` is silence, `-` holds on, `+` joins notes to a chord, `!` and `?` after a note make
 * it louder and softer, `|` is only for the eye. For `wood`, `brush` and `air` the note is how bright they sound.
 */
export interface Voice {
  with: Instrument;
  notes: string;
  /** 1 is as loud as the others. */
  gain?: number;
  /** Seconds of a step, when it has its own. */
  step?: number;
  /** Semitones by which each note slides while it sounds. */
  slide?: number;
}

export interface SoundRecipe {
  /** Seconds of a step. */
  step: number;
  voices: Voice[];
  /** How much of the room is heard, 0–1. */
  room?: number;
  /** Against the others of its kind. */
  loudness?: number;
  /** Goes on from its end into its beginning. */
  loop?: boolean;
}
