import { expect, it } from 'vitest';
import { engine } from './engine';

it.each([
  ['one piece a frame where there is no time for more', 0, ['a1', 'b1', 'b2', 'a2']],
  ['two pieces more in each frame while there is time', 2, ['a1 b1 b2', 'a2']],
])('long work does %s, and work that begins meanwhile comes first', (_, more, frames) => {
  const done: string[] = [];
  function* within() {
    done.push('b1');
    yield;
    done.push('b2');
  }
  function* work() {
    done.push('a1');
    engine.inPieces(within(), () => {});
    yield;
    done.push('a2');
  }
  engine.inPieces(work(), () => {});
  const seen = frames.map(() => {
    let left = more;
    engine.frame(1 / 60, () => left-- > 0);
    return done.splice(0).join(' ');
  });
  expect(seen).toEqual(frames);
});
