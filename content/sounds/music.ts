import type { SoundRecipe } from './recipe';

/** Bars of eight steps: `stand` holds a chord, `rock` plays its notes up and down, `walk` changes between two notes. */
const stand = (chord: string): string => `${chord} - - - - - - - |`;
const rock = (a: string, b: string, c: string, d: string): string => `${a} ${b}? ${c}? ${b}? ${d} ${c}? ${b}? ${c}? |`;
const walk = (root: string, fifth: string): string => `${root} - - . ${fifth}? - . . |`;
const rest = '. . . . . . . . |';
const song = (...bars: string[]): string => bars.join(' ');

/** Calm pieces that repeat. They have few notes, so that nobody minds the tenth time. */
export const music: Record<string, SoundRecipe> = {
  /** The title: the town lies in the morning sun. */
  title: {
    step: 0.36,
    room: 0.4,
    loop: true,
    voices: [
      {
        with: 'pad',
        gain: 0.5,
        notes: song(
          ...['C3+G3+E4+B4', 'A2+G3+C4+E4', 'F3+C4+E4+A4', 'G3+D4+E4+A4', 'C3+G3+E4+B4', 'E3+G3+B3+D4', 'F3+A3+C4+G4', 'G3+D4+F4+B4'].map(stand),
        ),
      },
      {
        with: 'bell',
        gain: 0.5,
        notes: song(
          'E5 - - G5 - - D5 - |',
          'C5 - - . A4? - C5 - |',
          'A4 - C5 - E5 - - - |',
          'D5 - - - . . G4? A4? |',
          'E5 - - G5 - - A5 - |',
          'G5 - - . D5? - E5 - |',
          'C5 - A4 - C5? - D5 - |',
          'D5 - - - - - . . |',
        ),
      },
      {
        with: 'pluck',
        gain: 0.3,
        notes: song(
          rock('C4', 'G4', 'B4', 'E5'),
          rock('A3', 'E4', 'G4', 'C5'),
          rock('F3', 'C4', 'E4', 'A4'),
          rock('G3', 'D4', 'A4', 'B4'),
          rock('C4', 'G4', 'B4', 'E5'),
          rock('E3', 'B3', 'D4', 'G4'),
          rock('F3', 'C4', 'G4', 'A4'),
          rock('G3', 'D4', 'F4', 'B4'),
        ),
      },
    ],
  },

  /** The streets by day. */
  town: {
    step: 0.33,
    room: 0.25,
    loop: true,
    voices: [
      {
        with: 'marimba',
        gain: 0.75,
        notes: song(
          'E5 . D5 C5? . . G4 . |',
          'A4 . C5 . E5? . . . |',
          'D5 . C5 A4? . . C5 . |',
          'G4 - . . . . . . |',
          'E5 . G5 E5? . . D5 . |',
          'C5 . D5 . A4? . . . |',
          'C5 . A4 C5? . D5 . . |',
          'D5 - . . . . G4? A4? |',
          rest,
          'G5 . E5 . D5? . E5 . |',
          'C5 . . A4 . . C5? . |',
          'D5 - . . . . . . |',
          'E5 . D5 C5? . . A4 . |',
          'G4 . A4 . C5? . . . |',
          'A4 . C5 D5? . . E5 . |',
          'C5 - . . . . . . |',
        ),
      },
      {
        with: 'pluck',
        gain: 0.4,
        notes: song(
          ...[0, 1].flatMap(() => [
            rock('C4', 'E4', 'G4', 'B4'),
            rock('A3', 'C4', 'E4', 'G4'),
            rock('F3', 'A3', 'C4', 'E4'),
            rock('G3', 'B3', 'D4', 'G4'),
            rock('C4', 'E4', 'G4', 'A4'),
            rock('A3', 'C4', 'E4', 'G4'),
            rock('D4', 'F4', 'A4', 'C5'),
            rock('G3', 'B3', 'D4', 'F4'),
          ]),
        ),
      },
      {
        with: 'bass',
        gain: 0.32,
        notes: song(
          ...[0, 1].flatMap(() => [
            walk('C3', 'G2'),
            walk('A2', 'E3'),
            walk('F2', 'C3'),
            walk('G2', 'D3'),
            walk('C3', 'G2'),
            walk('A2', 'E3'),
            walk('D3', 'A2'),
            walk('G2', 'D3'),
          ]),
        ),
      },
      { with: 'brush', gain: 0.12, notes: '. . C7? . . . C7? C7? | '.repeat(16) },
      { with: 'wood', gain: 0.08, notes: '. . . . G5? . . . | . . . . G5? . D5? . | '.repeat(8) },
    ],
  },

  /** At home, in the evening and in quiet rooms. */
  home: {
    step: 0.42,
    room: 0.4,
    loop: true,
    voices: [
      {
        with: 'pluck',
        gain: 0.7,
        notes: song(
          'F3 C4? A4 E4? . C5? A4? . |',
          'E3 B3? G4 D4? . B4? G4? . |',
          'D3 A3? F4 C4? . A4? F4? . |',
          'C3 G3? E4 B3? . G4? E4? . |',
          'F3 C4? A4 E4? . C5? D5? . |',
          'E3 B3? G4 D4? . E5? D5? . |',
          'D3 A3? F4 C4? . A4? C5? . |',
          'G3 D4? F4 A4? . B4? . . |',
        ),
      },
      {
        with: 'pad',
        gain: 0.35,
        notes: song(...['F3+A3+E4', 'E3+G3+D4', 'D3+F3+C4', 'C3+E3+B3', 'F3+A3+E4', 'E3+G3+D4', 'D3+F3+C4', 'G3+C4+F4'].map(stand)),
      },
      {
        with: 'bell',
        gain: 0.22,
        notes: song(rest, '. . . . D5? - B4? - |', rest, '. . . . G5? - E5? - |', rest, rest, '. . C5? - A4? - - - |', rest),
      },
    ],
  },

  /** The New Year street: five tones, a small drum, and one instrument that always comes in a beat early. */
  newYear: {
    step: 0.25,
    room: 0.25,
    loop: true,
    voices: [
      {
        with: 'marimba',
        gain: 0.75,
        notes: song(
          'G5 . E5 G5? A5 . G5 . |',
          'E5 . D5 E5? C5 . . . |',
          'D5 . E5 G5? E5 . D5 . |',
          'C5 . A4 C5? G4 - . . |',
          'A4 . C5 D5? E5 . G5 . |',
          'A5 . G5 E5? G5 . . . |',
          'E5 . D5 C5? D5 . E5? . |',
          'D5 - . . . . G4? A4? |',
          'C5 . C5 D5? E5 . . . |',
          'G5 . E5 . D5? . C5 . |',
          'A4 . C5 . D5? E5? G5 . |',
          'E5 - . . D5? . . . |',
          'G5 . A5 G5? E5 . D5 . |',
          'C5 . D5 E5? A4 . . . |',
          'C5 . D5 . E5? . D5 . |',
          'C5 - . . . . . . |',
        ),
      },
      {
        with: 'pluck',
        gain: 0.36,
        notes: song(
          ...[0, 1].flatMap(() => [
            rock('C4', 'G4', 'A4', 'E5'),
            rock('A3', 'E4', 'G4', 'C5'),
            rock('D4', 'A4', 'C5', 'E5'),
            rock('G3', 'D4', 'G4', 'A4'),
            rock('F3', 'C4', 'A4', 'D5'),
            rock('A3', 'E4', 'G4', 'C5'),
            rock('D4', 'A4', 'C5', 'E5'),
            rock('G3', 'D4', 'G4', 'A4'),
          ]),
        ),
      },
      {
        with: 'bass',
        gain: 0.34,
        notes: song(
          ...[0, 1].flatMap(() => [
            walk('C3', 'G2'),
            walk('A2', 'E3'),
            walk('D3', 'A2'),
            walk('G2', 'D3'),
            walk('F2', 'C3'),
            walk('A2', 'E3'),
            walk('D3', 'A2'),
            walk('G2', 'D3'),
          ]),
        ),
      },
      { with: 'wood', gain: 0.14, notes: 'G5 . G5? G5? G5 . . D5? | G5 . G5? G5? D5 D5? G5 . | '.repeat(8) },
      { with: 'brush', gain: 0.14, notes: '. . C7 . . . C7? C7? | '.repeat(16) },
    ],
  },

  /** Low tide: long waves, a few shells, no hurry. */
  tide: {
    step: 0.42,
    room: 0.45,
    loop: true,
    voices: [
      {
        with: 'pluck',
        gain: 0.6,
        notes: song(
          'E4 . G4? . C5 . . . |',
          'D5 . . A4? G4 . . . |',
          'E4 . G4? . A4 . C5? . |',
          'G4 - . . . . . . |',
          'C5 . E5? . D5 . . . |',
          'C5 . . A4? G4 . E4? . |',
          'D4 . E4? . G4 . A4? . |',
          'C5 - . . . . . . |',
        ).repeat(2),
      },
      { with: 'air', gain: 0.35, step: 0.84, notes: song('A4? - C5? - - A4? - . |', 'G4? - B4? - - G4? - . |').repeat(4) },
      { with: 'bell', gain: 0.2, notes: song(rest, '. . . . . . G5? . |', rest, '. . C6? . . E6? . . |').repeat(4) },
      {
        with: 'pad',
        gain: 0.3,
        notes: song('C3+G3 - - - - - - - |', 'F3+A3 - - - - - - - |', 'A2+E3 - - - - - - - |', 'G2+D3 - - - - - - - |').repeat(4),
      },
    ],
  },
  /** Fairs and festivals in the park. */
  park: {
    step: 0.25,
    room: 0.25,
    loop: true,
    voices: [
      {
        with: 'marimba',
        gain: 0.8,
        notes: song(
          'G4 A4? C5 D5 E5! . D5 C5? |',
          'A4 . C5 . G4 . . . |',
          'A4 C5? D5 E5 G5! . E5 D5? |',
          'E5 . D5 . D5 - . . |',
          'G5 . E5 D5? C5 . D5 E5? |',
          'A4 . C5 D5? C5 . A4 . |',
          'G4 A4? C5 E5 D5 . C5 A4? |',
          'C5 . G4? . C5 - . . |',
        ).repeat(2),
      },
      {
        with: 'pluck',
        gain: 0.45,
        notes: song(
          ...['C4+E4+G4', 'A3+C4+E4', 'F3+A3+C4', 'G3+B3+D4', 'C4+E4+G4', 'F3+A3+C4', 'A3+C4+E4', 'C4+E4+G4'].map(
            (chord) => `. . ${chord} . . . ${chord}? . |`,
          ),
        ).repeat(2),
      },
      {
        with: 'bass',
        gain: 0.38,
        notes: song(
          walk('C3', 'G2'),
          walk('A2', 'E3'),
          walk('F2', 'C3'),
          walk('G2', 'D3'),
          walk('C3', 'G2'),
          walk('F2', 'C3'),
          walk('A2', 'E3'),
          walk('C3', 'G2'),
        ).repeat(2),
      },
      { with: 'wood', gain: 0.12, notes: 'C5? . . C5? . . G5 . | '.repeat(16) },
      { with: 'brush', gain: 0.14, notes: '. C7? C7 . . C7? C7 C7? | '.repeat(16) },
    ],
  },
};
