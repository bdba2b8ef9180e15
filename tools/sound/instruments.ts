import type { Instrument } from '#content/sounds/recipe';

export const RATE = 32000;

/** Random numbers that are the same in every build. */
export class Chance {
  constructor(private seed = 1) {}
  /** Returns a number from −1 to 1. */
  next(): number {
    this.seed = (Math.imul(this.seed, 1664525) + 1013904223) >>> 0;
    return this.seed / 2 ** 31 - 1;
  }
}

/** Returns the sound of a note at one moment. `time`, `length`: in seconds. `turn`: grows with the pitch, by 1 for each wave. */
type Tone = (time: number, turn: number, length: number, pitch: number) => number;
interface Sound {
  /** Seconds for which the instrument rings on after its note. */
  rings: number;
  make(chance: Chance, pitch: number): Tone;
}

/** A wave and a fading are stored in small steps. With straight lines between them they are ten thousand times finer than anybody can hear. */
const STEPS = 4096;
const wave = Float64Array.from({ length: STEPS + 2 }, (_, i) => Math.sin((2 * Math.PI * i) / STEPS));
const QUIET = 16;
const fading = Float64Array.from({ length: QUIET * STEPS + 2 }, (_, i) => Math.exp(-i / STEPS));

const sine = (turns: number): number => {
  const at = (turns - Math.floor(turns)) * STEPS;
  const step = at | 0;
  const value = wave[step]!;
  return value + (at - step) * (wave[step + 1]! - value);
};
const fade = (time: number, rate: number): number => {
  const at = time * rate * STEPS;
  if (at >= QUIET * STEPS) return 0;
  const step = at | 0;
  const value = fading[step]!;
  return value + (at - step) * (fading[step + 1]! - value);
};
/** Returns the loudness of a held note. Its edges are soft, so that nothing begins or ends with a click. */
const held = (time: number, length: number, attack: number, release: number): number =>
  Math.min(1, time / attack) * (time < length ? 1 : fade(time - length, 4 / release));

/** Returns a filter that lets through what is about as high as `pitch`. */
function narrow(pitch: number, width: number): (input: number) => number {
  const f = 2 * Math.sin((Math.PI * Math.min(pitch, RATE / 7)) / RATE);
  // The last values of `low` and `band`. Variables would be created anew for each sample.
  const passed = new Float64Array(2);
  return (input) => {
    const low = passed[0]! + f * passed[1]!;
    const band = passed[1]! + f * (input - low - width * passed[1]!);
    passed[0] = low;
    passed[1] = band;
    return band * width;
  };
}

export const instruments: Record<Instrument, Sound> = {
  marimba: {
    rings: 1.2,
    make: (chance, pitch) => {
      const knock = narrow(700, 0.8);
      const ring = 3.2 + pitch / 160;
      return (time, turn) =>
        Math.min(1, time / 0.002) *
        (fade(time, ring) * sine(turn) +
          0.22 * fade(time, ring * 4) * sine(3.93 * turn) +
          0.05 * fade(time, 50) * sine(9.2 * turn) +
          0.5 * fade(time, 160) * knock(chance.next()));
    },
  },
  pluck: {
    rings: 1.4,
    make: (chance, pitch) => {
      // A wave is seldom a whole number of samples long, so the rest goes through a delay of less than one sample.
      const period = RATE / pitch - 0.5;
      const string = Float32Array.from({ length: Math.max(2, Math.floor(period - 0.2)) }, () => chance.next());
      const rest = period - string.length;
      const bend = (1 - rest) / (1 + rest);
      // Makes the string round at the start, as if plucked by a finger and not by a plectrum.
      for (let round = 0; round < 3; round++) for (let i = 0; i < string.length; i++) string[i] = (string[i]! + string[(i + 1) % string.length]!) / 2;
      let at = 0;
      let before = 0;
      let into = 0;
      let out = 0;
      return (time, _turn, length) => {
        const value = string[at]!;
        const soft = 0.4988 * (value + before);
        before = value;
        out = bend * (soft - out) + into;
        into = soft;
        string[at] = out;
        at = (at + 1) % string.length;
        return 1.6 * value * held(time, length, 0.002, 0.5);
      };
    },
  },
  bell: {
    rings: 1.8,
    make: (_chance, pitch) => (time, turn) =>
      Math.min(1, time / 0.004) *
      (fade(time, 2.4 + pitch / 700) * sine(turn) + 0.3 * fade(time, 5) * sine(2 * turn) + 0.12 * fade(time, 9) * sine(4.07 * turn)),
  },
  bass: {
    rings: 0.3,
    make: () => (time, turn, length) => held(time, length, 0.015, 0.25) * fade(time, 0.9) * (sine(turn) + 0.25 * sine(2 * turn)),
  },
  pad: {
    rings: 1.6,
    make: () => {
      const wave = (turn: number, by: number) => sine(turn * (1 + by)) + 0.28 * sine(2 * turn * (1 - by)) + 0.1 * sine(3 * turn);
      return (time, turn, length) =>
        0.5 * held(time, length, 0.5, 1.4) * (wave(turn, 0.0012) + wave(turn, -0.0011)) * (1 + 0.08 * sine(0.4 * time + 0.0018 * time));
    },
  },
  wood: {
    rings: 0.15,
    make: (chance, pitch) => {
      const click = narrow(pitch * 1.6, 0.5);
      return (time, turn) =>
        Math.min(1, time / 0.001) *
        (fade(time, 42) * sine(turn) + 0.4 * fade(time, 70) * sine(2.4 * turn) + 0.5 * fade(time, 130) * click(chance.next()));
    },
  },
  brush: {
    rings: 0.12,
    make: (chance, pitch) => {
      const hair = narrow(pitch, 0.7);
      return (time, _turn, length) => Math.min(1, time / 0.008) * fade(time, 3 / Math.max(0.05, length)) * hair(chance.next());
    },
  },
  voice: {
    rings: 0.1,
    make: (chance) => {
      const throat = narrow(900, 0.5);
      return (time, turn, length) => {
        const cords = sine(turn) + 0.6 * sine(2 * turn) + 0.4 * sine(3 * turn) + 0.25 * sine(4 * turn);
        return held(time, length, 0.03, 0.12) * (0.5 * cords + throat(cords + 0.3 * chance.next()));
      };
    },
  },
  air: {
    rings: 0.5,
    make: (chance, pitch) => {
      const wind = narrow(pitch, 0.6);
      return (time, _turn, length) => held(time, length, Math.min(0.3, length / 2), 0.5) * wind(chance.next());
    },
  },
};
