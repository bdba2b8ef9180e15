import type { SoundRecipe } from '#content/sounds/recipe';
import { Chance, instruments, RATE } from './instruments';

interface Note {
  at: number;
  length: number;
  pitch: number;
  force: number;
}

const keys = ['C', 'C#', 'D', 'D#', 'E', 'F', 'F#', 'G', 'G#', 'A', 'A#', 'B'];

function pitchOf(name: string): number {
  const [, key = '', octave = ''] = /^([A-G]#?)(-?\d)$/.exec(name) ?? [];
  const number = keys.indexOf(key);
  if (number < 0) throw new Error(`"${name}" is no note`);
  return 440 * 2 ** ((number - 9) / 12 + Number(octave) - 4);
}

function readNotes(text: string, step: number): { notes: Note[]; seconds: number } {
  const notes: Note[] = [];
  let sounding: Note[] = [];
  let at = 0;
  for (const token of text.split(/[\s|]+/)) {
    if (token === '') continue;
    if (token === '-') for (const note of sounding) note.length += step;
    else if (token === '.') sounding = [];
    else {
      const force = token.endsWith('!') ? 1.3 : token.endsWith('?') ? 0.6 : 1;
      sounding = token
        .replace(/[!?]$/, '')
        .split('+')
        .map((name) => ({ at, length: step, pitch: pitchOf(name), force }));
      notes.push(...sounding);
    }
    at += step;
  }
  return { notes, seconds: at };
}

/** Adds the soft echo of a small wooden room. */
function addRoom(dry: Float32Array, share: number): Float32Array {
  const wet = new Float32Array(dry.length);
  for (const [delay, back] of [
    [0.0297, 0.79],
    [0.0371, 0.77],
    [0.0411, 0.75],
    [0.0437, 0.73],
  ] as const) {
    const line = new Float32Array(Math.round(delay * RATE));
    let dull = 0;
    for (let i = 0, at = 0; i < dry.length; i++, at = at + 1 === line.length ? 0 : at + 1) {
      const heard = line[at]!;
      dull += 0.45 * (heard - dull);
      line[at] = dry[i]! + dull * back;
      wet[i]! += heard / 4;
    }
  }
  return dry.map((value, i) => value * (1 - share / 2) + wet[i]! * share);
}

/** Returns the loudness of the loudest tenth of a second, or of the `whole` sound for loops. */
function loudnessOf(samples: Float32Array, whole: boolean): number {
  const part = whole ? samples.length : RATE / 10;
  let loudest = 0;
  for (let from = 0; from < samples.length; from += part) {
    let sum = 0;
    for (let i = from; i < Math.min(samples.length, from + part); i++) sum += samples[i]! * samples[i]!;
    loudest = Math.max(loudest, Math.sqrt(sum / part));
  }
  return loudest;
}

/** Plays a recipe. What rings on after the end of a loop is heard at its beginning. */
export function renderSound(recipe: SoundRecipe): Float32Array {
  const chance = new Chance(7);
  const voices = recipe.voices.map((voice) => ({ ...voice, ...readNotes(voice.notes, voice.step ?? recipe.step) }));
  const seconds = Math.max(...voices.map((voice) => voice.seconds));
  const room = recipe.room ?? 0.2;
  const tail = Math.max(...voices.map((voice) => instruments[voice.with].rings)) + (room > 0 ? 0.6 : 0);
  const samples = new Float32Array(Math.ceil((seconds + tail) * RATE));
  for (const { with: name, notes, gain = 1, slide = 0 } of voices) {
    const { rings, make } = instruments[name];
    for (const note of notes) {
      // Notes are slightly early or late, and not equally strong, as when people play.
      const from = Math.max(0, Math.round((note.at + (recipe.loop ? 0.006 * chance.next() : 0)) * RATE));
      const force = gain * note.force * (1 + 0.08 * chance.next());
      const tone = make(chance, note.pitch);
      const end = Math.min((note.length + rings) * RATE, samples.length - from);
      const plain = note.pitch / RATE;
      let turn = 0;
      for (let i = 0; i < end; i++) {
        const time = i / RATE;
        turn += slide === 0 ? plain : plain * 2 ** ((slide * Math.min(1, time / note.length)) / 12);
        samples[from + i]! += force * tone(time, turn, note.length, note.pitch);
      }
    }
  }
  let result = room > 0 ? addRoom(samples, room) : samples;
  if (recipe.loop) {
    const length = Math.round(seconds * RATE);
    for (let i = length; i < result.length; i++) result[i % length]! += result[i]!;
    result = result.subarray(0, length);
  }
  // Music is quieter than all other sounds.
  const level = ((recipe.loop ? 0.07 : 0.16) * (recipe.loudness ?? 1)) / Math.max(1e-6, loudnessOf(result, recipe.loop ?? false));
  result = result.map((value) => Math.tanh(value * level));
  if (recipe.loop) return result;
  const audible = result.findLastIndex((value) => Math.abs(value) > 0.0015) + 1;
  const out = Math.round(0.02 * RATE);
  return result.subarray(0, audible).map((value, i) => value * Math.min(1, (audible - i) / out));
}
